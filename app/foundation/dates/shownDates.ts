import { Log } from '../log';
import { DozaraDate } from './DozaraDate';
import type { CompanyDateConventions } from './patterns';
import { makeDateWithUTCString } from './timeTexts';
import { useToday } from './today';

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

type Company = CompanyDateConventions & { IanaTimeZone?: string | null };

/**
 * Of today the time, by the company's clocks. Whoever shows it is drawn again when another day begins:
 * "11:50 pm" would be taken for tonight's.
 */
export function useDateForCompany(utcText: Text, company: Company): string {
  const today = useToday(company.IanaTimeZone ?? undefined);
  return writeDate(
    utcText,
    (date) =>
      date.isSameDayAs(today)
        ? date.formatAsTimeForCompany(company)
        : date.formatAsDateForCompany(company),
    (text) => makeDateWithUTCString(text, company.IanaTimeZone),
  );
}
