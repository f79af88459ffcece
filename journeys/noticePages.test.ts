import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { seen } from './support/visible.ts';
import { openNotifications } from './support/ways.ts';

const PREFERENCE = { path: 'notification/userPreference' };

const button = ({ page }: App, name: string) => page.getByRole('button', { name });

test('notices say what they are about, and lead on to it', async ({ app, service }) => {
  const tell = (type: number, title: string, about: Record<string, unknown>) =>
    service.addNotice(OWEN, NORTHFIELD, { type, title, about });
  tell(50, 'Parking', { ScheduleNotificationMessageKey: 'lot', Body: 'Closed on Friday.' });
  tell(51, 'Schedule changed', {
    StaffMemberScheduleChangesSnapshotKey: '2026-06-09 2026-06-10',
  });
  const shift = { date: '2026-06-09', start: '07:00', end: '19:00' };
  const clockedOut = {
    ScheduleEntryKey: service.addShift(OWEN, NORTHFIELD, shift),
    ScheduleEntryStartDate: shift.date,
    ScheduleEntryEndTime: '2026-06-09T20:30:00',
    AutoClockOutThreshold: 1,
  };
  tell(90, 'Clocked out', clockedOut);
  tell(90, 'Clocked out of a deleted shift', { ...clockedOut, ScheduleEntryKey: 'gone' });
  await app.open();
  await app.signIn(OWEN);
  await openNotifications(app);

  await button(app, 'Parking').click();
  await expect(app.text('Closed on Friday.')).toBeVisible();
  await seen(app, 'Navigation:Back').click();

  const seeTimePunch = async (name: string) => {
    await app.page.getByRole('button', { name }).last().click();
    await button(app, 'View My Time Punch').click();
  };
  await seeTimePunch('Clocked out of a deleted shift');
  await expect(app.text(/linked to this time punch no longer exists/)).toBeVisible();
  await seen(app, 'AutoClockOutNotification:Back').click();
  // What was never answered isn't gone.
  service.answer({ path: 'schedule/entry' }, 500, undefined, 'always');
  await seeTimePunch('Clocked out');
  await expect(app.text(/exceeded the 1 minute threshold/)).toBeVisible();
  await expect(app.text('Time Punch Not Opened')).toBeVisible();
  service.answerNormally();
  await button(app, 'View My Time Punch').click();
  await expect(app.text('Missing Time Punch')).toBeVisible();
  await seen(app, 'Navigation:Back').click();
  await seen(app, 'AutoClockOutNotification:Back').click();

  await button(app, 'Schedule changed').click();
  await expect(app.text('Schedule Change: 2 Days')).toBeVisible();
  await app.takePicture('changed days');
  await button(app, 'View My Schedule').click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
});

test('a notice of an open period leads to its month', async ({ app, service }) => {
  const month = { start: '2026-07-01', end: '2026-07-31', unit: 'ICU' };
  const key = service.addPeriod(NORTHFIELD, month);
  service.closePeriod(NORTHFIELD, key);
  service.openPeriod(NORTHFIELD, key);
  await app.open();
  await app.signIn(OWEN);
  await openNotifications(app);
  await button(app, 'Self Scheduling Opened').click();
  await button(app, 'Select Assignments').click();
  await expect(app.text('Jul 1 - Jul 31, 2026')).toBeVisible();
});

test('a way of being told is saved at once, or goes back', async ({ app, service }) => {
  await app.open();
  await app.signIn(OWEN);
  await openNotifications(app);
  await seen(app, 'Header:More').click();
  await app.text('Settings').click();
  const way = (name: string) =>
    app.page.getByRole('switch', { name: `Request Denied: ${name}`, exact: true });
  const ways = [way('Dozara Notification'), way('Push Notification'), way('E-mail')];
  const expectWays = async (...expected: boolean[]) => {
    for (const [index, checked] of expected.entries()) {
      await expect(ways[index] as (typeof ways)[number]).toBeChecked({ checked });
    }
  };

  service.answer(PREFERENCE, 400);
  await way('Dozara Notification').click();
  await expect(app.text('Setting Not Saved')).toBeVisible();
  await expectWays(true, true, true);

  service.clearCalls();
  service.delay(PREFERENCE, 1000);
  await way('Dozara Notification').dblclick();
  await expectWays(false, false, true);
  await expect(way('E-mail')).toBeEnabled();
  await way('E-mail').click();
  await expectWays(true, false, false);
  await expect(way('E-mail')).toBeEnabled();
  expect(service.calls(PREFERENCE)).toHaveLength(2);

  await seen(app, 'Navigation:Back').click();
  await app.letFingerRest();
  await seen(app, 'Header:More').click();
  await app.text('Settings').click();
  await expectWays(true, false, false);
});
