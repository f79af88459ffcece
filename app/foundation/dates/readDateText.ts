import { fromInstant, HOUR_MS, MINUTE_MS, type WallClock, wallTimeOf } from './wallClock';

const ISO_TEXT =
  /^(\d{4})-(\d\d)-(\d\d)(?:[T ](\d\d):(\d\d)(?::(\d\d)(?:\.(\d+))?)?(?:(Z)|([+-])(\d\d):?(\d\d))?)?$/;

/** The text form of a platform date, such as "Mon Mar 09 2026 07:00:00 GMT-0400 (…)". */
const PLATFORM_TEXT = /^[A-Z][a-z]{2},? .* GMT/;

/**
 * "YYYY-MM-DD" is that day's local midnight and a text without zone is local wall-clock time: neither
 * may go through UTC, which would move it to another day west or east of Greenwich.
 */
export function readDateText(text: string): WallClock {
  const match = ISO_TEXT.exec(text);
  if (!match) {
    const time = PLATFORM_TEXT.test(text) ? Date.parse(text) : Number.NaN;
    if (Number.isNaN(time)) throw unreadable(text);
    return fromInstant(time);
  }

  const [, year, month, day, hours = 0, minutes = 0, seconds = 0, fraction = ''] = match;
  const wallTime = wallTimeOf(
    Number(year),
    Number(month),
    Number(day),
    Number(hours),
    Number(minutes),
    Number(seconds),
    Number(fraction.slice(0, 3).padEnd(3, '0')),
  );
  const isInRange =
    Number(hours) < 24 &&
    Number(minutes) < 60 &&
    Number(seconds) < 60 &&
    new Date(wallTime).getUTCMonth() + 1 === Number(month) &&
    new Date(wallTime).getUTCDate() === Number(day);
  if (!isInRange) throw unreadable(text);

  const [, , , , , , , , isUtc, sign, zoneHours, zoneMinutes] = match;
  if (isUtc) return fromInstant(wallTime);
  if (!sign) return { wallTime };
  const zoneOffset = Number(zoneHours) * HOUR_MS + Number(zoneMinutes) * MINUTE_MS;
  return fromInstant(sign === '+' ? wallTime - zoneOffset : wallTime + zoneOffset);
}

/** Shows only the text's shape: what is no date may be anything, a name included. */
function unreadable(text: string): RangeError {
  const shape = text
    .slice(0, 40)
    .replace(/\d/g, '0')
    .replace(/[^0\s:.,/+-]/g, 'x');
  return new RangeError(`Not a date: "${shape}"`);
}
