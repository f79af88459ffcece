import { getLocalDateOnly } from 'app/foundation/dates';

/**
 * Where a list that is in the order of its days begins for one of them ("YYYY-MM-DD"). A day without any
 * row is passed over: on top of the list, today's shifts would stand for those of the chosen day.
 */
export function indexOfDay(rows: readonly { Date: string }[], day: string): number {
  const index = rows.findIndex(({ Date: date }) => getLocalDateOnly(date) >= day);
  return index < 0 ? Math.max(0, rows.length - 1) : index;
}
