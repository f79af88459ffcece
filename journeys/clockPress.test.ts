import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { button, seen } from './support/visible.ts';

const DAY = '2026-03-10';
const NOW = { path: 'timeclock/now' };
const CURRENT = { path: 'timeclock/punches/current' };
const TASKS = { path: 'timeclock/tasks' };
const CLOCK_IN = { path: 'timeclock/punches/clockin' };
const CLOCK_OUT = { path: 'timeclock/punches/clockout' };
const ASSOCIATES_PLACES = 951;
/** Before it would go by itself. */
const SOON = { timeout: 5000 };

test.use({ now: `${DAY}T06:55:00-04:00` });

// Nobody is asked why they come early.
test.beforeEach(({ service }) => service.removeShifts(OWEN, NORTHFIELD, DAY));

for (const { press, asks, sends, away, isDone } of [
  { press: 'Clock In', asks: NOW, sends: CLOCK_IN, away: '00:20', isDone: true },
  { press: 'Clock In', asks: NOW, sends: CLOCK_IN, away: '13:00:00', isDone: false },
  { press: 'Clock Out', asks: CURRENT, sends: CLOCK_OUT, away: '13:00:00', isDone: false },
]) {
  const end = isDone ? 'counts' : "doesn't count, and the person is told";
  test(`"${press}" before ${away} in a pocket ${end}`, async ({ app, service }) => {
    if (sends === CLOCK_OUT) service.addPunch(OWEN, NORTHFIELD, { start: `${DAY}T03:00:00Z` });
    await app.open();
    await app.signIn(OWEN);
    await expect(button(app, press)).toBeVisible();
    // After a minute the bar asks anew whether somebody is clocked in.
    await app.page.clock.fastForward('01:01');
    service.clearCalls();
    service.hold(asks);
    await button(app, press).click();
    await expect.poll(() => service.calls(asks)).toHaveLength(1);

    await app.toBackground();
    await app.page.clock.fastForward(away);
    await app.toForeground();
    service.release();
    const told = await app.hears(/Clock(ed)? (In|Out)/);
    expect({ told, isDone: told.includes('Success') }).toEqual({ told, isDone });
    expect(service.calls(sends)).toHaveLength(isDone ? 1 : 0);
  });
}

test('good news that came while the phone was away is no news hours later', async ({
  app,
  service,
}) => {
  await app.open();
  await app.signIn(OWEN);
  service.hold(CLOCK_IN);
  await button(app, 'Clock In').click();
  await expect.poll(() => service.calls(CLOCK_IN)).toHaveLength(1);
  await app.toBackground();
  service.release();
  await expect(app.page.getByTestId('Home:ClockOut')).toBeEnabled();

  await app.page.clock.fastForward('12:00:00');
  await app.toForeground();
  // This one stays until somebody closes it: messages show again.
  await expect(app.text(/^Adjust the first day of the week/)).toBeVisible();
  expect(await app.page.evaluate(() => toldMessages?.join())).not.toContain('Clocked In');
});

test('tasks that nobody waited for are not there to choose from hours later', async ({
  app,
  service,
}) => {
  service.setSwitch(ASSOCIATES_PLACES, false);
  service.changeTimeClock(NORTHFIELD, { timeTasks: ['Regular', 'Training'] });
  await app.open();
  await app.signIn(OWEN);
  service.hold(TASKS);
  await button(app, 'Clock In').click();
  await expect.poll(() => service.calls(TASKS)).toHaveLength(1);
  await seen(app, 'Tab:Requests').click();
  await expect(seen(app, 'Header:Requests')).toBeVisible();
  service.release();
  await expect.poll(() => service.calls(TASKS)).toMatchObject([{ status: 200 }]);

  await app.page.clock.fastForward('05:00:00');
  await seen(app, 'Tab:Home').click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await expect(app.text('Select Task')).toHaveCount(0);

  await button(app, 'Clock In').click();
  await seen(app, 'Home:ClockIn:Task:Training').click();
  await expect(button(app, 'Clock Out')).toBeVisible();
  // The punch begins at its own press.
  expect(service.calls(NOW)).toHaveLength(2);
});

for (const { asks, button: way, isThereAtHome } of [
  { asks: 'on Home', button: 'Go Back', isThereAtHome: false },
  { asks: 'on a page', button: 'Go On', isThereAtHome: true },
]) {
  test(`what is asked ${asks} is told as long as it leads there`, async ({ app, service }) => {
    service.setSwitch(ASSOCIATES_PLACES, isThereAtHome);
    service.changeTimeClock(NORTHFIELD, { timeTasks: ['Regular', 'Training'] });
    await app.open();
    await app.signIn(OWEN);
    service.hold(NOW);
    await button(app, 'Clock In').click();
    await expect.poll(() => service.calls(NOW)).toHaveLength(1);
    await seen(app, 'Tab:Requests').click();
    service.release();
    await expect(button(app, way)).toBeVisible();
    await seen(app, 'Tab:Home').click();
    await expect(seen(app, 'Header:Home')).toBeVisible();
    await expect(button(app, way)).toHaveCount(isThereAtHome ? 1 : 0, SOON);

    await button(app, 'Clock In').click();
    await expect(app.text('Not Clocked In Yet')).toHaveCount(0, SOON);
  });
}

test('an old punch that something is held against keeps nobody from the next one', async ({
  app,
  service,
}) => {
  service.addPunch(OWEN, NORTHFIELD, {
    start: '2026-03-08T11:00:00Z',
    errors: ['You were not at an approved location.'],
  });
  await app.open();
  await app.signIn(OWEN);
  await button(app, 'Clock In').click();
  expect(await app.hears(/Clock(ed)? In/)).toContain('Successfully Clocked In');
  await expect(app.text(/^Clocked in at 6:55 am for/)).toBeVisible();
  expect(service.punches(OWEN, NORTHFIELD)).toHaveLength(2);
});
