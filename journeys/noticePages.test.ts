import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';

const NORTHFIELD = 'Northfield General Hospital';
const OWEN = 'owen.pratt@example.org';

const seen = ({ page }: App, testId: string) => page.getByTestId(testId).filter({ visible: true });
const button = ({ page }: App, name: string) => page.getByRole('button', { name });

test('each kind of notice says what it is about, and leads on', async ({ app, service }) => {
  const tell = (type: number, title: string, about: object = {}) =>
    service.addNotice(OWEN, NORTHFIELD, { type, title, about: { ...about } });
  const period = {
    PayPeriodName: 'June I',
    DateStart: 'Jun 10, 2026',
    TimeStart: '8:00 AM',
    DateEnd: 'Jun 12, 2026',
    TimeEnd: '5:00 PM',
  };
  const shift = service.addShift(OWEN, NORTHFIELD, {
    date: '2026-06-09',
    start: '07:00',
    end: '19:00',
  });
  tell(50, 'Parking', {
    ScheduleNotificationMessageKey: 'm',
    Body: 'The lot is closed on Friday.',
  });
  tell(70, 'Sign-off open', period);
  tell(61, 'Vacation requests', { Body: 'Send yours until July 1.' });
  tell(90, 'Clocked out', {
    CompanyName: NORTHFIELD,
    ScheduleEntryKey: shift,
    ScheduleEntryStartDate: '2026-06-09',
    ScheduleEntryEndTime: '2026-06-09T20:30:00',
    AutoClockOutThreshold: 90,
  });
  tell(51, 'Schedule changed', {
    StaffMemberScheduleChangesSnapshotKey:
      '2026-06-09 2026-06-11 2026-06-12 2026-06-15 2026-06-16 2026-06-17 2026-06-18 2026-06-19 2026-06-20',
  });
  await app.open();
  await app.signIn(OWEN);
  await seen(app, 'Tab:Messages').click();
  await app.takePicture('list');
  const open = (name: string) => button(app, name).click();

  await open('Parking');
  await expect(app.text('The lot is closed on Friday.')).toBeVisible();
  await app.takePicture('50');
  await seen(app, 'Navigation:Back').click();
  await open('Vacation requests');
  await expect(app.text('Send yours until July 1.')).toBeVisible();
  await app.takePicture('61');
  await seen(app, 'RequestSubmissionRanges:Back').click();
  await open('Sign-off open');
  await app.takePicture('70');
  await seen(app, 'SignOffWindowNotification:Back').click();
  await open('Clocked out');
  await expect(app.text(/90 minutes/)).toBeVisible();
  await app.takePicture('90');
  await open('View My Time Punch');
  await expect(app.text('Missing Time Punch')).toBeVisible();
  await app.takePicture('90b');
  await seen(app, 'Navigation:Back').click();
  await seen(app, 'AutoClockOutNotification:Back').click();
  await open('Schedule changed');
  await expect(app.text('Schedule Change: 9 Days')).toBeVisible();
  await app.takePicture('51');
  await app.page.mouse.move(200, 500);
  await app.page.mouse.wheel(0, 2000);
  await app.page.waitForTimeout(500);
  await app.takePicture('51b');
  await seen(app, 'Navigation:Back').click();
  await seen(app, 'Header:More').click();
  await app.takePicture('menu');
  await app.text('Settings').click();
  await expect(app.text('Request Approved')).toBeVisible();
  await app.takePicture('settings');
});
