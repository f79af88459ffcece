import { DozaraDate, getLocalDateOnly } from 'app/foundation/dates';
import type { SwappedEntry } from '../state';

type Timed = Pick<SwappedEntry, 'Date' | 'StartDateTimeLocal' | 'EndDateTimeLocal'>;

/** The moment of a time of day, such as "7:05", within an assignment that may go on after midnight. */
export function splitTimeOf({ Date: day, StartDateTimeLocal: start }: Timed, time: string): string {
  const [hours = '', minutes = ''] = time.split(':');
  const onFirstDay = new DozaraDate(getLocalDateOnly(day)).addHours(hours).addMinutes(minutes);
  const isNextDay = start !== undefined && onFirstDay.isBefore(new DozaraDate(start));
  return (isNextDay ? onFirstDay.addDays(1) : onFirstDay).formatAsYearMonthDay24hTime();
}

/** What speaks against cutting an assignment there. */
export function problemOfSplitTime(
  { StartDateTimeLocal: start, EndDateTimeLocal: end }: Timed,
  splitTime: string,
  isNextDayAllowed: boolean,
): string | undefined {
  const split = new DozaraDate(splitTime);
  const isWithin =
    start && end && split.isAfter(new DozaraDate(start)) && split.isBefore(new DozaraDate(end));
  if (!isWithin) return 'Split time must be between start time and end time';
  return isNextDayAllowed || split.isSameDayAs(new DozaraDate(start))
    ? undefined
    : 'Split cannot be on or after midnight';
}
