import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN, PRIYA } from './support/names.ts';
import { button, buttonWith, seen, shifts } from './support/visible.ts';

const DAY = '2026-03-10';
const CHOOSES_PLACES = 951;
const ASKS_ON_PAGES = 957;
const CLOCK_IN = { path: 'timeclock/punches/clockin' };

test.use({ now: `${DAY}T06:55:00-04:00` });

/** The service couldn't make one row of a list that it answers to this question. */
async function damage(
  { page }: App,
  path: string,
  // biome-ignore lint/suspicious/noExplicitAny: each question has its own answer
  spoil: (answer: any) => void,
) {
  await page.route(`**/${path}*`, async (route) => {
    const response = await route.fetch();
    const answer = await response.json();
    spoil(answer);
    await route.fulfill({ response, json: answer });
  });
}

test.afterEach(({ app }) => app.page.unrouteAll({ behavior: 'ignoreErrors' }));

const OFFER = 'TimeClockLocation/FetchTimePunchClockInData';

test.describe('at the time clock', () => {
  test.beforeEach(({ service }) => {
    service.removeShifts(OWEN, NORTHFIELD, DAY);
    service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '07:00', end: '19:00' });
    service.changeTimeClock(NORTHFIELD, {
      timeTasks: ['Regular', 'Training'],
      places: ['Main Entrance'],
      noteAfterMinutes: 24 * 60,
    });
  });

  test('what is left is chosen by a person, or not at all', async ({ app, service }) => {
    await app.open();
    await app.signIn(OWEN);
    await damage(app, OFFER, (answer) => {
      answer.timeTasks.splice(0, 1, null);
      answer.allLocations.push(null);
      answer.assignments.push(null);
    });
    await button(app, 'Clock In').click();
    for (const row of ['Time Task', 'Location', 'Assignment']) {
      await expect(app.text(`1 ${row.toLowerCase()} can't be shown.`)).toBeVisible();
      await expect(seen(app, `TimeClock:${row}`)).toContainText('Select');
    }
    await expect(button(app, 'Submit')).toBeDisabled();
    await expect(app.text('Select a time task')).toBeVisible();
    await app.takePicture('page');
    expect(service.calls(CLOCK_IN)).toHaveLength(0);

    await seen(app, 'TimeClock:Time Task').click();
    await expect(app.text("Something here can't be shown.")).toBeVisible();
    await seen(app, 'TimeClock:Task:Training').click();
    await seen(app, 'TimeClock:Location').click();
    await seen(app, 'TimeClock:Location:Main Entrance').first().click();
    await button(app, 'Submit').click();
    await expect(app.text('Clock In Successful!')).toBeVisible();
    expect(service.punches(OWEN, NORTHFIELD)).toMatchObject([
      { task: 'Training', place: 'Main Entrance' },
    ]);
  });

  test('so are the task and the shift above the bar', async ({ app, service }) => {
    service.setSwitch(CHOOSES_PLACES, false);
    service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '08:00', end: '20:00' });
    await app.open();
    await app.signIn(OWEN);
    await damage(app, 'timeclock/tasks', (answer) => answer.Data.splice(0, 1, null));
    await damage(app, 'timeclock/tasks/*/entries', (answer) => {
      answer.Data[0].Task = null;
    });
    await button(app, 'Clock In').click();
    await expect(app.text("1 task can't be shown.")).toBeVisible();
    await app.takePicture('tasks');
    await button(app, 'Training').click();
    await expect(app.text("1 assignment can't be shown.")).toBeVisible();
    await app.takePicture('shifts');
    expect(service.calls(CLOCK_IN)).toHaveLength(0);
    await button(app, 'Without Assignment').click();
    await expect(app.text('Successfully Clocked In')).toBeVisible();
    expect(service.punches(OWEN, NORTHFIELD)).toMatchObject([{ task: 'Training' }]);
  });

  test('a punch that was asked for keeps its task, and needs no reason or place that nobody can choose', async ({
    app,
    service,
  }) => {
    service.removeShifts(OWEN, NORTHFIELD, DAY);
    const key = service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '01:00', end: '06:00' });
    service.addPunchRequest(OWEN, NORTHFIELD, {
      shift: { key, date: DAY },
      start: `${DAY}T05:00:00Z`,
      end: `${DAY}T10:00:00Z`,
    });
    await app.open();
    await app.signIn(OWEN);
    await damage(app, 'manageTimePunches/getTasks', (answer) => answer.Data.splice(0, 1, null));
    await damage(app, OFFER, (answer) => {
      answer.allLocations = [null];
    });
    const reasons: (object | null)[] = [null];
    await damage(app, 'manageTimePunches/timeClockReasonCodes', (answer) => {
      Object.assign(answer, { ReasonCodes: reasons, IsReasonCodeRequired: true });
    });
    await shifts(app, DAY).click();
    await button(app, 'Manage Time Punches').click();
    await seen(app, 'ManageTimePunches:Punch').click();
    await expect(app.text("1 reason code can't be shown.")).toBeVisible();
    await expect(app.text("1 location can't be shown.")).toBeAttached();
    async function lookInto(row: string) {
      await seen(app, `EditTimePunch:${row}`).click();
      await expect(app.text("Something here can't be shown.")).toBeVisible();
      await app.letFingerRest();
      await app.page.goBack();
    }
    await lookInto('Time Task');
    await expect(seen(app, 'EditTimePunch:Time Task')).toContainText('Regular');
    await expect(button(app, 'Submit')).toBeEnabled();
    await app.takePicture('editor');

    reasons.push({ Id: 3, Code: 'Forgot', TimeClockReasonCodeKey: 30 });
    await lookInto('Reason Code');
    await expect(app.text('Select a reason code')).toBeVisible();
    await expect(button(app, 'Submit')).toBeDisabled();
  });

  test('nobody confirms the hours of two punches as if they were all', async ({ app, service }) => {
    service.setSwitch(ASKS_ON_PAGES, true);
    service.changeTimeClock(NORTHFIELD, { isAttested: true });
    const key = service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '00:00', end: '07:00' });
    const shift = { key, date: DAY };
    for (const [start, end] of [['04:00', '06:00'], ['06:30', '08:00'], ['08:30']]) {
      service.addPunch(OWEN, NORTHFIELD, {
        shift,
        start: `${DAY}T${start}:00Z`,
        end: end && `${DAY}T${end}:00Z`,
      });
    }
    await app.open();
    await app.signIn(OWEN);
    await damage(app, 'TimeClockLocation/GetMostRecentAndAssociatedTimePunches', (answer) =>
      answer.associatedTimePunchResults.splice(0, 1, null),
    );
    await button(app, 'Clock Out').click();
    await expect(app.text("1 time punch can't be shown.")).toBeVisible();
    await app.takePicture('hours');
  });
});

test('a case tells of whom and what it lacks', async ({ app }) => {
  await app.open();
  await app.signIn(PRIYA);
  await damage(app, 'daily/getEncounterDetails', (answer) => {
    answer.Assignments.splice(0, 1, null);
    answer.Fields.splice(0, 1, null);
  });
  await seen(app, new RegExp(`^Schedule:Select:PNAI:OR 1:${DAY}`))
    .first()
    .click();
  await expect(app.text("1 team member can't be shown.")).toBeVisible();
  await expect(app.text("1 note can't be shown.")).toBeVisible();
  await app.takePicture('case');
});

test('whoever wants to be taken off a shift can ask for it without its rule', async ({
  app,
  service,
}) => {
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  service.addShift(OWEN, NORTHFIELD, { date: DAY, task: 'ED D' });
  await app.open();
  await app.signIn(OWEN);
  await damage(app, 'request/tasks', (answer) => {
    answer.items = [null];
  });
  await shifts(app, DAY).click();
  await buttonWith(app, 'Request To Remove').click();
  await expect(app.text("1 rule can't be shown.")).toBeVisible();
  await app.page.getByRole('textbox', { name: 'Request Notes' }).fill('My son is ill');
  await app.takePicture('removal');
  await button(app, 'Submit').click();
  await expect(app.text('Success! Your request was submitted')).toBeVisible();
  expect(service.calls({ path: 'mobileRequest/addRequest' })).toMatchObject([
    { body: { Notes: 'My son is ill' } },
  ]);
});

test('a schedule that can’t be shown is told of among the others', async ({ app }) => {
  await app.open();
  await app.signIn(OWEN);
  await damage(app, 'schedule/list', (answer) => answer.Schedules.splice(0, 1, null));
  await seen(app, 'Tab:Schedules').click();
  await expect(app.text("1 schedule can't be shown.")).toBeVisible();
  await app.takePicture('schedules');
});

test('the day of another configuration never stands for the one that can’t be shown', async ({
  app,
  service,
}) => {
  const asked = () => service.calls({ path: 'capacitySchedule' });
  await app.open();
  await app.signIn(PRIYA);
  await damage(app, 'daily/fetchDailyConfigurations', (answer) => answer.splice(0, 1, null));
  await seen(app, 'Tab:Schedules').click();
  await button(app, 'Daily Schedule').first().click();
  await expect(app.text("1 configuration can't be shown.")).toBeVisible();
  await app.takePicture('configurations');
  expect(asked()).toHaveLength(0);
  await button(app, 'Clinic').click();
  await expect(button(app, 'Clinic')).toBeVisible();
  await expect.poll(asked).toHaveLength(1);
});

test('nobody is taken into the only company that can be shown', async ({ app }) => {
  await damage(app, 'company/assigned', (answer) => answer.items.push(null));
  await app.open();
  await app.signIn(OWEN);
  await expect(app.text("1 company can't be shown.")).toBeVisible();
  await app.takePicture('companies');
  await buttonWith(app, NORTHFIELD).click();
  await expect(seen(app, 'Tab:Home')).toBeVisible();
});
