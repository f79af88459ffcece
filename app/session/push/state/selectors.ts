/*
 * Finds the push state in the store and judges from it whether notifications work. That verdict
 * takes its parts as arguments instead of the whole state, and without the newer way it is false
 * whatever the other two say.
 */
import type { RootState } from 'app/foundation/state';
import { PushNotificationListenerState, PushNotificationPermission } from './types';

export const getPushNotificationState = (state: RootState) =>
  state.notificationCenter.pushNotificationState;
export const getPushNotificationListenerState = (state: RootState) =>
  getPushNotificationState(state).listenerState;

/** Only the newer way to register tells whether it works. */
export const isPushNotificationFunctioning = (
  isConsolidated: boolean,
  permission: PushNotificationPermission,
  listenerState: PushNotificationListenerState,
): boolean =>
  isConsolidated &&
  permission === PushNotificationPermission.Granted &&
  listenerState === PushNotificationListenerState.Subscribed;
