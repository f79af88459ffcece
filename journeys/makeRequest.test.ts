import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { begin, chooseDays, chooseTask, row } from './support/makeRequest.ts';
import { CAMILA, KENJI, NORTHFIELD, OWEN, SAMUEL } from './support/names.ts';
import { button, seen } from './support/visible.ts';

const SUBMIT = { path: 'mobileRequest/addRequest' };
const SUCCESS = 'Request Submission Successful';

test.use({ now: '2026-03-02T05:00:00-05:00' });

/** A request for this day, such as "2026-03-10". */
const inHistory = ({ page }: App, day: string) =>
  page.getByTestId(new RegExp(`^Requests:History:.*${day}`)).filter({ visible: true });

for (const { zone, now, email, days, written, sent } of [
  {
    zone: 'America/New_York',
    now: '2026-03-02T05:00:00-05:00',
    email: OWEN,
    days: ['March 7', 'March 9'],
    written: ['3/7/2026', '3/9/2026'],
    sent: { StartDate: '2026-03-07', EndDate: '2026-03-09' },
  },
  {
    zone: 'America/Santiago',
    now: '2026-09-02T23:30:00-04:00',
    email: CAMILA,
    days: ['September 5', 'September 7'],
    written: ['5/9/2026', '7/9/2026'],
    sent: { StartDate: '2026-09-05', EndDate: '2026-09-07' },
  },
  {
    zone: 'Asia/Tokyo',
    now: '2026-03-02T05:00:00+09:00',
    email: KENJI,
    days: ['March 20', 'March 18'],
    written: ['2026-03-18', '2026-03-20'],
    sent: { StartDate: '2026-03-18', EndDate: '2026-03-20' },
  },
]) {
  test.describe(zone, () => {
    test.use({ timezoneId: zone, now });

    test('an impatient person asks for three days off once, and finds them in the history', async ({
      app,
      service,
    }) => {
      await begin(app, email);
      await chooseTask(app, 'VAC');
      await expect(button(app, 'Submit')).toBeDisabled();
      await chooseDays(app, 'Start Date', ...days);
      for (const date of written) await expect(app.text(date)).toBeVisible();

      service.delay(SUBMIT, 1500);
      await button(app, 'Submit').click({ clickCount: 3 });
      await expect(button(app, 'Cancel')).toBeDisabled();
      await expect(app.text(SUCCESS)).toHaveCount(1);
      for (const day of Object.values(sent)) await expect(inHistory(app, day)).toBeVisible();
      expect(service.calls(SUBMIT).map(({ body }) => body)).toEqual([
        expect.objectContaining({ ...sent, SelectedDates: [], RequestType: 0 }),
      ]);

      await button(app, 'Create Request').click();
      await expect(row(app, 'Task')).toHaveText(/Select/);
    });
  });
}

test('of single days the blocked one stays behind, and the full one waits', async ({
  app,
  service,
}) => {
  await begin(app);
  await chooseTask(app, 'EDU');
  await app.page.getByRole('textbox', { name: 'Assignment Notes' }).fill('Renal course');
  // The 17th looks free until it is sent.
  await chooseDays(app, 'Dates', 'March 18', 'March 12', 'March 17');
  await button(app, 'Submit').click();

  await expect(app.text(/^Of the 3 submitted requests, 1 ran into conflicts, and 1/)).toBeVisible();
  await expect(app.text('is not credentialed for')).toBeVisible();
  await app.takePicture('checked');
  await button(app, 'Help').click();
  await button(app, 'View Requests >').click();
  await button(app, 'Edit').click();
  await expect(app.text('3/18/2026')).toBeVisible();
  await button(app, 'Submit').click();
  await button(app, 'Proceed (2)').dblclick();

  await expect(app.text(SUCCESS)).toHaveCount(1);
  await expect(app.text('Education on March 12, 2026 and 1 more, Owen Pratt')).toBeVisible();
  await expect(inHistory(app, '2026-03-12')).toBeVisible();
  await expect(inHistory(app, '2026-03-17')).toHaveCount(0);
  const [first, , ...more] = service.calls(SUBMIT).map(({ body }) => body);
  const days = ['2026-03-12', '2026-03-17', '2026-03-18'];
  expect(first).toMatchObject({ SelectedDates: days, Notes: 'Renal course', RequestType: 0 });
  expect(more).toEqual([expect.objectContaining({ RequestType: 2, Notes: 'Renal course' })]);
});

test('whoever is to decide gets the request, and what is written to them alone', async ({
  app,
  phoneOf,
  service,
}) => {
  service.changeRights(OWEN, NORTHFIELD, { isRequestBundlingAndWorkflowsEnabled: true });
  await begin(app);
  await seen(app, 'GuidedRequest:Task').click();
  await app.takePicture('tasks');
  await seen(app, 'Select:tasks:ICU OC').click();
  // The 12th is full: that is asked about first.
  await chooseDays(app, 'Dates', 'March 12', 'March 18');
  await expect(button(app, 'Submit')).toBeDisabled();
  await row(app, 'Approver').click();
  await seen(app, 'Select:approvers:Samuel Whitlock').first().click();
  await expect(row(app, 'Approver')).toHaveText(/Samuel Whitlock/);
  await app.page.getByRole('textbox', { name: 'Request Notes' }).fill('My son is ill');
  await button(app, 'Submit').click();
  await button(app, 'Proceed (2)').click();
  await expect(inHistory(app, '2026-03-18')).toBeVisible();
  const toApprover = { AssignedApprovalUserKey: expect.anything(), ApprovalNote: 'My son is ill' };
  const sent = service.calls(SUBMIT).map(({ body }) => body);
  expect(sent).toMatchObject([toApprover, toApprover]);
  const phone = await phoneOf(SAMUEL);
  await seen(phone, 'Tab:Requests').click();
  await expect(seen(phone, /^Requests:ActionNeeded:2026-03-12/)).toBeVisible();
});

test('a time that needn’t be said can be taken back', async ({ app, service }) => {
  await begin(app);
  await chooseTask(app, 'ICU OC');
  await chooseDays(app, 'Dates', 'March 18');
  await expect(button(app, 'Submit')).toBeEnabled();
  await row(app, 'Start Time').click();
  await button(app, 'Set Start Time').click();
  await expect(row(app, 'Start Time')).toHaveText(/7:00 am/);
  await expect(button(app, 'Submit')).toBeDisabled();
  await app.takePicture('half a time');

  // The second tap must not open the picker again.
  await button(app, 'Clear Start Time').dblclick();
  await expect(row(app, 'Start Time')).toHaveText(/Optional/);
  await expect(button(app, 'Set Start Time')).toHaveCount(0);
  await expect(app.text('3/18/2026')).toBeVisible();
  await button(app, 'Submit').click();
  await expect(inHistory(app, '2026-03-18')).toBeVisible();
  expect(service.calls(SUBMIT)[0]?.body).not.toHaveProperty('StartTime');
});

test('a single day that is full is only waited for by those who want to', async ({ app }) => {
  await begin(app);
  await chooseTask(app, 'VAC');
  await chooseDays(app, 'Start Date', 'March 12', 'March 12');
  await button(app, 'Submit').click();
  await expect(app.text(/Vacation is full on 3\/12\/2026/)).toBeVisible();
  await app.toBackground();
  await app.toForeground();
  // The question is gone; that nothing was sent is not.
  await expect(button(app, 'OK')).toHaveCount(0);
  await expect(app.text(/Vacation is full on 3\/12\/2026/)).toBeVisible();
  await button(app, 'Submit').click();
  await button(app, 'OK').click();
  await expect(inHistory(app, '2026-03-12')).toBeVisible();
});

test('shifts are split once the person has seen how, but for a day that was lost meanwhile', async ({
  app,
  service,
}) => {
  await begin(app);
  await chooseTask(app, 'VAC');
  await chooseDays(app, 'Start Date', 'March 24', 'March 25');
  await button(app, 'Submit').click();
  await expect(app.text('Of the 2 submitted requests, 1 will result in a split')).toBeVisible();
  await app.takePicture('split');
  await button(app, 'Cancel').click();
  await expect(app.text('3/24/2026')).toBeVisible();

  await button(app, 'Submit').click();
  await expect(button(app, 'Confirm All')).toBeVisible();
  service.setRequestDay(NORTHFIELD, '2026-03-25', 'blocked');
  await button(app, 'Confirm All').click();
  await expect(app.text('Staffing minimum reached')).toBeVisible();
  await button(app, 'Proceed (1)').click();
  await expect(inHistory(app, '2026-03-24')).toBeVisible();
  await expect(inHistory(app, '2026-03-25')).toHaveCount(0);
  const parts = service.calls({ path: 'request/requestSplits' }).map(({ body }) => body);
  const part = (StartDate: string) => expect.objectContaining({ StartDate });
  expect(parts).toMatchObject([
    { Requests: [part('2026-03-24'), part('2026-03-25')] },
    { Requests: [part('2026-03-24')] },
  ]);
});

test('what was refused stays as it was, and what got no answer is looked up first', async ({
  app,
  service,
}) => {
  await begin(app);
  await chooseTask(app, 'VAC');
  await chooseDays(app, 'Start Date', 'March 18', 'March 19');

  service.answer(SUBMIT, 400, { ModelState: { Date: ['Too late for March', ''] } });
  await button(app, 'Submit').click();
  await expect(app.text('Request Not Submitted')).toBeVisible();
  await expect(app.text('Too late for March')).toBeVisible();
  await button(app, 'OK').click();
  await expect(app.text('3/18/2026')).toBeVisible();

  service.drop(SUBMIT, 'always');
  await button(app, 'Submit').click();
  await expect(app.text('Request May Have Been Submitted')).toBeVisible();
  await app.toBackground();
  await app.toForeground();
  await expect(app.text(/may have gone through/)).toBeVisible();
  await button(app, 'Submit').click();
  await app.text('See History').click();
  await button(app, 'Create Request').click();
  await expect(app.text('3/18/2026')).toBeVisible();
});

test('a scheduler asks for others, and another person or task begins anew', async ({
  app,
  service,
}) => {
  await begin(app, SAMUEL);
  const chooseStaff = async (name: string) => {
    await app.page.getByTestId('GuidedRequest:Staff').click();
    await app.page.getByRole('textbox', { name: 'Search' }).fill(name);
    await app.page.getByRole('radio', { name: new RegExp(name) }).click();
  };
  await chooseStaff('Maya Brooks');
  await chooseTask(app, 'EDU');
  await chooseDays(app, 'Dates', 'March 18', 'March 19');
  await expect(app.text('Enter a note')).toBeVisible();
  await app.page.getByRole('textbox', { name: 'Assignment Notes' }).fill('For Maya');
  await expect(button(app, 'Submit')).toBeEnabled();

  await chooseStaff('Owen Pratt');
  await expect(row(app, 'Task')).toHaveText(/Select/);
  await chooseTask(app, 'EDU');
  await expect(app.page.getByRole('textbox', { name: 'Assignment Notes' })).toHaveValue('');
  await expect(app.text('3/18/2026')).toHaveCount(0);
  await expect(button(app, 'Submit')).toBeDisabled();

  await button(app, 'Cancel').click();
  await button(app, 'OK').click();
  await button(app, 'Create Request').click();
  await expect(row(app, 'Staff')).toHaveText(/Select/);
  expect(service.calls(SUBMIT)).toEqual([]);
});
