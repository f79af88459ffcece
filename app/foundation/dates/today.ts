import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { eventEmitter, RESUME_COMPLETE_EVENT } from '../appEvents';
import { DozaraDate } from './DozaraDate';
import { makeDateWithUTCString } from './timeTexts';

/** In every zone the day begins with a quarter of an hour, also where a clock change skips midnight. */
const QUARTER_MS = 15 * 60_000;

/** By time zone; that of the phone has no name. `quarter` is the one in which it was last asked for. */
const today = new Map<string, { day: DozaraDate; quarter: number }>();
const listeners = new Set<() => void>();
let stopClock = () => {};

/** What the clock shows on this phone, or in a zone such as "Europe/London". */
export function getNow(zone = ''): DozaraDate {
  return zone ? makeDateWithUTCString(new Date().toISOString(), zone) : new DozaraDate();
}

/** The day that it is there. Always the same object on the same day. */
export function getToday(zone = ''): DozaraDate {
  const quarter = Math.floor(Date.now() / QUARTER_MS);
  const known = today.get(zone);
  // Every row of a list asks, and a zone takes long to ask. The phone's own may be another one by now.
  if (zone && known?.quarter === quarter) return known.day;

  const now = getNow(zone);
  const day = known && now.isSameDayAs(known.day) ? known.day : now.startOf('day');
  today.set(zone, { day, quarter });
  return day;
}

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
    for (const listener of listeners) listener();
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
