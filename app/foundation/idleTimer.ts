import { eventEmitter, IDLE_TIMEOUT_EVENT } from './appEvents';

const IDLE_TIMEOUT_SECONDS = 300;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Runs from the moment the app opens, and goes off again and again until the next touch. */
export function restartIdleTimer(seconds = IDLE_TIMEOUT_SECONDS): void {
  clearTimeout(timer);
  timer = setTimeout(function announceIdleTime() {
    eventEmitter.emit(IDLE_TIMEOUT_EVENT);
    restartIdleTimer();
  }, seconds * 1000);
}
