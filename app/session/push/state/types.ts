import type { PushTokens } from 'app/platform/push/phoneNotification';

export enum PushNotificationPermission {
  Granted,
  Denied,
}

/** Support reads these names out, as they are spelt here. */
export enum PushNotificationListenerState {
  Error,
  Uninititialized,
  Subscribing,
  Subscribed,
  Unsubscribed,
}

export interface PushNotificationState {
  permission: PushNotificationPermission;
  /** Of the newer way to register this phone; the older one has none. */
  listenerState: PushNotificationListenerState;
  channelId?: string;
  tokens?: PushTokens;
}
