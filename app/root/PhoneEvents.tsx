import { useAppEventHandlers, useAppStateHandler } from 'app/session/lifecycle';

/** Draws nothing: answers to the phone, to links and to failures while the app runs. */
export function PhoneEvents() {
  useAppStateHandler();
  useAppEventHandlers();
  return null;
}
