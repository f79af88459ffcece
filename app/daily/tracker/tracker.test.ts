import {
  NotificationCenterItemConfirmationStatusAllType,
  NotificationCenterItemConfirmationStatusType as Status,
} from 'app/foundation/sharedTypes';
import { TrackerColumn } from './sorting';
import {
  getVisibleNotificationTrackerItems,
  initialView,
  type TrackerEvent,
  trackerReducer,
} from './trackerView';
import type { NotificationTrackerItem } from './types';

const { Unconfirmed, Confirmed, Outdated, Declined } = Status;
const { MessageSent, Staff } = TrackerColumn;

const item = (
  key: string,
  dateSent: string,
  confirmationStatus: Status,
  staffMember: Partial<NotificationTrackerItem['staffMember']>,
): NotificationTrackerItem => ({
  ...{ notificationTrackerItemKey: key, dateSent, confirmationStatus },
  staffMember: { FirstName: 'Ada', LastName: 'Abbott', ...staffMember },
});

const items = [
  item('a', '2026-06-09T17:00:00', Unconfirmed, { Abbreviation: 'Zed', Order: 3 }),
  item('b', '2026-06-09T18:00:00', Confirmed, { Abbreviation: '', Order: 2 }),
  item('c', '2026-06-09T18:00:00', Unconfirmed, { Abbreviation: 'bea', Order: 1 }),
  item('d', '2026-06-09T18:00:00', Declined, { Abbreviation: 'Cid' }),
];

const sort = (column: typeof MessageSent | typeof Staff): TrackerEvent => ({
  type: 'sorted',
  column,
});
const filter = (filterType: Status): TrackerEvent => ({ type: 'filtered', filterType, items });
const tickAll: TrackerEvent = { type: 'tickedAll', items };
const answer = (answered: NotificationTrackerItem[]): TrackerEvent => ({
  ...{ type: 'answered', answeredAt: 1, items: answered },
});

test.each<{ name: string; events: TrackerEvent[]; rows?: string; ticked?: string }>([
  {
    name: 'at first the latest is on top, and equals in the order of staff',
    events: [],
    rows: 'cbda',
  },
  { name: 'the earliest first', events: [sort(MessageSent)], rows: 'acbd' },
  { name: 'and back', events: [sort(MessageSent), sort(MessageSent)], rows: 'cbda' },
  { name: 'by name', events: [sort(Staff)], rows: 'bcda' },
  { name: 'by name, backwards', events: Array(2).fill(sort(Staff)), rows: 'adcb' },
  { name: 'in the order of staff', events: Array(3).fill(sort(Staff)), rows: 'cbad' },
  { name: 'another column begins anew', events: [sort(Staff), sort(MessageSent)], rows: 'cbda' },
  { name: 'nothing passes the filter', events: [filter(Outdated)], rows: '' },
  { name: 'only open ones are ticked', events: [tickAll], ticked: 'ca' },
  { name: 'none of them with another filter', events: [filter(Declined), tickAll], ticked: '' },
  { name: 'a filter clears the ticks', events: [tickAll, filter(Unconfirmed)], ticked: '' },
  { name: 'so does the second press', events: [tickAll, tickAll], ticked: '' },
  { name: 'single ones', events: [tickAll, { type: 'ticked', key: 'c' }], ticked: 'a' },
  {
    name: 'what was sent is done',
    events: [tickAll, { type: 'settled', keys: ['c'] }],
    ticked: 'a',
  },
  {
    name: 'a new answer keeps the filter, and is filtered anew',
    events: [filter(Declined), answer(items.slice(0, 3))],
    ...{ rows: '', ticked: '' },
  },
  {
    name: 'a new answer keeps the ticks of those who are still open',
    events: [
      tickAll,
      answer(items.map((one, index) => (index ? one : { ...one, confirmationStatus: Confirmed }))),
    ],
    ticked: 'c',
  },
  {
    name: 'whoever comes back sees everything in the usual order',
    events: [sort(Staff), filter(Declined), { type: 'opened' }],
    rows: 'cbda',
  },
])('$name', ({ events, rows, ticked }) => {
  const view = events.reduce(trackerReducer, initialView);
  const shown = getVisibleNotificationTrackerItems(view, items);
  if (rows !== undefined) {
    expect(shown.map((one) => one.notificationTrackerItemKey).join('')).toBe(rows);
  }
  if (ticked !== undefined) expect(view.selectedKeys.join('')).toBe(ticked);
});

test('a row whose status changes stays in the filtered list', () => {
  const view = trackerReducer(initialView, filter(Unconfirmed));
  const changed = items.map((one) => ({ ...one, confirmationStatus: Confirmed }));
  expect(getVisibleNotificationTrackerItems(view, changed)).toHaveLength(2);
  const { All } = NotificationCenterItemConfirmationStatusAllType;
  const all = trackerReducer(view, { type: 'filtered', filterType: All, items: changed });
  expect(getVisibleNotificationTrackerItems(all, changed)).toHaveLength(4);
});
