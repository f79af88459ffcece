import {
  getForegroundPermissionsAsync,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { LocationPermission } from './locationPermission';

export { LocationPermission };

/** Whether the app may read the exact location while it is in use. Shows nothing to the person. */
export async function getLocationPermission(): Promise<LocationPermission> {
  return toPermission(await getForegroundPermissionsAsync());
}

/** The same, after the phone has asked the person where it still may. */
export async function requestLocationPermission(): Promise<LocationPermission> {
  return toPermission(await requestForegroundPermissionsAsync());
}

function toPermission(answer: LocationPermissionResponse): LocationPermission {
  // Android also grants an approximate location, too vague to tell who stands at the hospital.
  const isExact = answer.android?.accuracy !== 'coarse';
  if (answer.granted && isExact) return LocationPermission.Granted;
  return answer.canAskAgain ? LocationPermission.Denied : LocationPermission.Blocked;
}
