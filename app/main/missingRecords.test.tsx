import { act, screen } from '@testing-library/react';
import { navigate, type RouteName } from 'app/session/navigation';
import { forgetPhone, openMainScreen } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(forgetPhone);

const entry = {
  ScheduleKey: 'mine',
  SwapMarketItemKey: 'posted',
  Date: '2027-03-12T00:00:00',
  Task: { TaskKey: 'night', Name: 'Night', Abbreviation: 'N' },
  StaffMember: { StaffMemberKey: 'ann', LastName: 'Li', Abbreviation: 'ALI' },
};
const toldBy = (notice: object) => ({
  notificationCenterItem: { NotificationCenterItemKey: 1, Title: 'News', ...notice },
});
const ASSIGNMENTS = "1 assignment can't be shown.";
const EMPTY = /^No Notifications|^No assignments in bundle|^You have no time punches/;
const ONE_DAY = 'An assignment may be missing here.';

test.each<[RouteName, params: object, call: string, answer: unknown, says: string]>([
  [
    'DailyAssignmentNotificationTracker',
    {},
    'tracker/FetchNotificationTrackerItems',
    [null, { NotificationTrackerItemKey: 1, StaffMember: null }],
    "2 notifications can't be shown.",
  ],
  ['SwapTwoWay', { scheduleEntry: entry }, 'swap/validate', { items: [null] }, ONE_DAY],
  [
    'SelectSwapTwoWay',
    { scheduleEntry: entry },
    'availableShifts/availableSwapAssignments',
    { items: [null] },
    ONE_DAY,
  ],
  [
    'HomeManageTimePunches',
    { scheduleEntry: entry },
    'managetimepunch/punches',
    { items: [null] },
    "1 time record can't be shown.",
  ],
  [
    'RequestBundleSummary',
    { requestBundleKey: 'b' },
    'request/requestBundleDetails',
    { status: 0, requests: [null] },
    "1 request can't be shown.",
  ],
  [
    'NotificationCenterScheduleChangesNotificationDetails',
    toldBy({}),
    'notification/scheduleChangesNotificationEntries',
    { items: [null, {}] },
    "2 assignments can't be shown.",
  ],
  [
    'NotificationCenterPreferences',
    {},
    'notification/userPreferences',
    [null, {}],
    "2 settings can't be shown.",
  ],
  [
    'NotificationCenterDailyAssignmentNotificationDetails',
    toldBy({}),
    'daily/fetchDailyNotificationAssignments',
    { Date: '2027-03-12T00:00:00', ConfirmationStatus: 0, Encounters: [null] },
    ASSIGNMENTS,
  ],
])('%s tells of what the service couldn’t make', async (route, params, call, answer, says) => {
  const { store } = await openMainScreen({ answers: { [`GET /${call}`]: () => json(answer) } });
  await act(() => store.dispatch(navigate(route, { params })));
  await screen.findByText(says, undefined, { timeout: 10_000 });
  expect(screen.queryByText(EMPTY)).toBeNull();
});
