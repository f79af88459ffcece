export const MINUTE_MS = 60_000;
export const HOUR_MS = 60 * MINUTE_MS;
export const DAY_MS = 24 * HOUR_MS;

/**
 * What a clock on the wall shows, as the milliseconds that the same reading would have in UTC: every
 * day has 24 hours and no time is missing or doubled, so days can be counted by plain arithmetic.
 */
export interface WallClock {
  wallTime: number;
  /**
   * How far that clock is ahead of UTC. Known when the value began as an instant; a text without zone
   * has none, and means whatever instant the clock shows that time.
   */
  offset?: number;
  /** The IANA zone in which the clock hangs, when it isn't the phone's own. */
  zone?: string;
}

export function wallTimeOf(
  year: number,
  month: number,
  day: number,
  hours = 0,
  minutes = 0,
  seconds = 0,
  milliseconds = 0,
): number {
  const wallTime = Date.UTC(year, month - 1, day, hours, minutes, seconds, milliseconds);
  // Date.UTC takes the years 0 to 99, such as the service's "no date" 0001-01-01, for 19xx.
  return year < 100 ? new Date(wallTime).setUTCFullYear(year) : wallTime;
}

export function startOfDay(wallTime: number): number {
  return Math.floor(wallTime / DAY_MS) * DAY_MS;
}
