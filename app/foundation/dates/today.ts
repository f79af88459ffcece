import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { eventEmitter, RESUME_COMPLETE_EVENT } from '../appEvents';
import { DozaraDate } from './DozaraDate';
import { fromInstant } from './instants';
import { isKnownZone } from './timeZones';

/** In every zone the day begins with a quarter of an hour, also where a clock change skips midnight. */
const QUARTER_MS = 15 * 60_000;

/** The zone of the company that is open. Until there is one, or where it has none, it's the phone's: ''. */
let companyZone = '';
/** By time zone. `quarter` is the one in which it was last asked for. */
const today = new Map<string, { day: DozaraDate; quarter: number }>();
const listeners = new Set<() => void>();
let stopClock = () => {};

/**
 * Shifts are told in the company's days. So now and today are the company's everywhere in the app, wherever
 * the phone is.
 */
export function followClocksOf(zone: string | null | undefined): void {
  if ((zone ?? '') === companyZone) return;
  companyZone = zone ?? '';
  tellAll();
}

/** The first zone whose clocks the phone can read; '' stands for its own. */
const placeOf = (zone = ''): string =>
  [zone, companyZone].find((one) => one && isKnownZone(one)) ?? '';

/** What the company's clocks show at an instant, or those of another zone, such as "Europe/London". */
export function clockAt(time: number, zone?: string): DozaraDate {
  return new DozaraDate(fromInstant(time, placeOf(zone) || undefined));
}

export const getNow = (zone?: string) => clockAt(Date.now(), zone);

/**
 * The day that it is there: a day of the calendar, without a zone, as those of shifts are. Always the same
 * object on the same day.
 */
export function getToday(zone?: string): DozaraDate {
  const there = placeOf(zone);
  const quarter = Math.floor(Date.now() / QUARTER_MS);
  const known = today.get(there);
  // Every row of a list asks, and a zone takes long to ask. The phone's own may be another one by now.
  if (there && known?.quarter === quarter) return known.day;

  const now = getNow(there);
  const day = known && now.isSameDayAs(known.day) ? known.day : toCalendarDay(now);
  today.set(there, { day, quarter });
  return day;
}

const toCalendarDay = (date: DozaraDate) => new DozaraDate(date.formatAsYearMonthDay());

/** Draws again when another day begins, also when it began while the phone was away or asleep. */
export function useToday(zone?: string): DozaraDate {
  return useSyncExternalStore(listenForNextDay, () => getToday(zone));
}

function listenForNextDay(listener: () => void): () => void {
  if (listeners.size === 0) stopClock = startClock();
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) stopClock();
  };
}

function startClock(): () => void {
  let timer: ReturnType<typeof setTimeout>;

  function tick() {
    clearTimeout(timer);
    timer = setTimeout(tick, QUARTER_MS - (Date.now() % QUARTER_MS));
    tellAll();
  }

  tick();
  // Timers stand still while the phone sleeps, and a traveller's phone may wake in another zone.
  const appState = AppState.addEventListener('change', (state) => state === 'active' && tick());
  eventEmitter.on(RESUME_COMPLETE_EVENT, tick);
  return () => {
    clearTimeout(timer);
    appState.remove();
    eventEmitter.off(RESUME_COMPLETE_EVENT, tick);
  };
}

function tellAll() {
  for (const listener of listeners) listener();
}
