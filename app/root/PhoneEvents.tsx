import { useFreshBadges } from 'app/session/badges';
import { useAppEventHandlers, useAppStateHandler } from 'app/session/lifecycle';
import { usePushNotifications } from 'app/session/push';

/** Draws nothing: answers to the phone, to links, notifications and failures while the app runs. */
export function PhoneEvents() {
  useAppStateHandler();
  useAppEventHandlers();
  usePushNotifications();
  useFreshBadges();
  return null;
}
