import type { TwoWaySwaps } from '../state';
import { listTwoWayRows, placeToBegin } from './twoWayRows';

const days = new Map(
  [
    ['2027-03-12', []],
    ['2027-03-13', [{ ScheduleKey: 'a' }, { ScheduleKey: 'b' }]],
    ['2027-03-14', [{ ScheduleKey: 'c' }]],
  ].map(([day, entries]) => [day, entries]) as never,
) as TwoWaySwaps['days'];

test.each([
  ['at the row that was on top', { firstDay: '2027-03-12', day: '2027-03-13', key: 'b' }, 'b'],
  [
    'at its day, once a filter has taken the row',
    { firstDay: '2027-03-12', day: '2027-03-14', key: 'gone' },
    '2027-03-14',
  ],
  [
    'at the last of the earlier days that have come',
    { firstDay: '2027-03-14', day: '2027-03-14', key: 'c' },
    '2027-03-13',
  ],
])('a list that is drawn anew begins %s', (_where, place, key) => {
  const { rows } = listTwoWayRows(days);
  expect(rows[placeToBegin(rows, place) ?? -1]?.key).toBe(key);
});
