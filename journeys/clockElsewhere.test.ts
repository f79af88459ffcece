import type { Service } from '../service/server.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN, RIVERSIDE } from './support/names.ts';
import { button, buttonWith, seen } from './support/visible.ts';
import { changeCompany } from './support/ways.ts';

const DAY = '2026-03-10';
const NOW = { path: 'timeclock/now' };
const CURRENT = { path: 'timeclock/punches/current' };
const CLOCK_OUT = { path: 'timeclock/punches/clockout' };
const SINCE_FIVE = { start: `${DAY}T09:00:00Z` };

test.use({ now: `${DAY}T06:55:00-04:00` });

test.beforeEach(({ service }) => {
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  service.removeShifts(MAYA, NORTHFIELD, DAY);
});

/** Gives what ends it. */
type Slowness = (app: App, service: Service['steer']) => Promise<() => unknown>;

const slowAnswer =
  (question: { path: string }): Slowness =>
  async (_app, service) => {
    service.hold(question);
    return service.release;
  };

/** Their punch has been ended at a terminal. */
const slowRefusal: Slowness = (app, service) => {
  service.endPunch(MAYA, NORTHFIELD);
  return slowAnswer(CLOCK_OUT)(app, service);
};

const slowPosition: Slowness = async ({ deviceAnswers, page }) => {
  const position = { latitude: 40.7128, longitude: -74.006, accuracy: 10 };
  await deviceAnswers('location', { permission: 'granted', position, delayMs: 9000 });
  return () => page.clock.runFor(9000);
};

for (const { press, slow, begin } of [
  { press: 'Clock In', slow: 'the service', begin: slowAnswer(NOW) },
  { press: 'Clock Out', slow: 'the service', begin: slowAnswer(CURRENT) },
  { press: 'Clock Out', slow: 'a refusal', begin: slowRefusal },
  { press: 'Clock Out', slow: 'the phone', begin: slowPosition },
]) {
  test(`"${press}" means the company in which it was pressed, however slow ${slow} is`, async ({
    app,
    service,
  }) => {
    const companies = [NORTHFIELD, RIVERSIDE];
    if (press === 'Clock Out') {
      for (const company of companies) service.addPunch(MAYA, company, SINCE_FIVE);
    }
    service.changeRights(MAYA, NORTHFIELD, { isTimeClockGeoVerificationRequired: true });
    const readPunches = () => companies.map((name) => JSON.stringify(service.punches(MAYA, name)));
    await app.open();
    await app.signIn(MAYA);
    await app.text(NORTHFIELD).click();
    await expect(button(app, press)).toBeVisible();
    // After a minute the bar asks anew whether somebody is clocked in.
    await app.page.clock.fastForward('01:01');

    const end = await begin(app, service);
    const before = readPunches();
    await button(app, press).click();
    await changeCompany(app, RIVERSIDE);
    await expect(button(app, press)).toBeVisible();
    await end();
    const told = await app.hears(/Clock(ed)? (In|Out)/);
    const after = readPunches();
    expect(after[1]).toBe(before[1]);
    expect(told).toContain(NORTHFIELD);
    expect(told.includes('Success')).toBe(after[0] !== before[0]);
  });
}

test('whoever leaves Home before there is anything to choose hears that they are not clocked in', async ({
  app,
  service,
}) => {
  service.changeTimeClock(NORTHFIELD, { places: ['Main Entrance', 'East Wing'] });
  await app.open();
  await app.signIn(OWEN);
  service.hold(NOW);
  await button(app, 'Clock In').click();
  await expect.poll(() => service.calls(NOW)).toHaveLength(1);
  await seen(app, 'Tab:Requests').click();
  await expect(seen(app, 'Header:Requests')).toBeVisible();
  service.release();
  expect(await app.hears(/Clock(ed)? In/)).not.toContain('Success');
  await expect(seen(app, 'Header:Requests')).toBeVisible();
});

for (const { asked, question, rules } of [
  {
    asked: 'whether their shift has ended',
    question: 'Are you ending your shift?',
    rules: { isAttested: true, noteAfterMinutes: 60 },
  },
  {
    asked: 'why they left early',
    question: /^Please Enter a Note for Clocking Out/,
    rules: { noteAfterMinutes: 0 },
  },
]) {
  test(`whoever writes a message by then is told, and says ${asked} when they like`, async ({
    app,
    service,
  }) => {
    service.changeTimeClock(NORTHFIELD, rules);
    const key = service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '05:00', end: '07:00' });
    service.addPunch(OWEN, NORTHFIELD, { ...SINCE_FIVE, shift: { key, date: DAY } });
    const message = { to: [OWEN], subject: 'Beds', content: 'Is bed 4 free?' };
    service.addMessage('Ada Abbott', NORTHFIELD, message);
    await app.open();
    await app.signIn(OWEN);
    service.hold(CLOCK_OUT);
    await button(app, 'Clock Out').click();
    await expect.poll(() => service.calls(CLOCK_OUT)).toHaveLength(1);
    await seen(app, 'Tab:Messages').click();
    await buttonWith(app, 'Beds').click();
    await seen(app, 'messageInput').fill('From seven on');
    service.release();

    const news = app.page
      .locator('[role="alert"], [role="status"], [role="alertdialog"]')
      .filter({ hasText: /Clock(ed)? Out/ });
    await expect(news).toBeVisible();
    await expect(seen(app, 'messageInput')).toHaveValue('From seven on');
    await news.getByRole('button').first().click();
    await expect(app.text(question)).toBeVisible();
    // They may like to the next morning.
    await expect(app.text(/Mar(ch)? 10\b/).first()).toBeVisible();
    await app.takePicture(asked);
  });
}
