import { DateFormatType } from 'app/foundation/sharedTypes';
import type { ScheduleChangeEntry, ScheduleChangesNotificationEntries } from './api';
import { describeChanges, describeFurtherDays, getGroupedData } from './changedDays';

const company = { DateFormatType: DateFormatType.UnitedStates };

const changes = (count?: number, further = 0): ScheduleChangesNotificationEntries => ({
  snapshot: {
    scheduleEntryCount: count,
    firstEntryDate: '2026-03-10',
    lastEntryDate: '2026-04-02',
    numberAdditionalDaysAfterMaxToShow: further,
  },
});
const SEE_BELOW = 'See below for a list of updated days in your schedule.';

test.each([
  [1, 'Schedule Change: 1 Day', 'your schedule. See'],
  [2, 'Schedule Change: 2 Days', 'your schedule along with 1 other day. See'],
  [3, 'Schedule Change: 3 Days', 'your schedule along with 2 other days. See'],
])('%i changed days are counted', (count, title, words) => {
  const described = describeChanges(changes(count), company);
  expect(described.title).toBe(title);
  expect(described.summary).toMatch(/^Tuesday, Mar 10, 2026 was updated on /);
  expect(described.summary).toContain(words);
  expect(described.summary.endsWith(SEE_BELOW)).toBe(true);
});

test.each([
  ['a snapshot without days', changes(0), 14],
  ['no snapshot', { calendarMonthsToKeep: 6 }, 6],
])('of %s it says how long changes are kept', (_, given, months) => {
  expect(describeChanges(given, company)).toEqual({
    title: 'Schedule Change',
    summary: `Unable to view Schedule Changes older than ${months} months.`,
  });
});

test.each([
  [0, undefined],
  [-1, undefined],
  [1, '+1 updated day through Apr 2, 2026.'],
  [5, '+5 updated days through Apr 2, 2026.'],
])('%i days that are not listed', (further, text) => {
  expect(describeFurtherDays(changes(9, further), company)).toBe(text);
});

test('a day stands where it first comes, also one whose date nobody can read', () => {
  const entries = ['2026-03-12', '2026-03-10', 'soon', '2026-03-12'].map(
    (date, index) => ({ key: String(index), date }) as ScheduleChangeEntry,
  );
  const days = getGroupedData(entries, company);
  expect(days.map(({ title, data }) => [title, ...data.map(({ key }) => key)])).toEqual([
    ['March 12, 2026', '0', '3'],
    ['March 10, 2026', '1'],
    ['', '2'],
  ]);
});
