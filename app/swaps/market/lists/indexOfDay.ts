import { getLocalDateOnly } from 'app/foundation/dates';

/**
 * The first row of a day ("YYYY-MM-DD"), in whatever order the service lists them. For a day without any it is
 * the next one's: on top of the list, today's shifts would stand for those of the chosen day.
 */
export function indexOfDay(rows: readonly { Date: string }[], day: string): number {
  const days = rows.map(({ Date: date }) => getLocalDateOnly(date));
  const index = days.indexOf(day);
  if (index >= 0) return index;
  const next = days.findIndex((one) => one > day);
  return next < 0 ? Math.max(0, rows.length - 1) : next;
}
