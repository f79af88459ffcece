import { Log } from '../log';
import { wallTimeOf } from './wallClock';

// Making one takes a millisecond. null stands for a zone that the device doesn't know.
const clocks = new Map<string, Intl.DateTimeFormat | null>();

/** What the clocks of an IANA zone show at an instant; nothing for an unknown zone. */
export function wallTimeInZone(time: number, zone: string): number | undefined {
  const clock = clockOf(zone);
  return clock ? readClock(clock, time) : undefined;
}

export function isKnownZone(zone: string): boolean {
  return clockOf(zone) !== null;
}

function clockOf(zone: string): Intl.DateTimeFormat | null {
  let clock = clocks.get(zone);
  if (clock === undefined) {
    clock = makeClock(zone);
    clocks.set(zone, clock);
  }
  return clock;
}

function makeClock(zone: string): Intl.DateTimeFormat | null {
  try {
    return new Intl.DateTimeFormat('en-US', {
      timeZone: zone,
      hourCycle: 'h23',
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
      second: 'numeric',
    });
  } catch {
    // One bad zone name must not take down every list that shows a time.
    Log.warn(`Unknown time zone "${zone}": times are shown in the phone's zone`, {
      logTag: 'Dates',
    });
    return null;
  }
}

function readClock(clock: Intl.DateTimeFormat, time: number): number {
  const text = clock.format(time);
  const [month = 0, day = 0, year = 0, hours = 0, minutes = 0, seconds = 0] = (
    text.match(/\d+/g) ?? []
  ).map(Number);
  const milliseconds = new Date(time).getUTCMilliseconds();
  return wallTimeOf(year, month, day, to24Hours(hours, text), minutes, seconds, milliseconds);
}

/** The phone's own 12- or 24-hour setting may win over the one that was asked for. */
function to24Hours(hours: number, text: string): number {
  if (/PM/i.test(text)) return (hours % 12) + 12;
  return /AM/i.test(text) ? hours % 12 : hours % 24;
}
