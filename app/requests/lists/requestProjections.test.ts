import { RequestStatusType, RequestType } from 'app/foundation/sharedTypes';
import type { RequestListItem } from '../state';
import type { ChangeLogDto, RequestDto } from './answers';
import { projectRequestHistory, projectRequestWithChangeLogList } from './requestProjections';

const request = (requestKey: string, day: string, more: Partial<RequestDto> = {}): RequestDto => ({
  requestKey,
  submittedTimestampLocal: '2024-02-01T08:00:00',
  staffKey: 'ann',
  taskKey: 'vac',
  date: `2024-03-${day}T00:00:00`,
  requestType: RequestType.Add,
  requestStatus: RequestStatusType.PendingAdminApproval,
  ...more,
});
const bundled = (requestKey: string, day: string, requestBundleKey: string) =>
  request(requestKey, day, { requestBundleKey });
const early = { submittedTimestampLocal: '2024-01-01T08:00:00' };

/** Such as "a 03-05" for a bundle and "b 06" for a single request. */
function rowsOf(items: RequestDto[]) {
  const day = (date: string) => date.slice(8, 10);
  return projectRequestWithChangeLogList({
    items,
    staff: { ann: { staffKey: 'ann', firstName: 'Ann', lastName: 'Lee', abbreviation: 'AL' } },
    tasks: { vac: { taskKey: 'vac', name: 'Vacation', abbreviation: 'VAC' } },
  }).Data.map((row) =>
    'DateRangeStart' in row
      ? `${row.RequestKey} ${day(row.DateRangeStart)}-${day(row.DateRangeEnd)}`
      : `${row.RequestKey} ${day(row.Date)}`,
  );
}

test.each([
  [
    'a bundle is one row, where its first day stands',
    [bundled('c', '09', 'x'), request('d', '06'), bundled('a', '03', 'x'), bundled('b', '05', 'x')],
    ['a 03-09', 'd 06'],
  ],
  [
    'two bundles with days between each other keep their own',
    [
      bundled('a', '03', 'x'),
      bundled('b', '04', 'y'),
      bundled('c', '05', 'x'),
      bundled('d', '06', 'y'),
    ],
    ['a 03-05', 'b 04-06'],
  ],
  ['a bundle of one is a request', [bundled('a', '03', 'x')], ['a 03']],
  [
    'of one day, who asked first comes first',
    [request('b', '03'), request('a', '03', early)],
    ['a 03', 'b 03'],
  ],
  [
    'a request without its task, person or day leaves the others in place',
    [
      { ...request('d', '05'), date: null as never },
      request('a', '03', { taskKey: 'gone' }),
      request('b', '04', { staffKey: 'gone' }),
      request('c', '05'),
    ],
    ['c 05'],
  ],
])('%s', (_name, items, rows) => {
  expect(rowsOf(items)).toEqual(rows);
});

test('an incomplete row leaves the others in place, and is counted', () => {
  const row = { RequestKey: 'a', Date: '2024-03-03', Task: {}, StaffMember: {} } as RequestListItem;
  expect(projectRequestHistory([{ ...row, Task: null as never }, row])).toEqual({
    Data: [row],
    missing: 1,
  });
  const changeLogs = [{ changeLogTicketKey: 'undated', staffKey: 'ann' } as ChangeLogDto];
  const staff = { ann: { staffKey: 'ann', firstName: 'Ann', lastName: 'Lee', abbreviation: 'AL' } };
  expect(projectRequestWithChangeLogList({ items: [null], changeLogs, staff })).toEqual({
    Data: [],
    ChangeLogData: [],
    missing: 2,
  });
});

test.each([
  ['with the latest day first', ['2027-01-02', '2026-12-31', '2026-12-30']],
  ['as they were decided', ['2026-12-31', '2026-12-30', '2027-01-02']],
  ['with a day in between last', ['2026-12-30', '2027-01-02', '2026-12-31']],
])(
  'a bundle of the history goes from its first to its last day, though they come %s',
  (_, days) => {
    const requests = days.map((day) => ({
      ...{ RequestKey: day, RequestBundleKey: 'x', Date: `${day}T00:00:00` },
      ...{ Task: {}, StaffMember: {} },
    }));
    expect(projectRequestHistory(requests as RequestListItem[]).Data).toMatchObject([
      { DateRangeStart: '2026-12-30T00:00:00', DateRangeEnd: '2027-01-02T00:00:00' },
    ]);
  },
);
