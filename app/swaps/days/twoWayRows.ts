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

/** Where a list was when it was last drawn. */
export interface Place {
  /** Of all days that it had. */
  firstDay: string;
  /** At the top of the screen, and so the row. */
  day: string;
  key?: string;
}

/**
 * The row that a list begins with when it's drawn anew: the one that was on top or, once earlier days have
 * come, the last of these.
 */
export function placeToBegin(rows: readonly TwoWayRow[], place: Place): number | undefined {
  const [first] = rows;
  const hasEarlierDays = first !== undefined && first.day < place.firstDay;
  const day = hasEarlierDays
    ? new DozaraDate(place.firstDay).subDays(1).formatAsYearMonthDay()
    : place.day;
  const indexOf = (key: string | undefined) => rows.findIndex((row) => row.key === key);
  const sameRow = hasEarlierDays ? -1 : indexOf(place.key);
  // A day's header has the day for a key.
  const index = sameRow < 0 ? indexOf(day) : sameRow;
  return index < 0 ? undefined : index;
}
