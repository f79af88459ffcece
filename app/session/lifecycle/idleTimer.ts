import { eventEmitter, IDLE_TIMEOUT_EVENT } from 'app/foundation/appEvents';
import type { RootState } from 'app/foundation/state';

const IDLE_TIMEOUT_SECONDS = 300;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Runs from the first touch on, and goes off again and again until the next one. */
export function restartIdleTimer(seconds = IDLE_TIMEOUT_SECONDS): void {
  clearTimeout(timer);
  timer = setTimeout(function announceIdleTime() {
    eventEmitter.emit(IDLE_TIMEOUT_EVENT);
    restartIdleTimer();
  }, seconds * 1000);
}

/** Whoever left the app a moment ago is still the one who holds the phone. */
export function wasAwayBriefly({ auth }: RootState): boolean {
  const secondsAway = (Date.now() - auth.lastBackgroundTime.toDate().getTime()) / 1000;
  return secondsAway < IDLE_TIMEOUT_SECONDS;
}
