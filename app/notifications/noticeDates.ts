import { type CompanyDateConventions, writeDate } from 'app/foundation/dates';
import type { NotificationCenterItem } from './types';

/** When a notice came, on the company's clocks. */
export const formatReceivedTime = (
  { DateCreatedLocal }: NotificationCenterItem,
  company: CompanyDateConventions,
  hasShortTime = false,
): string =>
  writeDate(DateCreatedLocal, (date) =>
    hasShortTime
      ? date.formatAsShortMonthDateYearShortTimeForCompany(company)
      : date.formatAsShortMonthDateYearTimeForCompany(company),
  );
