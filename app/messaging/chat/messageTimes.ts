import {
  type CompanyDateConventions,
  makeDateWithUTCString,
  writeDate,
} from 'app/foundation/dates';

type Company = CompanyDateConventions & { IanaTimeZone?: string | null };

/** By the company's clocks. Nothing for a time that can't be read. */
export const describeSending = (utc: string, company: Company): string =>
  writeDate(
    utc,
    (date) => `${date.formatAsDateForCompany(company)} ${date.formatAsTimeForCompany(company)}`,
    (text) => makeDateWithUTCString(text, company.IanaTimeZone),
  );

/** The hour alone would say that a message was read at once, though it lay there for days. */
export function describeReading(readAtUtc: string, sentAtUtc: string, company: Company): string {
  const read = (text: string) => makeDateWithUTCString(text, company.IanaTimeZone);
  return writeDate(
    readAtUtc,
    (date) =>
      writeDate(sentAtUtc, (sent) => sent.formatAsYearMonthDay(), read) ===
      date.formatAsYearMonthDay()
        ? date.formatAsTimeForCompany(company)
        : describeSending(readAtUtc, company),
    read,
  );
}
