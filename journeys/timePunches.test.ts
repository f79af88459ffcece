/*
 * Takes a nurse through the list of time punches and its editor: attesting, filling in a missing
 * punch, correcting one, and saving when the service refuses, stays silent or has newer data. Each
 * test first prepares the shift and its punches in the service, then opens the list through the
 * shared helpers, and at last compares the screen with the bodies of the save calls. The order
 * matters in the tests about changes made meanwhile, where the editor has to be open before the
 * service's data changes.
 */
import type { Service } from '../service/server.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN, SAMUEL } from './support/names.ts';
import { button, seen, shifts } from './support/visible.ts';

const DAY = '2026-03-10';
const SAVE = { path: 'managetimepunches/modifyTimePunch' };

test.use({ now: `${DAY}T20:00:00-04:00` });

const punches = (app: App) => seen(app, 'ManageTimePunches:Punch');
const row = (app: App, label: string) => seen(app, `EditTimePunch:${label}`);
const submit = (app: App) => button(app, 'Submit');
const noteOf = (app: App) => app.page.getByRole('textbox', { name: 'Note', exact: true });

type Steer = Service['steer'];
/**
 * Taken from the fourth parameter of changeEntries, so the helper below accepts just what the
 * service does.
 */
type Entry = Parameters<Steer['changeEntries']>[3];

/** The only shift of the day. */
function addShift(service: Steer, entry: Entry = {}, date = DAY, start = '07:00', end = '19:00') {
  // With one shift left on the day, the click in openPunches has a single match; Playwright
  // refuses to click when there are several.
  service.removeShifts(OWEN, NORTHFIELD, date);
  const key = service.addShift(OWEN, NORTHFIELD, { date, start, end, entry });
  // Shaped to be spread into addPunch and addPunchRequest, which ties the punch to this shift.
  return { shift: { key, date } };
}

/**
 * Ends on the list of punches, not in the editor. The shift has to exist in the service before
 * this is called, since the way there leads through it.
 */
async function openPunches(app: App, day = DAY) {
  await app.open();
  await app.signIn(OWEN);
  await shifts(app, day).click();
  await button(app, 'Manage Time Punches').click();
}

/** Such as "1 30 AM". */
async function setTime(app: App, end: 'In' | 'Out', time: string) {
  // "1 30 AM" becomes the hour 1, the minute 30 and the half AM. Each part has to match an option
  // as it is written there, so "01 30 AM" is not the same.
  const [hour = '', minute = '', half = ''] = time.split(' ');
  await row(app, `${end} Time`).click();
  // Hidden boxes are left out, because selectOption fails when more than one element matches.
  const wheel = (name: string) =>
    app.page.getByRole('combobox', { name, exact: true }).filter({ visible: true });
  await wheel('Hour').selectOption(hour);
  await wheel('Minute').selectOption(minute);
  await wheel('AM or PM').selectOption(half);
  // The wheels alone change nothing that the tests rely on; the time is taken over with this
  // button.
  await button(app, `Set ${end} Time`).click();
}

async function choosePlace(app: App) {
  await row(app, 'Location').click();
  await seen(app, 'TimeClock:Location:Main Entrance').first().click();
  await expect(row(app, 'Location')).toContainText('Main Entrance');
}

test('a nurse sees what was recorded and what waits for approval, and attests to all', async ({
  app,
  service,
}) => {
  service.changeTimeClock(NORTHFIELD, { isAttested: true, timeTasks: ['Regular', 'Training'] });
  const shift = addShift(service, { isTimePunchAttestationEnabled: true });
  // These times are in UTC and the facility is four hours behind on this day: the start of 11:02
  // is shown as 7:02 am, and the clocked start of 10:58 as 6:58 am in brackets beside it.
  const punchKey = service.addPunch(OWEN, NORTHFIELD, {
    ...shift,
    start: `${DAY}T11:02:00Z`,
    end: `${DAY}T16:00:00Z`,
    clockedStart: `${DAY}T10:58:00Z`,
    clockedEnd: `${DAY}T16:04:00Z`,
    note: 'Badge reader was down',
  });
  // The later request, for 7:30 am, is added first, while the list has to show 7:00 am before 7:30
  // am.
  service.addPunchRequest(OWEN, NORTHFIELD, { ...shift, punchKey, start: `${DAY}T11:30:00Z` });
  service.addPunchRequest(OWEN, NORTHFIELD, { ...shift, punchKey, start: `${DAY}T11:00:00Z` });
  // Without a punchKey this request belongs to no recorded punch and gets an entry of its own,
  // which makes the two that are counted below.
  service.addPunchRequest(OWEN, NORTHFIELD, {
    ...shift,
    start: `${DAY}T17:00:00Z`,
    end: `${DAY}T23:00:00Z`,
  });
  await openPunches(app);
  await expect(punches(app)).toHaveCount(2);
  await expect(punches(app).first()).toContainText(/7:02 am.*7:00 am.*7:30 am/i);
  await expect(punches(app).first()).toContainText(
    /IN.*7:02 am\(6:58 am\)OUT.*12:00 pm\(12:04 pm\)/,
  );
  await app.takePicture('list');

  // Whatever is lost of this call, the list must still arrive at the state in which everything is
  // attested.
  service.lose({ path: 'managetimepunches/attestAllScheduleEntryTimePunches' });
  await button(app, 'Attest to All').click();
  await app.text('Yes').click();
  await expect(button(app, 'Unattest to All')).toBeVisible();

  await punches(app).first().click();
  await expect(app.text(/^Pending Edit:/)).toBeVisible();
  // Of the two requests that wait, the editor shows the one for 7:00 am, so that is the one
  // discarded at the end.
  await expect(row(app, 'In Time')).toContainText('7:00 am');
  await app.takePicture('pending edit');
  const agreement = app.page.getByRole('checkbox', { name: /^I took my meal break/ });
  // Attesting to all has ticked this box; it must still be possible to take back a single punch.
  await agreement.click();
  await expect(agreement).not.toBeChecked();
  await app.takePicture('attestation');

  await agreement.click();
  await expect(agreement).toBeChecked();
  // Another task brings another statement. The tick was given to the former text, so the new one
  // has to begin without it.
  service.answer({ path: 'managetimepunches/getTimePunchAttestationMessage' }, 200, {
    TimePunchAttestationMessageKey: 32,
    TimePunchAttestationMessage: 'I was taught all the time.',
  });
  await row(app, 'Time Task').click();
  await seen(app, 'Select:tasks:Training').click();
  const other = app.page.getByRole('checkbox', { name: 'I was taught all the time.' });
  await expect(other).toBeVisible();
  await expect(other).not.toBeChecked();
  await button(app, 'Discard Edit').click();
  await app.text('Proceed').click();
  // Only the request for 7:00 am was discarded; the one for 7:30 am still waits.
  await expect(punches(app).first()).not.toContainText('7:00 am');
  await expect(punches(app).first()).toContainText('7:30 am');
});

test.describe('with a phone in Tokyo', () => {
  // At 9:30 am at the facility it is already 10:30 pm in Tokyo. A time judged by the zone of the
  // phone would therefore come out wrong, which the 8:30 pm further down brings to light.
  test.use({ timezoneId: 'Asia/Tokyo', now: `${DAY}T09:30:00-04:00` });

  test('a missing punch is put right once, and the next one begins with nothing of it', async ({
    app,
    service,
  }) => {
    // The shift ended half an hour before the present moment and has no punch, so the list reports
    // one as missing.
    addShift(service, {}, DAY, '01:00', '09:00');
    await openPunches(app);
    await expect(app.text('Missing Time Punch')).toBeVisible();
    await app.takePicture('missing');
    await punches(app).click();
    await expect(app.text(/^This time punch is missing information/)).toBeVisible();
    await expect(row(app, 'Time Task')).toContainText('Regular');
    await setTime(app, 'In', '1 05 AM');
    await choosePlace(app);
    await noteOf(app).fill('Forgot to clock in');
    await app.takePicture('editor');

    // Must be set before the tap on Submit: the second tap and the step back then both happen
    // while the save is under way.
    service.delay(SAVE, 1500);
    await submit(app).dblclick();
    await app.takePicture('sending');
    await app.page.goBack();
    // Going back during a save must not close the editor.
    await expect(row(app, 'In Time')).toBeVisible();
    await expect(app.text('Save Completed!')).toBeVisible();
    await app.takePicture('saved');
    const sent = service.calls(SAVE).map(({ body }) => body);
    // Two taps, one save.
    expect(sent).toHaveLength(1);
    expect(sent[0]).toMatchObject({
      EffectiveStartDateTimeLocal: `${DAY}T01:05:00`,
      // Untouched, it goes back as the service wrote it.
      EffectiveEndDateTimeLocal: expect.stringContaining(`${DAY}T09:00:00`),
      Note: 'Forgot to clock in',
    });

    await button(app, 'Add Time Punch').click();
    // Time and note of the punch just saved must not show up in the new one, and Submit stays
    // disabled while required fields are empty.
    await expect(row(app, 'In Time')).toContainText('Select');
    await app.takePicture('new punch');
    await expect(noteOf(app)).toHaveValue('');
    await expect(submit(app)).toBeDisabled();
    await expect(row(app, 'Location')).toContainText('Required');
    await choosePlace(app);
    // In Tokyo it is later than that already.
    await setTime(app, 'In', '8 30 PM');
    await submit(app).click();
    await expect(app.text(/punches that start in the future/)).toBeVisible();
    await app.text('OK').click();
    await app.letFingerRest();
    await app.page.goBack();
    await expect(punches(app)).toHaveCount(1);
    // The message of the first save must not appear for a punch that was abandoned, and the
    // refused time was not sent, so the count stays at one.
    await expect(app.text('Save Completed!')).toHaveCount(0);
    expect(service.calls(SAVE)).toHaveLength(1);
  });
});

// On this night the hour from 1:00 to 2:00 am passes twice in New York, first at UTC-4 and then at
// UTC-5, so a time such as 1:30 am does not say which moment is meant.
test.describe('in the night in which the clocks are put back', () => {
  const NIGHT = '2026-11-01';
  test.use({ now: `${NIGHT}T09:00:00-05:00` });

  test('whoever clocked twice in the same hour says which one it was', async ({ app, service }) => {
    addShift(service, {}, NIGHT, '00:30', '07:00');
    await openPunches(app, NIGHT);
    await punches(app).click();
    await setTime(app, 'In', '1 30 AM');
    await setTime(app, 'Out', '1 45 AM');
    await choosePlace(app);
    await submit(app).click();
    await expect(app.text(/^1:30 am occurs twice/)).toBeVisible();
    await app.takePicture('question');
    // The second tap must not fall through to the next question and answer it: 1:45 am still has
    // to be asked about.
    await app.text('Before DST').dblclick();
    await expect(app.text(/^1:30 am occurs twice/)).toHaveCount(0);
    await expect(app.text(/^1:45 am occurs twice/)).toBeVisible();
    await app.text('After DST').click();
    await expect(app.text(/once more to save it/)).toBeVisible();
    await expect(app.text(/was not saved/)).toHaveCount(0);
    await submit(app).click();
    await expect(app.text('Save Completed!')).toBeVisible();
    // 1:30 am before the change is 5:30 UTC and 1:45 am after it is 6:45 UTC, which makes 1 hour
    // 15 minutes. Read without the choice it would be 15 minutes.
    await expect(punches(app)).toContainText(/1\s*hrs\s*15\s*min/);
    // The first submission led to the questions, so the answers travel with the second call, at
    // index 1. The selection is 1 for before the change and 2 for after it.
    expect(service.calls(SAVE)[1]?.body).toMatchObject({
      EffectiveStartDateTimeLocal: `${NIGHT}T01:30:00`,
      DstOptions: { StartDstSelection: 1, EndDstSelection: 2 },
    });
  });
});

test('another day brings its own tasks, and an override stays with the punch that it was chosen for', async ({
  app,
  service,
}) => {
  const shift = addShift(service, {}, DAY, '07:00', '12:00');
  const times = { start: `${DAY}T11:02:00Z`, end: `${DAY}T16:00:00Z` };
  service.addPunch(OWEN, NORTHFIELD, { ...shift, ...times, place: 'Main Entrance' });
  // Limited to requests for March 9, so March 10 keeps its own tasks. Regular is missing from this
  // list on purpose.
  service.answer(
    { path: 'managetimepunches/getTasks', query: { ClockInDateLocal: '2026-03-09' } },
    200,
    { Data: ['On Call', 'Training'].map((name) => ({ TaskKey: name, Abbreviation: name })) },
    'always',
  );
  await openPunches(app);
  await punches(app).click();
  await expect(row(app, 'Time Task')).toContainText('Regular');
  await row(app, 'Meal Break Override').click();
  await app.text('Patient Emergency').click();
  await expect(row(app, 'Meal Break Override')).toContainText('Patient Emergency');

  await row(app, 'In Date').click();
  await app.page
    .getByLabel(/March 9/)
    .filter({ visible: true })
    .click();
  await expect(row(app, 'In Date')).toContainText('3/9/2026');
  // Regular does not exist on the new day, so the choice is emptied and Submit waits for another
  // task.
  await expect(row(app, 'Time Task')).toContainText('Select');
  await expect(submit(app)).toBeDisabled();
  await row(app, 'Time Task').click();
  await app.text('On Call').click();
  await expect(submit(app)).toBeEnabled();
  await app.takePicture('another day');

  await button(app, 'Cancel').click();
  // The same punch is opened again after Cancel; neither the override nor the other date may have
  // survived.
  await punches(app).click();
  await expect(row(app, 'Meal Break Override')).toContainText('Optional');
  await expect(row(app, 'In Date')).toContainText('3/10/2026');
});

test('a punch that is refused, then lost, stays as it was typed, and is saved once', async ({
  app,
  service,
}) => {
  app.expectError(/500|504/);
  addShift(service);
  await openPunches(app);
  await punches(app).click();
  await choosePlace(app);
  // The refusal comes with status 200 and is told only by the body, so a check of the status alone
  // would take it for a success.
  service.answer(SAVE, 200, { Status: 'Error', Errors: ['It overlaps with another punch.'] });
  await submit(app).click();
  await expect(app.text('It overlaps with another punch.')).toBeVisible();
  await app.takePicture('refused');

  // The service saves it, but neither its answer nor the list comes through.
  await app.page.route('**/modifyTimePunch', async (route) => {
    await route.fetch();
    await route.fulfill({ status: 504 });
  });
  await app.page.route('**/managetimepunch/punches*', (route) => route.fulfill({ status: 500 }));
  await submit(app).click();
  await expect(app.text(/^No answer came from Dozara/)).toBeVisible();
  await app.text('OK').click();
  // Only the list works again. The route for saving stays, so another save would still end in 504,
  // and the success below has to come from finding the punch in the list.
  await app.page.unroute('**/managetimepunch/punches*');
  await submit(app).click();
  await expect(app.text('Save Completed!')).toBeVisible();
  await expect(punches(app)).toHaveCount(1);
  // The refused save and the lost one. The third tap on Submit sends none.
  expect(service.calls(SAVE)).toHaveLength(2);
});

test('a correction does not take back the clock-out that was made meanwhile', async ({
  app,
  service,
}) => {
  const shift = addShift(service);
  // Starts at 7:20 am and has no end, so it is still running when the editor opens.
  service.addPunch(OWEN, NORTHFIELD, { ...shift, start: `${DAY}T11:20:00Z` });
  await openPunches(app);
  await punches(app).click();
  await choosePlace(app);
  await setTime(app, 'In', '7 00 AM');
  // Happens behind the back of the open editor, which still holds a punch without an end.
  service.endPunch(OWEN, NORTHFIELD);

  await submit(app).click();
  await expect(app.text(/^This time punch has ended since/)).toBeVisible();
  // The end made meanwhile is the present moment of the test, 8:00 pm.
  await expect(row(app, 'Out Time')).toContainText('8:00 pm');
  await submit(app).click();
  await expect(app.text('Save Completed!')).toBeVisible();
  const sent = service.calls(SAVE).map(({ body }) => body);
  // toMatchObject compares the length of arrays too: the first tap on Submit must have sent
  // nothing, and the one save carries both the corrected start and the new end.
  expect(sent).toMatchObject([
    {
      EffectiveStartDateTimeLocal: `${DAY}T07:00:00`,
      EffectiveEndDateTimeLocal: expect.stringContaining(`${DAY}T20:00`),
    },
  ]);
});

/** Opens the only punch of the day on a scheduler's phone, and has it begin at seven. */
async function putRight(scheduler: App) {
  await scheduler.text('Schedule By Staff').click();
  // A scheduler sees the shifts of others as well, so the one wanted is picked by its text.
  await shifts(scheduler, DAY).filter({ hasText: 'OPRA' }).click();
  await button(scheduler, 'Manage Time Punches').click();
  await punches(scheduler).click();
  await setTime(scheduler, 'In', '7 00 AM');
  await noteOf(scheduler).fill('Seen at seven');
  await choosePlace(scheduler);
  await submit(scheduler).click();
  await expect(scheduler.text('Save Completed!')).toBeVisible();
}

/**
 * Goes into the entry of the shift, for the tests in which a scheduler edits its punches.
 */
const MAY_PUT_RIGHT = {
  currentUserCanManageTimePunches: true,
  currentUserCanEditTimePunches: true,
};

test('a correction does not take back what a scheduler has put right meanwhile', async ({
  app,
  phoneOf,
  service,
}) => {
  const times = { start: `${DAY}T11:20:00Z`, end: `${DAY}T23:00:00Z` };
  const shift = addShift(service, MAY_PUT_RIGHT);
  service.addPunch(OWEN, NORTHFIELD, { ...shift, ...times });
  await openPunches(app);
  await punches(app).click();
  await choosePlace(app);
  const note = noteOf(app);
  await note.fill('Badge left at home');
  // The editor of the nurse has to be open with the note typed before this runs; otherwise it
  // would load the corrected punch and there would be no conflict.
  await putRight(await phoneOf(SAMUEL));

  await submit(app).click();
  await expect(app.text(/^This time punch has changed since/)).toBeVisible();
  // The untouched start is taken from the scheduler, while the note typed here wins over the
  // scheduler's.
  await expect(row(app, 'In Time')).toContainText('7:00 am');
  await expect(note).toHaveValue('Badge left at home');
  await submit(app).click();
  await expect(app.text('Save Completed!')).toBeVisible();
  const sent = service.calls(SAVE).map(({ body }) => body);
  // Calls of both phones are counted. The first is the scheduler's and the second the nurse's,
  // whose first tap on Submit only brought the warning.
  expect(sent).toHaveLength(2);
  expect(sent[1]).toMatchObject({
    EffectiveStartDateTimeLocal: expect.stringContaining(`${DAY}T07:00`),
    Note: 'Badge left at home',
  });
});

test('a missing punch that a scheduler has put in meanwhile is not put in again', async ({
  app,
  phoneOf,
  service,
}) => {
  addShift(service, MAY_PUT_RIGHT);
  await openPunches(app);
  await punches(app).click();
  await choosePlace(app);
  // The missing punch is filled in on the other phone while this editor still takes it for
  // missing.
  await putRight(await phoneOf(SAMUEL));

  await submit(app).click();
  await expect(app.text(/^Somebody has put in this time punch/)).toBeVisible();
  await button(app, 'Cancel').click();
  await expect(punches(app)).toHaveCount(1);
  await expect(app.text('Missing Time Punch')).toHaveCount(0);
  // The one save is the scheduler's; the nurse's tap on Submit sent none.
  expect(service.calls(SAVE)).toHaveLength(1);
});
