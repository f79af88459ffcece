export enum LocationPermission {
  Granted = 'granted',
  /** Only about where the phone is: too vague to tell who stands at the hospital. */
  Approximate = 'approximate',
  /** The person may still be asked. */
  Denied = 'denied',
  /** Only the phone's settings can change it now. */
  Blocked = 'blocked',
}

export const isAnyAllowed = (permission: LocationPermission) =>
  permission === LocationPermission.Granted || permission === LocationPermission.Approximate;
