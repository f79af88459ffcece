/*
 * Holds what the app knows of its push registration: permission, progress, channel and tokens. The
 * registering thunks dispatch these plain actions and read the result back through the selectors
 * to decide whether to go on.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import {
  PushNotificationListenerState,
  PushNotificationPermission,
  type PushNotificationState,
  type PushTokens,
} from './types';

/**
 * This merges the key into the shared RootState for the type checker only. The reducer must really
 * be mounted at this path, or the selectors fail.
 */
declare module 'app/foundation/state' {
  interface RootState {
    notificationCenter: { pushNotificationState: PushNotificationState };
  }
}

/**
 * Denied stands until the phone has answered, so nothing passes for working before that.
 */
const initialPushNotificationState: PushNotificationState = {
  permission: PushNotificationPermission.Denied,
  listenerState: PushNotificationListenerState.Uninititialized,
};

export const setPushNotificationPermission = (payload: PushNotificationPermission) => ({
  type: 'SET_PUSH_NOTIFICATION_PERMISSION',
  payload,
});
export const setPushNotificationListenerState = (payload: PushNotificationListenerState) => ({
  type: 'SET_PUSH_NOTIFICATION_LISTENER_STATE',
  payload,
});
export const setPushNotificationChannelId = (payload: string) => ({
  type: 'SET_PUSH_NOTIFICATION_CHANNEL_ID',
  payload,
});
export const setPushTokens = (payload: PushTokens) => ({ type: 'SET_PUSH_TOKENS', payload });
export const unsubscribePushNotifications = () => ({ type: 'UNSUBSCRIBE_PUSH_NOTIFICATIONS' });
export const resetPushNotificationState = () => ({ type: 'RESET_PUSH_NOTIFICATION_STATE' });

// biome-ignore lint/suspicious/noExplicitAny: each action type has its own payload
type PushNotificationAction = UnknownAction & { payload?: any };

export function pushNotificationReducer(
  state: PushNotificationState = initialPushNotificationState,
  { type, payload }: PushNotificationAction,
): PushNotificationState {
  switch (type) {
    case 'SET_PUSH_NOTIFICATION_PERMISSION':
      return { ...state, permission: payload };
    case 'SET_PUSH_NOTIFICATION_LISTENER_STATE':
      return { ...state, listenerState: payload };
    case 'SET_PUSH_NOTIFICATION_CHANNEL_ID':
      return { ...state, channelId: payload };
    case 'SET_PUSH_TOKENS':
      return { ...state, tokens: payload };
    case 'UNSUBSCRIBE_PUSH_NOTIFICATIONS':
      // Permission, progress and channel start over, but the tokens stay known.
      return { ...initialPushNotificationState, tokens: state.tokens };
    case 'RESET_PUSH_NOTIFICATION_STATE':
      // The tokens go as well, so takeNewToken finds nothing to compare with until a subscription
      // stores new ones.
      return { ...initialPushNotificationState };
    default:
      // The same object goes back for foreign actions, so selectors see no change.
      return state;
  }
}
