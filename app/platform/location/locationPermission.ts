export enum LocationPermission {
  Granted = 'granted',
  /** The person may still be asked. */
  Denied = 'denied',
  /** Only the phone's settings can change it now. */
  Blocked = 'blocked',
}
