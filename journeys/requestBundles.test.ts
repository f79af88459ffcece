/*
 * Follows one bundle of several days between the phones of its sender and its approvers, each
 * phone being an `App` of its own on one shared `service`. Decisions made on one phone reach
 * another when its list is opened or refreshed, so the order of steps across phones matters. The
 * first test sends a bundle through return, correction and approval, the second hands it on after
 * a refusal, and the third lets two approvers act on the same step. Failures are set up in the
 * service just before the tap that should meet them.
 */
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { row } from './support/makeRequest.ts';
import { NOAH, NORTHFIELD, OWEN, SAMUEL } from './support/names.ts';
import { attachPhoto, choose, field, openForm } from './support/requestForm.ts';
import { button, seen } from './support/visible.ts';

const NURSE = OWEN;
const FIRST_APPROVER = SAMUEL;
const SECOND_APPROVER = NOAH;
const ADVANCE = { path: 'request/advanceRequestInWorkflow' };

test.use({ now: '2026-03-02T05:00:00-05:00' });

/**
 * A bundle is found by its first day: one from March 18 to March 20 has a single row under
 * 2026-03-18.
 */
const waiting = (app: App) => seen(app, /^Requests:ActionNeeded:2026-03-18/);
const sent = (app: App) => seen(app, /^Requests:History:2026-03-18/);
const tab = (app: App, name: string) => seen(app, `NavTab:Request${name}`);

test('several days come back to their sender, are corrected and pass two approvers', async ({
  app,
  phoneOf,
  service,
}) => {
  // The right has to be set before the form is opened, since the sender's app starts in
  // `openForm`.
  service.changeRights(NURSE, NORTHFIELD, { isRequestBundlingAndWorkflowsEnabled: true });
  await openForm(app, 'March 18', 'March 20');
  await choose(app, 'Kind Of Leave', 'Care');
  await row(app, 'Back At Work On').click();
  await app.page.getByRole('gridcell', { name: 'March 23, ' }).click();
  await app.page.getByRole('checkbox', { name: 'Discussed With My Manager' }).click();
  await attachPhoto(app);
  await field(app, 'Reason').fill('My father is ill');
  await button(app, 'Submit').click();

  const first = await phoneOf(FIRST_APPROVER);
  await seen(first, 'Tab:Requests').click();
  await waiting(first).click();
  await tab(first, 'FormSummary').click();
  await expect(first.text('My father is ill')).toBeVisible();
  await first.takePicture('form');
  await button(first, 'Approver Actions').click();
  await expect(first.text('Return')).toBeVisible();
  await first.takePicture('actions');
  await first.text('Return').click();
  // An empty note keeps the button disabled, which the retry below builds on.
  await expect(button(first, 'Confirm Return')).toBeDisabled();
  await field(first, 'Request Notes').fill('Who covers the 19th?');
  // Holds for the next call only: the first tap gets the 400, and the double tap after it gets the
  // service's normal answer.
  service.answer({ path: 'request/returnRequestToSubmitter' }, 400);
  await button(first, 'Confirm Return').click();
  await expect(first.text('Request was not Returned')).toBeVisible();
  // The note isn't typed again. As the button needs one, a successful second try also shows that
  // the failure left the note in place.
  await button(first, 'Confirm Return').dblclick();
  await expect(first.text('The request was returned.')).toBeVisible();

  await tab(app, 'ActionNeeded').click();
  // The approver acted on another phone, so the sender asks for the list anew before looking for
  // the returned bundle.
  await seen(app, 'Header:Refresh').click();
  await waiting(app).click();
  await expect(app.text('Returned')).toBeVisible();
  await tab(app, 'Logs').click();
  await expect(app.text('Who covers the 19th?')).toBeVisible();
  // The newest mention of the days has to be in view without any scrolling by the test.
  await expect(app.text(/ on March 18, 2026 to March 20, 2026, /).last()).toBeInViewport();
  await tab(app, 'FormSummary').click();
  await field(app, 'Reason').fill('');
  await expect(button(app, 'Re-Submit')).toBeDisabled();
  await field(app, 'Reason').fill('My father is ill, Maya covers');
  // Whoever looks something up in between finds their corrections again.
  await seen(app, 'Navigation:Back').click();
  await waiting(app).click();
  // A refusal can also come with status 200: `hasError` in the body decides, and its text is what
  // the sender reads.
  service.answer({ path: 'request/resubmitRequest' }, 200, { hasError: true, error: 'Try later' });
  await button(app, 'Re-Submit').click();
  await expect(app.text('Try later')).toBeVisible();
  await app.takePicture('refused');
  await button(app, 'Re-Submit').click();
  // The name of the row ends with the state of the request, so `$` pins the state: `pending` here,
  // `approved` after the last step.
  await expect(sent(app)).toHaveAccessibleName(/pending$/);

  // This phone still shows what it loaded before the correction.
  await seen(first, 'Header:Refresh').click();
  await waiting(first).click();
  await tab(first, 'FormSummary').click();
  await expect(first.text('My father is ill, Maya covers')).toBeVisible();
  await button(first, 'Advance').click();
  // Once advanced, the bundle leaves the first approver's list. Only then does the second approver
  // open theirs.
  await expect(waiting(first)).toHaveCount(0);

  const second = await phoneOf(SECOND_APPROVER);
  await seen(second, 'Tab:Requests').click();
  await waiting(second).click();
  await button(second, 'Approver Actions').click();
  await second.text('Approve & Notify').click();
  await expect(waiting(second)).toHaveCount(0);
  // An array in `toMatchObject` must also match in length, so this stands for exactly one
  // approval, sent with the notification switched on.
  expect(service.calls({ path: 'request/approve' })).toMatchObject([
    { body: { ShouldNotifyNotificationList: true } },
  ]);
  await seen(app, 'Header:Refresh').click();
  await expect(sent(app)).toHaveAccessibleName(/approved$/);
});

test('whoever hands a bundle on chooses to whom, and what they wrote survives a refusal', async ({
  app,
  phoneOf,
  service,
}) => {
  // Both days get the same `bundleKey`, which makes them one bundle: one row to open, and a log
  // that speaks of March 18 to March 19.
  const bundle = { email: NURSE, task: 'ICU D', bundleKey: 'days' };
  for (const date of ['2026-03-18', '2026-03-19']) {
    service.addRequest(NORTHFIELD, { ...bundle, date });
  }
  await app.open();
  await app.signIn(FIRST_APPROVER);
  await seen(app, 'Tab:Requests').click();
  await waiting(app).click();
  await button(app, 'Advance').click();
  await expect(app.text('NEXT STEP: STAFFING OFFICE').first()).toBeVisible();
  await expect(app.page.getByRole('textbox', { name: 'Search' })).toBeFocused();
  await app.takePicture('approvers');
  await seen(app, 'Select:approvers:Alice Carver').first().click();
  await field(app, 'Notes on Approval').fill('Please look at the 19th');
  // Goes back to the list of approvers to replace Alice with Noah. The double tap on Noah must
  // leave him chosen.
  await button(app, /^Next Approver/).click();
  await seen(app, 'Select:approvers:Noah Finch').first().dblclick();

  service.answer(ADVANCE, 200, { hasError: true, error: 'Noah is away' });
  await button(app, 'Confirm Advance').click();
  await expect(app.text('Noah is away')).toBeVisible();
  await app.takePicture('refused');
  // Neither approver nor note is entered again: both must have outlived the refusal. The note
  // turns up later in the second approver's log.
  await button(app, 'Confirm Advance').dblclick();
  await expect(waiting(app)).toHaveCount(0);
  // One call was refused and one came from the double tap. A third would mean that the second tap
  // was sent as well.
  await expect.poll(() => service.calls(ADVANCE)).toHaveLength(2);

  const second = await phoneOf(SECOND_APPROVER);
  await seen(second, 'Tab:Requests').click();
  await waiting(second).click();
  await tab(second, 'Logs').click();
  await expect(second.text('Please look at the 19th')).toBeVisible();
  await button(second, 'Add Note').click();
  await expect(field(second, 'Request Notes')).toBeVisible();
  await expect(second.text(/on March 18, 2026 to March 19, 2026, Owen/)).toBeVisible();
  await second.takePicture('note');
  await field(second, 'Request Notes').fill('Both days are fine');
  await button(second, 'Send Note').click();
  await expect(second.text('"Both days are fine"')).toBeVisible();
  await second.takePicture('log');
});

test('whoever was slower than another approver doesn’t decide in the next step as well', async ({
  app,
  phoneOf,
  service,
}) => {
  const bundle = { email: NURSE, task: 'ICU D', bundleKey: 'days' };
  for (const date of ['2026-03-18', '2026-03-19']) {
    service.addRequest(NORTHFIELD, { ...bundle, date });
  }
  // Stops short of `Confirm Advance`, so that two phones can stand before the same step with
  // different choices.
  async function chooseNext(phone: App, approver: string) {
    await seen(phone, 'Tab:Requests').click();
    await waiting(phone).click();
    await button(phone, 'Advance').click();
    await seen(phone, `Select:approvers:${approver}`).first().click();
  }
  await app.open();
  await app.signIn(FIRST_APPROVER);
  await chooseNext(app, 'Alice Carver');
  const second = await phoneOf(SECOND_APPROVER);
  await chooseNext(second, 'Samuel Whitlock');
  await button(second, 'Confirm Advance').click();
  // Waits until Noah's call has succeeded. Without that, either phone could come first and the
  // test wouldn't know who was slower.
  await expect.poll(() => service.calls(ADVANCE)).toMatchObject([{ status: 200 }]);

  // Noah's call is counted too, so the total is 2 after Samuel's first try and 3 after his second.
  // Both tries must be turned down, although Noah has named Samuel for the next step.
  for (const count of [1, 2]) {
    await button(app, 'Confirm Advance').click();
    await expect.poll(() => service.calls(ADVANCE).length).toBe(count + 1);
    await expect(app.text('Somebody else has dealt with this request.')).toBeVisible();
  }
  // Back on the request, Samuel is offered the step that is due now, as a decision of its own.
  await button(app, 'Cancel').click();
  await expect(button(app, 'Approve')).toBeVisible();
});
