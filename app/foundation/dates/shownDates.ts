import { Log } from 'app/foundation/log';
import { DozaraDate } from './DozaraDate';
import type { CompanyDateConventions } from './patterns';
import { makeDateWithUTCString } from './timeTexts';
import { getToday } from './today';

type Text = string | null | undefined;

/** Nothing for a date that is missing or can't be read: one of them must not take a whole page down. */
export function writeDate(
  text: Text,
  write: (date: DozaraDate) => string,
  read = (known: string) => new DozaraDate(known),
): string {
  if (!text) return '';
  try {
    return write(read(text));
  } catch (error) {
    Log.warn(error, { logTag: 'Dates' });
    return '';
  }
}

/** Of today the time, by the company's clocks. */
export const formatDateForCompany = (
  utcText: Text,
  company: CompanyDateConventions & { IanaTimeZone?: string | null },
): string =>
  writeDate(
    utcText,
    (date) =>
      date.isSameDayAs(getToday(company.IanaTimeZone ?? undefined))
        ? date.formatAsTimeForCompany(company)
        : date.formatAsDateForCompany(company),
    (text) => makeDateWithUTCString(text, company.IanaTimeZone),
  );
