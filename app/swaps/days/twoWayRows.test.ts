import type { TwoWaySwaps } from '../state';
import { findDayBefore, findRow, listTwoWayRows } from './twoWayRows';

const days = new Map(
  [
    ['2027-03-12', []],
    ['2027-03-13', [{ ScheduleKey: 'a' }, { ScheduleKey: 'b' }]],
    ['2027-03-14', [{ ScheduleKey: 'c' }]],
  ].map(([day, entries]) => [day, entries]) as never,
) as TwoWaySwaps['days'];

const { rows } = listTwoWayRows(days);

test.each([
  ['the row that was on top', { day: '2027-03-13', key: 'b' }, 'b'],
  ['its day, once a filter has taken the row', { day: '2027-03-14', key: 'gone' }, '2027-03-14'],
])('a list that is drawn anew finds %s', (_what, top, key) => {
  expect(rows[findRow(rows, top)]?.key).toBe(key);
});

test.each([
  ['the last of the earlier days that have come', '2027-03-14', '2027-03-13'],
  ['none where none have', '2027-03-12', undefined],
])('above the day that was first, a list finds %s', (_what, firstDay, key) => {
  expect(rows[findDayBefore(rows, firstDay)]?.key).toBe(key);
});
