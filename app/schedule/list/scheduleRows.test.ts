import { DozaraDate } from 'app/foundation/dates';
import { Log } from 'app/foundation/log';
import { EntryType } from 'app/foundation/sharedTypes';
import { buildScheduleRows, type ScheduleRows, type ScheduleRowsInput } from './scheduleRows';
import { makeShift } from './testShifts';

// The clocks of London go forward on the 30th.
const friday = makeShift('2025-03-28');
const night = makeShift('2025-03-29', { ScheduleKey: 'night' });
const monday = makeShift('2025-03-31');

function build(changes: Partial<ScheduleRowsInput> = {}, previous?: ScheduleRows) {
  const input = {
    entries: [friday, night, monday],
    startDay: new DozaraDate('2025-03-29'),
    endDay: new DozaraDate('2025-03-31').endOf('day'),
    isLoaded: () => true,
    isIncomplete: () => false,
    isSearching: false,
    isRealTime: false,
    ...changes,
  };
  return buildScheduleRows(input, previous);
}

const inWords = ({ rows }: ScheduleRows) =>
  rows.map((row) => (row.kind === 'entry' ? row.entry.ScheduleKey : row.key));

test.each<[string, Partial<ScheduleRowsInput>, string[]]>([
  [
    'every day of its range, and free days as such',
    {},
    ['2025-03-29', 'night', '2025-03-30', '2025-03-30 free', '2025-03-31', '2025-03-31'],
  ],
  [
    'no day that was never loaded, since it would look free',
    { isLoaded: (day) => day !== '2025-03-30' },
    ['2025-03-29', 'night', '2025-03-31', '2025-03-31'],
  ],
  [
    'a day of which not all could be read as incomplete, not as free',
    { isIncomplete: (day) => day !== '2025-03-31' },
    [
      '2025-03-29',
      'night',
      '2025-03-29 incomplete',
      '2025-03-30',
      '2025-03-30 incomplete',
      '2025-03-31',
      '2025-03-31',
    ],
  ],
  [
    'only days with matches during a search',
    { entries: [monday], isSearching: true },
    ['2025-03-31', '2025-03-31'],
  ],
  ['nothing when a search finds nothing', { entries: [], isSearching: true }, []],
  [
    'those on the night shift first in real time, without headers',
    {
      startDay: new DozaraDate('2025-03-30'),
      endDay: new DozaraDate('2025-03-30'),
      isRealTime: true,
    },
    ['night'],
  ],
  [
    'today alone as free in real time',
    { entries: [], startDay: new DozaraDate('2025-03-31'), isRealTime: true },
    ['2025-03-31 free'],
  ],
  ['nothing for a range that ends before it begins', { endDay: new DozaraDate('2025-03-01') }, []],
])('a schedule shows %s', (_what, input, expected) => {
  expect(inWords(build(input))).toEqual(expected);
});

test('rows that share every key are told apart', () => {
  const entries = Array(3).fill({ ...monday, ScheduleKey: undefined, ParentTaskKey: 'parent' });
  const keys = build({ entries }).rows.map(({ key }) => key);
  expect(new Set(keys).size).toBe(keys.length);
});

test('days that did not change keep their rows when more is loaded', () => {
  const before = build();
  const struck = { ...night, IsStruck: true };
  const after = build(
    { entries: [struck, monday, makeShift('2025-04-01')], endDay: new DozaraDate('2025-04-01') },
    before,
  );
  const isKept = before.rows.map((row, index) => row === after.rows[index]);
  expect(isKept).toEqual([true, false, true, true, true, true]);
  expect(after.rows).toHaveLength(before.rows.length + 2);
});

test('an entry without a date is left out, and the log names nothing but its type', () => {
  const warn = jest.spyOn(Log, 'warn').mockImplementation(() => {});
  const damaged = { ...monday, Date: undefined as never, ScheduleEntryType: EntryType.Request };
  expect(inWords(build({ entries: [damaged, night] }))).toContain('night');
  expect(warn.mock.calls).toEqual([['Schedule entry without a date, of type Request']]);
});
