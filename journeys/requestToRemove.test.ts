/*
 * Owen asks to be taken off a shift, and the tests follow what the app does when the service
 * agrees, refuses, lags or loses its answer. Each test adds one shift to a day that was emptied
 * before, and its task decides how the removal goes. `openRemoval` leads from sign-in to the
 * removal page, where the tests go on. They mostly end by counting the calls under `REQUEST`,
 * because an impatient tap or a lost answer must not ask twice.
 */
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN, SAMUEL } from './support/names.ts';
import { button, buttonWith, seen, shifts } from './support/visible.ts';
import { openNotifications } from './support/ways.ts';

const DAY = '2026-03-10';
const REQUEST = { path: 'mobileRequest/addRequest' };

test.use({ now: '2026-03-10T09:00:00-04:00' });

const field = ({ page }: App) => page.getByRole('textbox', { name: 'Request Notes' });
/**
 * The header's test id carries its title, so it tells which page is open.
 */
const header = ({ page }: App, title: string) => page.getByTestId(`Header:${title}`);

/** Opens the only shift of the day, and asks to be taken off it. */
async function openRemoval(app: App) {
  await app.open();
  await app.signIn(OWEN);
  await shifts(app, DAY).click();
  await buttonWith(app, 'Request To Remove').click();
  await expect(header(app, 'Request to Remove')).toBeVisible();
  await expect(app.text('Owen Pratt')).toBeVisible();
}

// With the day emptied first, `shifts(app, DAY)` finds just the shift that a test adds. Playwright
// refuses to click when a locator matches several elements.
test.beforeEach(({ service }) => service.removeShifts(OWEN, NORTHFIELD, DAY));

test('a shift that somebody else decides about: approver and note first, then one request', async ({
  app,
  service,
}) => {
  // The key is kept to check later that the request names this very shift.
  const ScheduleKey = service.addShift(OWEN, NORTHFIELD, { date: DAY, task: 'ICU D' });
  const submit = buttonWith(app, 'Submit');
  // Without the tasks the app can't tell what the removal needs, so `Submit` stays disabled until
  // `Retry` has fetched them.
  service.answer({ path: 'request/tasks' }, 500);
  await openRemoval(app);
  await expect(submit).toBeDisabled();
  await buttonWith(app, 'Retry').click();

  await buttonWith(app, /^Approver/).click();
  await expect(app.text('12 approvers')).toBeVisible();
  await app.takePicture('approvers');
  await buttonWith(app, 'Filter by tags').click();
  // Slows down the filtered list, so for a while the count of 12 is out of date. The test goes on
  // once the 4 have arrived.
  service.delay({ path: 'request/requestBundleApproversFromTags' }, 1500);
  await app.page.getByRole('checkbox', { name: 'Ward: Emergency' }).click();
  await app.takePicture('tags');
  await buttonWith(app, 'Apply').click();
  await expect(app.text('4 approvers')).toBeVisible();
  await app.text('Samuel Whitlock').dblclick();

  // An approver alone isn't enough for this shift: the note is still missing.
  await expect(submit).toBeDisabled();
  await field(app).fill('My son is ill');
  // The service's own words from `ModelState` are shown to the person. The refusal must leave the
  // note and the page as they were.
  service.answer(REQUEST, 400, { ModelState: { Notes: ['Say it in person'] } });
  await submit.click();
  await expect(app.text('Say it in person')).toBeVisible();
  await app.text('OK').click();
  await expect(field(app)).toHaveValue('My son is ill');
  await expect(app.text('Owen Pratt')).toBeVisible();

  await submit.dblclick();
  await expect(app.text('Success! Your request was submitted')).toBeVisible();
  await expect(header(app, 'Assignment Detail')).toBeVisible();
  // The shift stays, as somebody else still has to decide, but it can't be asked for a second
  // time.
  await expect(buttonWith(app, 'Request To Remove')).toHaveCount(0);
  const sent = service.calls(REQUEST).map(({ body }) => body);
  // The refused try and one from the double tap. The second entry is the one that went through.
  expect(sent).toHaveLength(2);
  expect(sent[1]).toMatchObject({ RequestType: 1, ScheduleKey, Notes: 'My son is ill' });
});

test('whoever decides sees in the notice that somebody leaves, and lets them go there', async ({
  app,
  phoneOf,
  service,
}) => {
  // This task needs neither note nor approver before `Submit`, unlike `ICU D` above.
  service.addShift(OWEN, NORTHFIELD, { date: DAY, task: 'ED D' });
  await openRemoval(app);
  await buttonWith(app, 'Submit').click();
  await expect(app.text('Success! Your request was submitted')).toBeVisible();

  const approver = await phoneOf(SAMUEL);
  await openNotifications(approver);
  await approver.text('Owen Pratt: Emergency Day on Tue, Mar 10').click();
  await expect(approver.text('REMOVE')).toBeVisible();
  await approver.takePicture('notice of a single request');
  await approver.text('REMOVE').click();
  await expect(approver.text('REMOVE')).toBeVisible();
  await approver.takePicture('its details');
  await seen(approver, 'RequestDetails:Back').click();
  await button(approver, 'Approve').click();
  expect(await approver.hears('Request Approved')).toContain('Removal from Emergency Day');
  // Looks into the service itself, so the approval isn't judged by the message on the phone alone.
  const { requests } = service.records(NORTHFIELD, DAY);
  expect(requests.at(-1)).toMatchObject({ date: DAY, status: 2 });
});

test('a shift that one may leave at once stays when that fails, and goes when it doesn’t', async ({
  app,
  service,
}) => {
  service.addShift(OWEN, NORTHFIELD, { date: DAY, task: 'OR D' });
  // Status 200 alone is no success: with 0 submitted and 1 in conflict the app must report a
  // failure.
  service.answer(REQUEST, 200, { Counts: { Submitted: 0, Conflict: 1 } });
  await openRemoval(app);
  await buttonWith(app, 'Submit').click();
  await expect(app.text('Error - Request to remove failed')).toBeVisible();
  await buttonWith(app, 'Cancel').click();
  await buttonWith(app, 'Back').click();

  // The shift can be opened again, so the failed try hasn't removed it from the schedule.
  await shifts(app, DAY).click();
  await buttonWith(app, 'Request To Remove').click();
  await buttonWith(app, 'Submit').click();
  await expect(app.text('Success! Your request was submitted')).toBeVisible();
  // Here the removal takes effect at once, so the page about the shift closes by itself and the
  // shift disappears. For shifts that await a decision the page stays.
  await expect(header(app, 'Assignment Detail')).toHaveCount(0);
  await expect(shifts(app, DAY)).toHaveCount(0);
});

test('whoever loses patience neither asks twice nor loses what they wrote', async ({
  app,
  service,
}) => {
  service.addShift(OWEN, NORTHFIELD, { date: DAY, task: 'ED D' });
  service.hold(REQUEST);
  await openRemoval(app);
  await field(app).fill('My son is ill');
  await buttonWith(app, 'Submit').click();
  // Leaves while the request is still under way. Back on the page, the note has been kept and
  // `Submit` stays disabled until the answer is there.
  await app.page.goBack();
  await app.letFingerRest();
  await buttonWith(app, 'Request To Remove').click();
  await expect(field(app)).toHaveValue('My son is ill');
  await expect(buttonWith(app, 'Submit')).toBeDisabled();

  service.release();
  await expect(app.text('Success! Your request was submitted')).toBeVisible();
  await expect(header(app, 'Assignment Detail')).toBeVisible();
  // Leaving and returning hasn't sent anything more.
  expect(service.calls(REQUEST)).toHaveLength(1);
});

test('a lost answer is looked up until it is known, and the shift is asked for once', async ({
  app,
  service,
}) => {
  service.addShift(OWEN, NORTHFIELD, { date: DAY, task: 'ED D' });
  // A 504 doesn't tell whether the request arrived, so the app speaks of neither success nor
  // failure.
  service.answer(REQUEST, 504, '');
  await openRemoval(app);
  await buttonWith(app, 'Submit').click();
  await expect(app.text(/may have gone through/)).toBeVisible();
  await app.text('Close').click();

  // Makes the schedule show a pending removal, as it would if the first call had arrived after
  // all.
  service.changeEntries(OWEN, NORTHFIELD, DAY, { hasPendingRemovalRequest: true });
  await buttonWith(app, 'Submit').click();
  await expect(app.text('Success! Your request was submitted')).toBeVisible();
  // The second `Submit` found the pending removal and reported success from that. The only call is
  // still the one whose answer was lost.
  expect(service.calls(REQUEST)).toHaveLength(1);
});
