import type { Service } from '../service/server.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { button, seen } from './support/visible.ts';
import { openFromMenu, openMessages } from './support/ways.ts';
import { writeReply } from './support/writeMessage.ts';

const DAY = '2026-03-10';
const CLOCK_IN = { path: 'timeclock/punches/clockin' };

test.use({ now: `${DAY}T06:55:00-04:00` });

for (const { became, begin } of [
  { became: 'still on its way', begin: (service: Service['steer']) => service.hold(CLOCK_IN) },
  {
    became: 'lost',
    begin: (service: Service['steer']) => service.lose(CLOCK_IN, 1, { isLate: true }),
  },
]) {
  test(`the next person on a phone clocks in, though a punch of the one before is ${became}`, async ({
    app,
    service,
  }) => {
    // Nobody is asked why they come early.
    for (const person of [OWEN, MAYA]) service.removeShifts(person, NORTHFIELD, DAY);
    await app.open();
    await app.signIn(OWEN);
    begin(service);
    await button(app, 'Clock In').click();
    await expect.poll(() => service.calls(CLOCK_IN)).toHaveLength(1);
    await seen(app, 'Tab:Requests').click();
    await openFromMenu(app, 'SignOut');

    await app.signIn(MAYA);
    await app.text(NORTHFIELD).click();
    await button(app, 'Clock In').click();
    await expect(button(app, 'Clock Out')).toBeVisible();
    expect(service.punches(MAYA, NORTHFIELD)).toHaveLength(1);
  });
}

test('the next person reads nothing of what the one before could not send', async ({
  app,
  service,
}) => {
  service.addMessage('Ada Abbott', NORTHFIELD, { to: [OWEN], subject: 'Beds', content: 'Free?' });
  await openMessages(app, OWEN);
  await writeReply(app, 'Beds', 'From 7');
  service.answer({ method: 'POST', path: 'messaging/*' }, 401, {}, 'always');
  await button(app, 'Send').click();
  const notSent = app.text('What you did last was not saved.');
  await app.text('Ok').click();
  await expect(notSent).toBeVisible();
  await expect(app.text(/Beds|Ada/)).toHaveCount(0);
  await app.takePicture('not saved');
  await app.signIn(MAYA);
  await expect(app.text(NORTHFIELD)).toBeVisible();
  // It would go by itself.
  await expect(notSent).toHaveCount(0, { timeout: 2000 });
});
