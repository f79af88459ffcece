import { isNullOrUndefinedOrEmpty } from '../records';
import { DozaraDate } from './DozaraDate';
import { findInstant, fromInstant, instantOf } from './instants';
import { readDateText } from './readDateText';
import { isKnownZone } from './timeZones';
import { wallTimeOf } from './wallClock';

interface TimeProps {
  hrs: number;
  min: number;
  sec?: number;
  ms?: number;
}

/** `month` is 1 to 12. */
interface DateProps extends Partial<TimeProps> {
  year: number;
  month: number;
  day: number;
}

/** Reads the service's times of day, such as 07:05:30.250. */
export function parseTimeString(text: string): TimeProps | undefined {
  const parts = text.split(':');
  const [hrs, min] = parts.map(Number);
  if (hrs === undefined || min === undefined || Number.isNaN(hrs) || Number.isNaN(min)) {
    return undefined;
  }
  const time: TimeProps = { hrs, min };
  if (parts.length !== 3) return time;

  const [seconds = '', milliseconds = ''] = (parts[2] as string).split('.');
  const sec = Number(seconds);
  const ms = Number(milliseconds);
  if (!Number.isNaN(sec)) time.sec = sec;
  if (milliseconds.length === 3 && !Number.isNaN(ms)) time.ms = ms;
  return time;
}

/** Reads the wall clock of the service's local texts: a zone that follows doesn't count. */
export function parseDateTimeString(text: string): DateProps {
  const [date = '', time] = text.slice(0, 23).split('T');
  return {
    year: Number.parseInt(date.slice(0, 4), 10),
    month: Number.parseInt(date.slice(5, 7), 10),
    day: Number.parseInt(date.slice(8, 10), 10),
    ...(time === undefined ? undefined : parseTimeString(time)),
  };
}

/** Values beyond their range carry into the next unit. */
export function dateFromProps(props: DateProps): Date {
  const { year, month, day, hrs = 0, min = 0, sec = 0, ms = 0 } = props;
  return new Date(findInstant(wallTimeOf(year, month, day, hrs, min, sec, ms)));
}

/** What the phone's clock shows at that moment. */
export function propsFromDate(date: Date): Required<DateProps> {
  const clock = new Date(fromInstant(date.getTime()).wallTime);
  return {
    year: clock.getUTCFullYear(),
    month: clock.getUTCMonth() + 1,
    day: clock.getUTCDate(),
    hrs: clock.getUTCHours(),
    min: clock.getUTCMinutes(),
    sec: clock.getUTCSeconds(),
    ms: clock.getUTCMilliseconds(),
  };
}

const LACKS_ZONE = /T[\d:.]+$/;

/** The service may leave out the "Z" of its UTC fields. */
const toInstantText = (text: string) => (LACKS_ZONE.test(text) ? `${text}Z` : text);

/** With a zone, the value shows what the clocks there show at that instant, and so do all dates made from it. */
export function makeDateWithUTCString(text: string, zone?: string | null): DozaraDate {
  if (isNullOrUndefinedOrEmpty(zone)) return new DozaraDate(toInstantText(text));

  const time = timeOfUtc(text);
  if (Number.isNaN(time)) throw new Error(`Error converting time: ${text} for tz: ${zone}`);
  return new DozaraDate(fromInstant(time, isKnownZone(zone) ? zone : undefined));
}

/** In milliseconds; not a number when there is no date, or none that can be read. Lists sort by it: it asks no clock. */
export function timeOfUtc(text: string | null | undefined): number {
  if (!text) return Number.NaN;
  try {
    return instantOf(readDateText(toInstantText(text), 'UTC'));
  } catch {
    return Number.NaN;
  }
}
