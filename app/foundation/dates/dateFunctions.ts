import { isNullOrUndefinedOrEmpty } from '../records';
import { type DateInput, DozaraDate } from './DozaraDate';
import type { CompanyDateConventions } from './patterns';
import { dateFromProps, parseDateTimeString, parseTimeString, propsFromDate } from './timeTexts';
import { getNow, getToday } from './today';
import { wallTimeOf } from './wallClock';

/** A missing date gives no text, here and below: today's would be a lie. */
export function formatDate(date: DateInput, pattern: string): string {
  return write(date, (value) => value.format(pattern));
}

export const formatDateOnly = formatDate;

export const formatTime = formatDate;

export function formatCompanyDate(date: DateInput, company: CompanyDateConventions): string {
  return write(date, (value) => value.formatAsDateForCompany(company));
}

export function formatCompanyTime(date: DateInput, company: CompanyDateConventions): string {
  return write(date, (value) => value.formatAsTimeForCompany(company));
}

export function formatCompanyShortDate(date: DateInput, company: CompanyDateConventions): string {
  return write(date, (value) => value.formatAsShortDateForCompany(company));
}

function write(date: DateInput, toText: (value: DozaraDate) => string): string {
  return isNullOrUndefinedOrEmpty(date) ? '' : toText(new DozaraDate(date));
}

/** Whether a record's date can be shown: for those who read it before any row can say that it's damaged. */
export function isDateText(text: string | null | undefined): text is string {
  try {
    return typeof text === 'string' && new DozaraDate(text) !== undefined;
  } catch {
    return false;
  }
}

/** The day of a local date-time text, as "YYYY-MM-DD". */
export function getLocalDateOnly(text: string): string {
  return text.slice(0, 'YYYY-MM-DD'.length);
}

/**
 * A platform date that shows the text's wall clock, whatever zone follows. `defaultHour` counts when
 * the text has no time of day, and today is taken when there is no text.
 */
export function getLocalTime(text: string | null | undefined, defaultHour: number): Date {
  const props = isNullOrUndefinedOrEmpty(text)
    ? { ...propsFromDate(getToday().toDate()), hrs: undefined }
    : parseDateTimeString(text);
  const date = dateFromProps(
    props.hrs === undefined ? { ...props, hrs: defaultHour, min: 0, sec: 0, ms: 0 } : props,
  );
  if (Number.isNaN(date.getTime())) throw new RangeError('Not a local date-time');
  return date;
}

export function buildFormattedTimespanAsParts(
  start: string | null | undefined,
  end: string | null | undefined,
  timeFormat: string,
): { start: string; end: string } {
  return { start: formatTime(start, timeFormat), end: formatTime(end, timeFormat) };
}

export function sortDateStringsAscending(a: string, b: string): number {
  return new DozaraDate(a).wallTime - new DozaraDate(b).wallTime;
}

/** Today at that time, or now when the text is no time. */
export function makeDateWithTimeString(text: string): DozaraDate {
  const time = parseTimeString(text);
  if (!time) return getNow();
  const { hrs, min, sec, ms } = time;
  const day = getToday();
  return new DozaraDate({
    wallTime: wallTimeOf(day.getYear(), day.getMonth(), day.getDay(), hrs, min, sec, ms),
  });
}

/** All days from the first to the last, as "YYYY-MM-DD". */
export function listDays(firstDay: DozaraDate, lastDay: DozaraDate): string[] {
  const days: string[] = [];
  for (let day = firstDay; day.isSameDayOrBefore(lastDay); day = day.addDays(1)) {
    days.push(day.formatAsYearMonthDay());
  }
  return days;
}

/**
 * What is held of days that are loaded a few at a time, by "YYYY-MM-DD". A day without entries is free; one that is missing
 * was never loaded.
 */
export type LoadedDays<Entry> = ReadonlyMap<string, readonly Entry[]>;

/** An answer takes the place of all that is held for the days that were asked for. */
export function withAnsweredDays<Entry>(
  held: LoadedDays<Entry>,
  asked: readonly string[],
  answered: ReadonlyMap<string, readonly Entry[]>,
): LoadedDays<Entry> {
  return new Map([...held, ...asked.map((day) => [day, answered.get(day) ?? FREE] as const)]);
}

const FREE: readonly never[] = [];

export function groupByDay<Entry extends { Date: string }>(
  entries: readonly Entry[],
): ReadonlyMap<string, readonly Entry[]> {
  const days = new Map<string, Entry[]>();
  for (const entry of entries) {
    const day = getLocalDateOnly(entry.Date);
    const others = days.get(day);
    if (others) others.push(entry);
    else days.set(day, [entry]);
  }
  return days;
}

/** The day as the daily schedule's endpoints take it. */
export function formatDateForSerialization(date: Date): string {
  return new DozaraDate(date).formatAsYearMonthDay();
}

export function formatDateOnlyForTestId(date: DateInput): string {
  return write(date, (value) => value.formatDateOnlyForTestId());
}
