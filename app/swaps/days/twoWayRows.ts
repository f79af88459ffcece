import { DozaraDate } from 'app/foundation/dates';
import type { ScheduleEntryConflictDto, TwoWaySwaps } from '../state';

/** `day` is "YYYY-MM-DD" in all of them. */
export type TwoWayRow =
  | { kind: 'day'; key: string; day: string; title: string }
  | { kind: 'free'; key: string; day: string }
  | { kind: 'entry'; key: string; day: string; entry: ScheduleEntryConflictDto };

/** A header for each day, and below it what can be had, or that there is nothing. */
export function listTwoWayRows(days: TwoWaySwaps['days']): {
  rows: TwoWayRow[];
  headerIndices: number[];
} {
  const rows: TwoWayRow[] = [];
  const headerIndices: number[] = [];
  for (const [day, entries] of days) {
    headerIndices.push(rows.length);
    rows.push({ kind: 'day', key: day, day, title: new DozaraDate(day).formatAsLongDate() });
    if (entries.length === 0) rows.push({ kind: 'free', key: `${day} free`, day });
    for (const entry of entries) rows.push({ kind: 'entry', key: entry.ScheduleKey, day, entry });
  }
  return { rows, headerIndices };
}

/** The row or, once a filter has taken it, its day. */
export function findRow(
  rows: readonly TwoWayRow[],
  { key, day }: Pick<TwoWayRow, 'key' | 'day'>,
): number {
  const index = rows.findIndex((row) => row.key === key);
  return index < 0 ? findDay(rows, day) : index;
}

/** The last of the days that have come above the one that was first; below 0 when none have. */
export const findDayBefore = (rows: readonly TwoWayRow[], firstDay: string): number =>
  findDay(rows, new DozaraDate(firstDay).subDays(1).formatAsYearMonthDay());

const findDay = (rows: readonly TwoWayRow[], day: string) =>
  rows.findIndex(({ kind, key }) => kind === 'day' && key === day);
