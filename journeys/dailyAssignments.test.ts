import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN, PRIYA, SAMUEL } from './support/names.ts';
import { button, seen } from './support/visible.ts';
import { openMessages, openNotifications } from './support/ways.ts';

const CONFIRM = { path: 'daily/confirmNotificationAssignment' };
const RESEND = { path: 'tracker/ResendNotifications' };
const DAY = { path: 'tracker/FetchNotificationTrackerItems' };

test('a surgeon reads what they do today, and confirms it once', async ({ app, service }) => {
  service.setSwitch(531, true);
  const tomorrow = service.sendAssignments(PRIYA, NORTHFIELD, { date: '2026-06-11' });
  const friday = service.sendAssignments(PRIYA, NORTHFIELD, { date: '2026-06-12' });
  await app.open();
  await app.signIn(PRIYA);
  await openNotifications(app);
  await app.text('Your assignments on Wed, Jun 10').click();
  await expect(app.text('Please Confirm Your Assignments')).toBeVisible();
  await expect(app.text('Operating Room 1').first()).toBeVisible();
  await expect(app.text('7:00 am - 3:30 pm')).toBeVisible();
  await expect(app.text('10:00 pm - 6:00 am, next day')).toBeVisible();
  await expect(app.text('Default Room Assignments')).toBeVisible();
  await app.takePicture('assignments');

  service.delay(CONFIRM, 1000);
  await button(app, 'Confirm').dblclick();
  await expect(button(app, 'Confirmed')).toBeDisabled();
  await expect(app.text('Please Confirm Your Assignments')).toHaveCount(0);
  expect(service.calls(CONFIRM)).toHaveLength(1);
  expect(service.sentAssignments(NORTHFIELD)[0]).toMatchObject({
    ...{ name: 'Priya Nair', status: 'confirmed' },
  });
  await seen(app, 'Navigation:Back').click();
  await expect(
    app.page.getByRole('button', { name: 'Your assignments on Wed, Jun 10' }),
  ).toContainText('Confirmed');

  // A scheduler was quicker.
  await app.text('Your assignments on Thu, Jun 11').click();
  await expect(app.text('Please Confirm Your Assignments')).toBeVisible();
  service.changeAssignments(NORTHFIELD, tomorrow, { status: 'outdated' });
  await button(app, 'Confirm').click();
  await expect(app.text('These assignments have changed meanwhile.')).toBeVisible();
  await seen(app, 'Alert:Ok').click();
  await expect(button(app, 'Outdated')).toBeDisabled();
  await seen(app, 'Navigation:Back').click();

  // The service has it, but its answer gets lost.
  await app.text('Your assignments on Fri, Jun 12').click();
  await expect(app.text('Please Confirm Your Assignments')).toBeVisible();
  service.changeAssignments(NORTHFIELD, friday, { status: 'confirmed' });
  service.answer(CONFIRM, 504);
  await button(app, 'Confirm').click();
  await expect(button(app, 'Confirmed')).toBeDisabled();
});

test('a scheduler follows who has confirmed, answers for one, and asks the others again', async ({
  app,
  service,
}) => {
  await openMessages(app, SAMUEL);
  await seen(app, 'NavTab:DailyAssignmentNotificationTracker').click();
  const rows = seen(app, /^Tracker:/);
  await expect(rows).toHaveCount(5);
  await app.takePicture('tracker');

  await button(app, 'Status of PNAI: Unconfirmed').click();
  await expect(app.text('Priya Nair')).toBeVisible();
  await app.takePicture('status');
  await app.text('Confirmed').last().click();
  await expect(button(app, 'Status of PNAI: Confirmed')).toBeVisible();

  await app.page.getByRole('checkbox', { name: 'Select all' }).click();
  service.delay(RESEND, 1000);
  await button(app, 'Resend to Selected(2)').dblclick();
  await expect(app.text('Outdated')).toHaveCount(2);
  await expect(rows).toHaveCount(7);
  await expect(button(app, 'Resend to Selected')).toBeDisabled();
  expect(service.calls(RESEND)).toHaveLength(1);
  await app.takePicture('sent again');

  await button(app, 'Status').click();
  await app.text('Outdated').last().click();
  await expect(rows).toHaveCount(2);

  await app.page.getByTestId('Header:More').filter({ visible: true }).click();
  await app.text('Refresh').click();
  await expect(rows).toHaveCount(2);

  // Those who were asked again haven't answered either, and this time nobody knows whether it was sent.
  await button(app, 'Status, filtered').click();
  await app.text('View All').click();
  await expect(rows).toHaveCount(7);
  await app.page.getByRole('checkbox', { name: 'Select all' }).click();
  service.answer(RESEND, 504);
  await button(app, 'Resend to Selected(2)').click();
  await expect(app.text(/^No answer came/)).toBeVisible();
  await seen(app, 'Alert:Ok').click();
  await expect(app.text('Outdated')).toHaveCount(2);
  expect(service.calls(RESEND)).toHaveLength(2);

  service.answer({ path: 'tracker/SetConfirmationStatus' }, 409, { Message: 'The day is locked.' });
  await button(app, 'Status of PNAI: Confirmed').click();
  await app.text('Declined').last().click();
  await expect(app.text('The day is locked.')).toBeVisible();
  await seen(app, 'Alert:Ok').click();
  await expect(button(app, 'Status of PNAI: Confirmed')).toBeVisible();
});

test('the day chosen last is shown, whichever is answered first', async ({ app, service }) => {
  service.sendAssignments(OWEN, NORTHFIELD, { date: '2026-06-11' });
  await openMessages(app, SAMUEL);
  await seen(app, 'NavTab:DailyAssignmentNotificationTracker').click();
  const rows = seen(app, /^Tracker:/);
  await expect(rows).toHaveCount(5);
  expect(service.calls(DAY)).toHaveLength(1);
  service.delay({ ...DAY, query: { date: '2026-06-09' } }, 2000);
  const choose = async (from: string, day: string) => {
    await button(app, from).click();
    await app.page.getByRole('gridcell', { name: day }).filter({ visible: true }).click();
  };
  await choose('6/10/2026', 'June 9,');
  await expect(rows).toHaveCount(0);
  await choose('6/9/2026', 'June 11,');
  await expect(rows).toHaveCount(1);
  await expect(rows).toContainText('OPRA');
  await app.page.waitForTimeout(2500);
  await expect(rows).toHaveCount(1);

  // Whoever comes back sees today.
  service.answer(DAY, 500);
  await seen(app, 'NavTab:NotificationCenterNotifications').click();
  await seen(app, 'NavTab:DailyAssignmentNotificationTracker').click();
  await expect(app.text('Something went wrong at Dozara.')).toBeVisible();
  await app.takePicture('failed');
  await app.text('Retry').click();
  await expect(rows).toHaveCount(5);
});

test('who sorts the list of notices sees it from its new beginning', async ({ app, service }) => {
  for (let times = 0; times < 30; times += 1) service.sendAssignments(OWEN, NORTHFIELD, {});
  await openMessages(app, SAMUEL);
  await seen(app, 'NavTab:DailyAssignmentNotificationTracker').click();
  const rows = seen(app, /^Tracker:/);
  await rows.first().hover();
  await app.page.mouse.wheel(0, 600);
  await expect(rows.filter({ hasText: 'PNAI' })).not.toBeInViewport();
  await button(app, 'Staff').click();
  await button(app, 'Staff, ascending').click();
  await expect(rows.filter({ hasText: 'PNAI' }).first()).toBeInViewport();
});
