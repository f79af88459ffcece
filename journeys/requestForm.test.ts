/*
 * Fills in a request form with its many kinds of field and follows the values into the calls that
 * the service receives. The first test sends the form three times, through a refusal, a full day
 * and the waitlist, and expects the same values each time. The second lets file uploads fail or
 * lag while the person carries on, and ends by discarding the request. `openForm` brings the app
 * to the form for the given days.
 */
import { expect, test } from './support/journey.ts';
import { row } from './support/makeRequest.ts';
import { attachPhoto, choose, field, openForm } from './support/requestForm.ts';
import { button, buttonWith } from './support/visible.ts';

const UPLOAD = { path: 'file/upload' };
const SUBMIT = { path: 'mobileRequest/addRequest' };

test.use({ now: '2026-03-02T05:00:00-05:00' });

test('a form with every kind of field goes out as it stands, also to the waitlist', async ({
  app,
  service,
}) => {
  await openForm(app, 'March 12', 'March 12');
  await choose(app, 'Kind Of Leave', 'Care');
  await row(app, 'Cost Center').click();
  // Whichever cost center comes first will do, since it is cleared right away. The values checked
  // at the end contain none.
  await buttonWith(app, /^\d/).first().click();
  await button(app, 'Clear Cost Center').click();
  await row(app, 'Job Title').click();
  await expect(app.page.getByPlaceholder('Enter...')).toBeFocused();
  await app.takePicture('title');
  await app.page.keyboard.type('nur');
  await app.text('Surgical Nurse').click();
  await button(app, 'Save').click();
  await row(app, 'Back At Work On').click();
  await expect(app.page.getByRole('gridcell', { name: 'April 1, ' })).toBeVisible();
  await app.takePicture('date');
  await app.page.getByRole('gridcell', { name: 'April 1, ' }).click();
  await row(app, 'People To Tell').click();
  for (const name of ['PNAI', 'MBRO', 'ACAR']) {
    await app.page.getByRole('checkbox', { name }).click();
  }
  await app.takePicture('people');
  await button(app, 'Apply').click();
  // Three people are ticked; the row names one and counts the other two.
  await expect(row(app, 'People To Tell')).toHaveText(/MBRO\+2/);
  await app.page.getByRole('checkbox', { name: 'Discussed With My Manager' }).click();
  await attachPhoto(app);
  await attachPhoto(app);
  await expect(button(app, 'Remove image.jpg')).toHaveCount(2);
  // All that is missing is the reason, and the form says so instead of just refusing.
  await expect(button(app, 'Submit')).toBeDisabled();
  await expect(app.text('Fill in Reason')).toBeVisible();

  await field(app, 'Reason').click();
  await app.page.keyboard.type('My father is');
  // What is typed while the app is in the background must not reach the field. The value sent
  // later is `My father is ill`, without the part in between.
  await app.toBackground();
  await app.page.keyboard.type(' not for whoever types now');
  await app.toForeground();
  // Puts the cursor behind the existing text, so that the rest is appended to it.
  await field(app, 'Reason').press('End');
  await app.page.keyboard.type(' ill');
  await app.takePicture('filled in');

  // Only the first try is refused. The second meets the full day, and `OK` there sends the request
  // to the waitlist by another path.
  service.answer(SUBMIT, 400, {});
  await button(app, 'Submit').click();
  await expect(app.text('Request Not Submitted')).toBeVisible();
  await button(app, 'OK').click();
  await button(app, 'Submit').click();
  await expect(app.text(/Family Leave is full on 3\/12\/2026/)).toBeVisible();
  await button(app, 'OK').click();
  await expect(app.text('Request Submission Successful')).toBeVisible();

  // Gathers the calls of both paths and drops those without a form. Two tries and one for the
  // waitlist make three.
  const forms = [...service.calls(SUBMIT), ...service.calls({ path: 'request', method: 'POST' })]
    .map(({ body }) => (body as { RequestForm?: { values: { value: string }[] } }).RequestForm)
    .filter(Boolean);
  expect(forms).toHaveLength(3);
  for (const form of forms) {
    expect(form?.values.map(({ value }) => value)).toEqual([
      'Care',
      'Surgical Nurse',
      '2026-04-01',
      'My father is ill',
      'true',
      expect.stringMatching(/^[^,]+,[^,]+$/),
      expect.stringMatching(/1,.*3,.*4$/),
      'false',
    ]);
  }
});

test('a file that is slow or fails holds nothing up for good', async ({ app, service }) => {
  await openForm(app, 'March 18', 'March 19');
  // After the failure the file is gone from the form, rather than staying there as if it were
  // attached.
  service.answer(UPLOAD, 500);
  await attachPhoto(app);
  await expect(app.text('Unable to upload')).toBeVisible();
  await button(app, 'OK').click();
  await expect(app.text('image.jpg')).toHaveCount(0);

  service.hold(UPLOAD);
  await attachPhoto(app);
  await choose(app, 'Kind Of Leave', 'Grief');
  // Leaves the form while the upload is still held, so its answer comes when the form isn't on
  // screen. Both the file and the earlier choice must be there on return.
  await button(app, 'Back').click();
  service.release();
  await button(app, 'Next').click();
  await expect(button(app, 'Remove image.jpg')).toBeVisible();
  await expect(app.text('Grief')).toBeVisible();

  await button(app, 'Cancel').click();
  await button(app, 'OK').click();
  await button(app, 'Create Request').click();
  // A request begun after the discarded one starts empty.
  await expect(row(app, 'Task')).toHaveText(/Select/);
  expect(service.calls(SUBMIT)).toEqual([]);
});
