import type { CompanyDateConventions, DozaraDate } from 'app/foundation/dates';

/** What is told of a claim names its day. */
export const nameDay = (day: DozaraDate, company: CompanyDateConventions): string =>
  day.formatAsLongMonthDayAndYearForCompany(company);
