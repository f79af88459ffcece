import type { ChangeLogRequest } from '../state';
import { type ListedRequest, sortCombinedRequestsAndChangeLogs } from './listedRequest';

const request = (RequestKey: string, day: string, sent: string) =>
  ({
    RequestKey,
    Date: `2026-03-${day}T00:00:00`,
    SubmittedTimestampLocal: `2026-02-${sent}T09:00:00`,
  }) as ListedRequest;
const bundle = (RequestKey: string, day: string) =>
  ({ RequestKey, DateRangeStart: `2026-03-${day}`, DateRangeEnd: '2026-03-31' }) as ListedRequest;
const ticket = (ChangeLogTicketKey: string, day: string, sent: string) =>
  ({
    ChangeLogTicketKey,
    ScheduleDate: `2026-03-${day}T00:00:00`,
    SubmittedTimestampLocal: `2026-02-${sent}T09:00:00`,
  }) as ChangeLogRequest;

test.each([
  [
    'days come before the time of sending',
    [ticket('ticket', '04', '01'), bundle('bundle', '03'), request('request', '06', '01')],
    'bundle ticket request',
  ],
  [
    'of one day, what was sent first comes first',
    [ticket('later', '04', '09'), request('earlier', '04', '08')],
    'earlier later',
  ],
  [
    'a bundle was sent at no one time and keeps its place',
    [ticket('ticket', '04', '09'), bundle('bundle', '04')],
    'ticket bundle',
  ],
])('%s', (_, items, order) => {
  const keys = items
    .sort(sortCombinedRequestsAndChangeLogs)
    .map((item) => ('ChangeLogTicketKey' in item ? item.ChangeLogTicketKey : item.RequestKey));
  expect(keys.join(' ')).toBe(order);
});
