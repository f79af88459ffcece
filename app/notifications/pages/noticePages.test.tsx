import { act, screen } from '@testing-library/react';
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

async function openNotice(screenName: RouteName, notice: object) {
  const phone = await openMainScreen({
    answers: {
      'GET /selfscheduling/scheduleperiod': () => json({ item: { key: 'july', isOpen: true } }),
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

test.each([
  [Kind.SelfSchedulingOpened, 'open', true],
  [Kind.SelfSchedulingClosed, 'closed', false],
])('kind %i says that a period is %s', async (NotificationCenterItemType, state, isOpen) => {
  const notice = { ...month, NotificationCenterItemType };
  const { network } = await openNotice('SelfSchedulingNotification', notice);
  expect(seen()).toContain(`is now ${state} for ICU for the Jul 1 - Jul 31 schedule period.`);
  expect(seen()?.includes('will close on Jun 20 at 5:00 PM.')).toBe(isOpen);
  // Whether there is still something to choose is asked only where there was.
  const asked = network.calls.filter(({ url }) => url.pathname.endsWith('/scheduleperiod'));
  expect(asked).toHaveLength(isOpen ? 1 : 0);
});

test('without the time clock, a punch leads nowhere, and says why', async () => {
  await openNotice('AutoClockOutNotification', { ScheduleEntryStartDate: '2026-06-09' });
  await userEvent.click(screen.getByRole('button', { name: 'View My Time Punch' }));
  await screen.findByText('You do not have access to view or edit time punches.');
});
