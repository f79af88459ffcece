import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { button, seen } from './support/visible.ts';

const DAY = '2026-03-10';
type Box = { x: number; y: number; width: number; height: number };
const CLOCK_IN = { path: 'timeclock/punches/clockin' };

test.use({ now: `${DAY}T06:55:00-04:00` });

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
  await button(app, 'Clock In').click();
  await expect(seen(app, 'TimeClock:Location')).toBeVisible();
}

test('a nurse changes where they work and for what, and clocks in once', async ({
  app,
  service,
}) => {
  service.changeTimeClock(NORTHFIELD, { noteAfterMinutes: 24 * 60 });
  await openPage(app);
  await app.takePicture('page');

  await seen(app, 'TimeClock:Location').click();
  await app.page
    .getByPlaceholder(/search/i)
    .filter({ visible: true })
    .fill('east');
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
  // Impatient: the last taps land where "Clock Out" has come by then.
  const { x, y, width, height } = (await button(app, 'Submit').boundingBox()) as Box;
  const taps = { clickCount: 14, delay: 120 };
  await app.page.mouse.click(x + width / 2, y + height / 2, taps);
  await expect(app.text('Clock In Successful!')).toBeVisible();
  await expect(app.text(/^Clocked in at 6:55 am for/)).toBeVisible();
  await app.takePicture('done');
  expect(service.calls(CLOCK_IN)).toHaveLength(1);
  expect(service.calls({ path: 'timeclock/punches/clockout' })).toHaveLength(0);
  expect(service.punches(OWEN, NORTHFIELD)).toMatchObject([
    { place: 'East Wing', task: 'Training' },
  ]);
});

test('a nurse with two shifts clocks in for the one they chose, and throws the note away for good', async ({
  app,
  service,
}) => {
  const near = { date: DAY, start: '08:00', end: '16:00' };
  const chosen = service.addShift(OWEN, NORTHFIELD, near);
  service.changeTimeClock(NORTHFIELD, { noteAfterMinutes: 0 });
  await openPage(app);
  await seen(app, 'TimeClock:Assignment').click();
  await seen(app, `TimeClock:Assignment:${chosen}`).click();
  await button(app, 'Submit').click();

  await app.page.getByPlaceholder('Enter Note...').fill('The night shift');
  await app.letFingerRest();
  await app.page.goBack();
  await app.text('OK').click();
  await expect(app.text('Clock In Successful!')).toBeVisible();
  await expect(button(app, 'Clock Out')).toBeVisible();
  await expect(button(app, 'Add Note')).toHaveCount(0);
  expect(service.punches(OWEN, NORTHFIELD)).toMatchObject([{ shiftKey: chosen }]);
});

test('a clock-in that is refused, then lost, is made once; its note stays until it is saved', async ({
  app,
  service,
}) => {
  const { page } = app;
  const punches = '**/timeclock/punches/*';
  service.changeTimeClock(NORTHFIELD, { noteAfterMinutes: 0 });
  app.expectError(/400|500|ERR_CONNECTION_RESET/);
  await app.open();
  await app.signIn(OWEN);

  // The bar has asked for the time, too: only the page's own answer dates the punch.
  let askedForTime = 0;
  await page.route('**/timeclock/now*', (route) =>
    ++askedForTime === 2 ? route.fulfill({ status: 500 }) : route.continue(),
  );
  await button(app, 'Clock In').click();
  await expect(button(app, 'Retry')).toBeVisible();
  await expect(button(app, 'Submit')).toBeDisabled();
  await app.takePicture('without time');
  await button(app, 'Retry').click();

  const tooFar = { ModelState: { GeoVerification: ['You are too far away.'] } };
  service.answer(CLOCK_IN, 400, tooFar);
  await button(app, 'Submit').click();
  await expect(app.text('You are too far away.')).toBeVisible();
  await app.text('OK').click();

  await page.route(punches, async (route) => {
    if (route.request().method() === 'GET' && service.calls(CLOCK_IN).length === 1) {
      return route.continue();
    }
    if (route.request().method() === 'POST') await route.fetch();
    return route.abort('connectionreset');
  });
  await button(app, 'Submit').click();
  await expect(app.text(/^No answer came from Dozara/)).toBeVisible();
  await app.text('OK').click();
  await page.unroute(punches);
  await button(app, 'Submit').click();

  const note = page.getByPlaceholder('Enter Note...');
  await expect(note).toBeFocused();
  expect(service.punches(OWEN, NORTHFIELD)).toHaveLength(1);
  await note.fill('x'.repeat(300));
  await expect(note).toHaveValue('x'.repeat(250));
  await note.fill('The night shift asked me to come');
  service.answer({ path: 'timeclock/punches/timeclocksavenote' }, 400);
  await button(app, 'Save').click();
  await expect(app.text('Note Not Saved')).toBeVisible();
  await app.takePicture('note not saved');
  await app.text('OK').click();
  await app.letFingerRest();
  await page.goBack();
  await expect(app.text('Are you sure you wish to discard this note?')).toBeVisible();
  await app.text('Cancel').click();
  await button(app, 'Save').click();

  await expect(app.text('Clock In Successful!')).toBeVisible();
  await expect(button(app, 'Clock Out')).toBeVisible();
  expect(service.punches(OWEN, NORTHFIELD)).toMatchObject([
    { clockInNote: 'The night shift asked me to come' },
  ]);
});

test('of two shifts that look the same, each says when it is', async ({ app, service }) => {
  const yesterday = '2026-03-09';
  for (const day of [yesterday, DAY]) service.removeShifts(OWEN, NORTHFIELD, day);
  const night = { task: 'ED N', start: '19:00', end: '06:30' };
  service.addShift(OWEN, NORTHFIELD, { date: yesterday, ...night });
  service.addShift(OWEN, NORTHFIELD, { date: DAY, task: 'ED N', start: '07:00', end: '15:00' });
  await openPage(app);
  const assignment = seen(app, 'TimeClock:Assignment');
  await expect(assignment).toContainText('3/9/2026 7p-6:30a');
  await assignment.click();
  await app.takePicture('assignments');
  await app.text('3/10/2026 7a-3p').click();
  await expect(assignment).toContainText('3/10/2026 7a-3p');
});
