import { fromInstant } from './instants';
import { DAY_MS, type WallClock } from './wallClock';

const DATE_AND_TIME =
  /^(\d{4}-\d\d-\d\d)[T ](\d\d:\d\d)(?::(\d\d)(?:\.(\d{1,3})\d*)?)?(?:(Z)|([+-]\d\d):?(\d\d))?$/;

/** The text form of a platform date, such as "Mon Mar 09 2026 07:00:00 GMT-0400 (…)". */
const PLATFORM_TEXT = /^[A-Z][a-z]{2},? .* GMT/;

/**
 * "YYYY-MM-DD" is that day's local midnight and a text without zone is local wall-clock time: neither
 * may become an instant, which would move it to another day west or east of Greenwich. Any other is shown by the
 * clocks of `zone`, or by the phone's.
 */
export function readDateText(text: string, zone?: string): WallClock {
  // A schedule holds tens of thousands of local texts, so they come first and cost no expression.
  const wallTime = readWallTime(text);
  if (wallTime !== undefined) return { wallTime };

  const clock = PLATFORM_TEXT.test(text)
    ? fromInstant(Date.parse(text), zone)
    : readDateAndTime(text, zone);
  if (!clock || Number.isNaN(clock.wallTime)) throw unreadable(text);
  return clock;
}

/**
 * The platform reads fast but guesses: February 30 becomes a day in March. What it made of the text
 * must therefore be written the same again.
 */
function readWallTime(text: string): number | undefined {
  const wallTime = Date.parse(text.length === 10 ? text : `${text}Z`);
  const isRead =
    text.length >= 10 &&
    !Number.isNaN(wallTime) &&
    new Date(wallTime).toISOString().startsWith(text);
  return isRead ? wallTime : undefined;
}

/** A day may end at 24:00, which is when the next one begins. */
function endOfDayToNextDay(text: string): string {
  const midnight = text.slice(11, 16) === '24:00' ? readWallTime(text.slice(0, 10)) : undefined;
  if (midnight === undefined) return text;
  return `${new Date(midnight + DAY_MS).toISOString().slice(0, 10)}T00:00${text.slice(16)}`;
}

function readDateAndTime(dateText: string, zone?: string): WallClock | undefined {
  const match = DATE_AND_TIME.exec(endOfDayToNextDay(dateText));
  if (!match) return undefined;

  const [, date, time, seconds = '00', fraction = '', utc, zoneHours, zoneMinutes] = match;
  const text = `${date}T${time}:${seconds}.${fraction.padEnd(3, '0')}`;
  const wallTime = readWallTime(text);
  if (wallTime === undefined) return undefined;
  if (!utc && !zoneHours) return { wallTime };
  return fromInstant(utc ? wallTime : Date.parse(`${text}${zoneHours}:${zoneMinutes}`), zone);
}

/** Shows only the text's shape: what is no date may be anything, a name included. */
function unreadable(text: string): RangeError {
  const shape = text
    .slice(0, 40)
    .replace(/\d/g, '0')
    .replace(/[^0\s:.,/+-]/g, 'x');
  return new RangeError(`Not a date: "${shape}"`);
}
