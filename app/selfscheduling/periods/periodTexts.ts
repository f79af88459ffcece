import {
  type CompanyDateConventions,
  DozaraDate,
  numericMonthAndDayForCompany,
} from 'app/foundation/dates';
import type { SelfSchedulingPeriod } from '../state';

/** "Mar 1 - Mar 31, 2026", or "1 Mar - 31 Mar 2026". */
export function formatPeriodDays(
  { startDate, endDate }: Pick<SelfSchedulingPeriod, 'startDate' | 'endDate'>,
  company: CompanyDateConventions,
): string {
  const start = new DozaraDate(startDate).formatAsShortMonthAndDayForCompany(company);
  return `${start} - ${new DozaraDate(endDate).formatAsShortDateForCompany(company)}`;
}

/** When a period opens or closes: "2/20" and "5:00p", or "20/2" and "17:00". */
export function formatPeriodMoment(dateTime: string, company: CompanyDateConventions) {
  const moment = new DozaraDate(dateTime);
  return {
    day: moment.format(numericMonthAndDayForCompany(company)),
    time: moment.formatAsLowerAbbreviatedMeridiemForCompany(company, true),
  };
}
