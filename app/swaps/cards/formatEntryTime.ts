import type { CompanyDateConventions } from 'app/foundation/dates';
import { scheduleFormatters } from 'app/kit';

const { formatScheduleEntryTime, timeFormatOf } = scheduleFormatters;

type TimedEntry = Parameters<typeof formatScheduleEntryTime>[0] & { TimeDisplayFormat?: string };

/** Such as "7a-7p": in the entry's own way, else in the company's. Empty where no time is shown. */
export function formatEntryTime(entry: TimedEntry, { TimeFormat }: CompanyDateConventions): string {
  return formatScheduleEntryTime(entry, '', timeFormatOf(entry, TimeFormat ?? undefined));
}
