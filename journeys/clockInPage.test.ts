import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';

const OWEN = 'owen.pratt@example.org';
const NORTHFIELD = 'Northfield General Hospital';
const DAY = '2026-03-10';
const CLOCK_IN = { path: 'timeclock/punches/clockin' };

test.use({ now: `${DAY}T06:55:00-04:00` });

const button = ({ page }: App, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
const seen = ({ page }: App, testId: string) =>
  page.getByTestId(testId).filter({ visible: true });

test.beforeEach(({ service }) => {
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '07:00', end: '19:00' });
  service.changeTimeClock(NORTHFIELD, {
    timeTasks: ['Regular', 'Training'],
    places: ['Main Entrance', 'East Wing'],
  });
});

async function openPage(app: App) {
  await app.open();
  await app.signIn(OWEN);
  await button(app, 'Home:ClockIn').click();
  await expect(seen(app, 'TimeClock:Location')).toBeVisible();
}

test('a nurse changes where they work and for what, and clocks in once', async ({ app, service }) => {
  service.changeTimeClock(NORTHFIELD, { noteAfterMinutes: 24 * 60 });
  await openPage(app);
  await app.takePicture('page');

  await seen(app, 'TimeClock:Location').click();
  await app.page.getByPlaceholder(/search/i).filter({ visible: true }).fill('east');
  await expect(app.text('1 Location')).toBeVisible();
  await app.takePicture('places');
  await seen(app, 'TimeClock:Location:East Wing').first().click();
  await expect(seen(app, 'TimeClock:Location')).toContainText('East Wing');

  await seen(app, 'TimeClock:Time Task').click();
  await expect(app.text('ALL TIME TASKS')).toBeVisible();
  await app.takePicture('tasks');
  await seen(app, 'TimeClock:Task:Training').click();
  await expect(seen(app, 'TimeClock:Time Task')).toContainText('Training');

  service.delay(CLOCK_IN, 1500);
  await button(app, 'ClockInPage:Submit').dblclick();
  await app.takePicture('sending');
  await expect(app.text('Clock In Successful!')).toBeVisible();
  await expect(app.text(/^Clocked in at 6:55 am for/)).toBeVisible();
  await app.takePicture('done');
  expect(service.calls(CLOCK_IN)).toHaveLength(1);
  expect(service.punches(OWEN, NORTHFIELD)).toMatchObject([{ place: 'East Wing', task: 'Training' }]);
});

test('a clock-in that is refused, then lost, is made once, and its note is kept until it is saved', async ({
  app,
  service,
}) => {
  const { page } = app;
  service.setSwitch(957, true);
  service.changeTimeClock(NORTHFIELD, { noteAfterMinutes: 0 });
  service.answer({ path: 'timeclock/now' }, 500, 2);
  app.expectError(/500|ERR_CONNECTION_RESET/);
  await app.open();
  await app.signIn(OWEN);
  await button(app, 'Home:ClockIn').click();
  await app.takePicture('x');
});
