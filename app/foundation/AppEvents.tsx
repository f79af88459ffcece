import { useAppEventHandlers, useAppStateHandler } from 'app/session/lifecycle';

/** Draws nothing: answers to the phone, to links and to failures while the app runs. */
export function AppEvents() {
  useAppStateHandler();
  useAppEventHandlers();
  return null;
}
