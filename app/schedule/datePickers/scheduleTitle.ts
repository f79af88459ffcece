import {
  type CompanyDateConventions,
  DateFormatPatterns,
  type DozaraDate,
} from 'app/foundation/dates';
import type { SchedulePeriod } from '../state/periods';

export function periodTitle(period: SchedulePeriod, company: CompanyDateConventions): string {
  return [period.startDate, period.endDate]
    .map((day) => day.formatAsShortMonthAndDayForCompany(company))
    .join(' - ');
}

/** The months and years that a week lies in: Mar'25, Mar - Apr'25 or Dec'25 - Jan'26. */
export function weekTitle(startOfWeek: DozaraDate, endOfWeek: DozaraDate): string {
  const end = endOfWeek.format("MMM''YY");
  if (startOfWeek.getYear() !== endOfWeek.getYear()) {
    return `${startOfWeek.format("MMM''YY")} - ${end}`;
  }
  if (startOfWeek.getMonth() === endOfWeek.getMonth()) return end;
  return `${startOfWeek.format('MMM')} - ${end}`;
}

export function monthTitle(day: DozaraDate): string {
  return day.format(DateFormatPatterns.monthAbbrevApostropheYear);
}
