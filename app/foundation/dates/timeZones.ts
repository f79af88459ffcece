import { AppState } from 'react-native';
import { Log } from '../log';
import { wallTimeOf } from './wallClock';

// Making one takes a millisecond. null stands for a zone that the device doesn't know.
const clocks = new Map<string, Intl.DateTimeFormat | null>();

const PHONE = '';

AppState.addEventListener('change', function askAnewAfterAbsence() {
  // Travellers' phones come back in another zone.
  clocks.delete(PHONE);
});

/**
 * What the clocks of an IANA zone show at an instant. For an unknown zone, or none, it's the phone's, which only `Intl`
 * knows: the phones' engine takes today's distance from UTC for every year, and keeps the old zone after a flight.
 */
export function wallTimeInZone(time: number, zone = PHONE): number {
  const clock = clockOf(zone) ?? (clockOf(PHONE) as Intl.DateTimeFormat);
  return readClock(clock, time);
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
      ...(zone !== PHONE && { timeZone: zone }),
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
