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

/** By which the service reaches this phone. */
export interface PushTokens {
  /** Firebase's. */
  token: string;
  /** The phone's own: the same on Android. */
  apnsToken: string;
}

export interface PushNotificationState {
  permission: PushNotificationPermission;
  /** Of the newer way to register this phone; the older one has none. */
  listenerState: PushNotificationListenerState;
  channelId?: string;
  tokens?: PushTokens;
}
