/** A notification that the service sent to the phone, as far as the app looks at it. */
export interface PhoneNotification {
  id: string;
  /** Whatever the service sent beside the texts. These may hold patient data, and stay with the phone. */
  data: Record<string, unknown>;
}

export interface PushListener {
  /** While the app is in front; the phone shows the notification by itself. */
  onArrival: (notification: PhoneNotification) => void;
  /** One press may be reported several times: as what opened the app, and again by itself. */
  onPress: (notification: PhoneNotification) => void;
  onNewToken: (token: string) => void;
}
