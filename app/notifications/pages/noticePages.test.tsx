import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { NotificationCenterItemType as Kind } from 'app/foundation/sharedTypes';
import { navigate, type RouteName } from 'app/session/navigation';
import { openMainScreen } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

const pay = {
  PayPeriodName: 'June I',
  DateStart: 'Jun 10',
  TimeStart: '8:00 AM',
  DateEnd: 'Jun 12',
  TimeEnd: '5:00 PM',
};
const month = {
  SchedulePeriodKey: 'july',
  ScheduleViewAbbreviation: 'ICU',
  SchedulePeriodDateRangeString: 'Jul 1 - Jul 31',
  SchedulePeriodCloseDateString: 'Jun 20',
  SchedulePeriodCloseTimeString: '5:00 PM',
};

async function openNotice(screenName: RouteName, notice: object, isStillOpen = true) {
  const phone = await openMainScreen({
    answers: {
      'GET /selfscheduling/scheduleperiod': () =>
        json({ item: { key: 'july', isOpen: isStillOpen } }),
      'GET /schedule/entry': () => json({ item: {} }),
    },
  });
  const notificationCenterItem = { NotificationCenterItemKey: 1, Title: 'News', ...notice };
  const params = { notificationCenterItem };
  await act(() => phone.store.dispatch(navigate(screenName, { params })));
  await screen.findByText('News');
  return phone;
}

const seen = () => document.body.textContent;

test.each([
  [Kind.SupervisorSignOffWindowOpen, 'will be open from Jun 10 8:00 AM - Jun 12 5:00 PM.'],
  [Kind.StaffSignOffWindowClose, 'will close on Jun 12 5:00 PM.'],
])('kind %i says when hours can be signed off', async (NotificationCenterItemType, when) => {
  await openNotice('SignOffWindowNotification', { ...pay, NotificationCenterItemType });
  expect(seen()).toContain(`Your Sign-Off window for the June I Pay Period ${when}`);
});

const OPENED = Kind.SelfSchedulingOpened;
const SENTENCE = 'for ICU for the Jul 1 - Jul 31 schedule period.';
const CLOSING = 'Self Scheduling will close on Jun 20 at 5:00 PM.';

test.each([
  { kind: OPENED, isStillOpen: true, says: `open ${SENTENCE}${CLOSING}`, buttons: 1 },
  { kind: OPENED, isStillOpen: false, says: `open ${SENTENCE}${CLOSING}`, buttons: 0 },
  { kind: Kind.SelfSchedulingClosed, isStillOpen: true, says: `closed ${SENTENCE}`, buttons: 0 },
])('kind $kind of a period that is open by now: $isStillOpen', async (given) => {
  const { kind, isStillOpen, says, buttons } = given;
  const notice = { ...month, NotificationCenterItemType: kind };
  await openNotice('SelfSchedulingNotification', notice, isStillOpen);
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(seen()).toContain(`Self Scheduling is now ${says}`);
  expect(seen()?.includes(CLOSING)).toBe(kind === OPENED);
  expect(screen.queryAllByRole('button', { name: 'Select Assignments' })).toHaveLength(buttons);
});

test.each<[RouteName, object, string]>([
  [
    'SelfSchedulingNotification',
    { ...month, ScheduleViewAbbreviation: null, NotificationCenterItemType: OPENED },
    'Self Scheduling is now open for the Jul 1 - Jul 31 schedule period.',
  ],
  [
    'SelfSchedulingNotification',
    { NotificationCenterItemType: OPENED },
    'Self Scheduling is now open for the schedule period.',
  ],
  [
    'SignOffWindowNotification',
    { ...pay, PayPeriodName: null, NotificationCenterItemType: Kind.StaffSignOffWindowClose },
    'window for the Pay Period will close',
  ],
  [
    'AutoClockOutNotification',
    {},
    'Your Time Punch has exceeded the threshold. Dozara has clocked you out. Please',
  ],
])('%s leaves out what it wasn’t told', async (screenName, notice, says) => {
  await openNotice(screenName, notice);
  expect(seen()).toContain(says);
  expect(seen()).not.toMatch(/undefined|null|Company:/);
});

test('without the time clock, a punch leads nowhere, and says why', async () => {
  await openNotice('AutoClockOutNotification', { ScheduleEntryStartDate: '2026-06-09' });
  await userEvent.click(screen.getByRole('button', { name: 'View My Time Punch' }));
  await screen.findByText('You do not have access to view or edit time punches.');
});

test('a page stays open above tabs of which the first is not on offer', async () => {
  await openNotice('AutoClockOutNotification', {});
  await userEvent.click(screen.getByTestId('AutoClockOutNotification:Back'));
  const tab = (name: string) => screen.queryByTestId(`NavTab:NotificationCenter${name}`);
  await waitFor(() => expect(tab('MessageThreads')).toBeNull());
  expect(tab('Notifications')).not.toBeNull();
  expect(screen.queryByText('News')).toBeNull();
});
