import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { eventEmitter, RESUME_COMPLETE_EVENT } from './appEvents';
import { DozaraDate } from './dates';

let today = new DozaraDate().startOf('day');
const listeners = new Set<() => void>();
let stopClock = () => {};

/** The day it is on this phone. Always the same object on the same day. */
export function getToday(): DozaraDate {
  const now = new DozaraDate();
  if (!now.isSameDayAs(today)) today = now.startOf('day');
  return today;
}

/** Draws again when another day begins, also when it began while the phone was away or asleep. */
export function useToday(): DozaraDate {
  return useSyncExternalStore(listenForNextDay, getToday);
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
    // Where a clock change skips midnight, the next day begins at 1:00.
    const nextDay = getToday().addDays(1).toDate().getTime();
    timer = setTimeout(tick, nextDay - Date.now());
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
