import { type CompanyDateConventions, writeDate } from 'app/foundation/dates';
import type { Task } from 'app/schedule/state';

/** By its room or task, and its day: nothing of a patient. */
export const nameCase = (
  place: Partial<Task> | null | undefined,
  date: string,
  company: CompanyDateConventions,
): string =>
  [
    place?.Name || place?.Abbreviation,
    writeDate(date, (day) => day.formatAsLongMonthDayAndYearForCompany(company)),
  ]
    .filter(Boolean)
    .join(' on ');
