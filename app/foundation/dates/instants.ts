import { wallTimeInZone } from './timeZones';
import { DAY_MS, type WallClock } from './wallClock';

export function fromInstant(time: number, zone?: string): WallClock {
  const offset = offsetAt(time, zone);
  const wallTime = time + offset;
  return zone === undefined ? { wallTime, offset } : { wallTime, offset, zone };
}

/** How far the clocks of the zone, or the phone's, are ahead of UTC at an instant. */
export function offsetAt(time: number, zone?: string): number {
  if (Number.isNaN(new Date(time).getTime())) return Number.NaN;
  if (zone === 'UTC') return 0;
  // Phones count the days of the Middle Ages otherwise, and the service's "no date" is 0001-01-01.
  const asked = Math.max(time, 0);
  return wallTimeInZone(asked, zone) - asked;
}

export function instantOf({ wallTime, offset, zone }: WallClock): number {
  return offset === undefined ? findInstant(wallTime, zone) : wallTime - offset;
}

/**
 * The instant at which the clock shows that time: of a doubled time the first, and for one that a clock
 * change skips the same distance after it. Hermes' own `new Date(year, month, day)` goes back instead,
 * to the evening before, where a clock change skips midnight.
 */
export function findInstant(wallTime: number, zone?: string): number {
  const offsetBefore = offsetAt(wallTime - DAY_MS, zone);
  const time = wallTime - offsetBefore;
  const offset = offsetAt(time, zone);
  if (offset === offsetBefore) return time;

  const timeAfterChange = wallTime - offset;
  return offsetAt(timeAfterChange, zone) === offset ? timeAfterChange : time;
}
