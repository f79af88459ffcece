import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  hasServicesEnabledAsync,
  type LocationObject,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
} from 'expo-location';
import { whilePhoneAsks } from '../screen/phoneWindows';
import { isAnyAllowed, LocationPermission } from './locationPermission';
import {
  EXACT_METRES,
  oldestPosition,
  POSITION_TIMEOUT_MS,
  type PositionAnswer,
  PositionFailure,
} from './position';

export { doubtPosition, type Position, type PositionAnswer, PositionFailure } from './position';
export { isAnyAllowed, LocationPermission };

/** Whether the app may read the exact location while it is in use. Shows nothing to the person. */
export async function getLocationPermission(): Promise<LocationPermission> {
  return toPermission(await getForegroundPermissionsAsync());
}

/** The same, after the phone has asked the person where it still may. */
export async function requestLocationPermission(): Promise<LocationPermission> {
  return toPermission(await whilePhoneAsks(requestForegroundPermissionsAsync));
}

function toPermission(answer: LocationPermissionResponse): LocationPermission {
  const isExact = answer.android?.accuracy !== 'coarse' && answer.ios?.accuracy !== 'reduced';
  if (answer.granted) return isExact ? LocationPermission.Granted : LocationPermission.Approximate;
  return answer.canAskAgain ? LocationPermission.Denied : LocationPermission.Blocked;
}

/** Where the phone is, as exactly as it may say. Never rejects, and never takes longer than ten seconds. */
export async function getPosition(): Promise<PositionAnswer> {
  if (!isAnyAllowed(await getLocationPermission())) {
    return { failure: PositionFailure.NotAllowed };
  }
  if (!(await hasServicesEnabledAsync().catch(() => true))) {
    return { failure: PositionFailure.NotAvailable, isSwitchedOff: true };
  }
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<PositionAnswer>((resolve) => {
    timer = setTimeout(() => resolve({ failure: PositionFailure.TimedOut }), POSITION_TIMEOUT_MS);
  });
  const answer = await Promise.race([findPosition(), timeout]);
  clearTimeout(timer);
  return answer;
}

/** Android would ask for better accuracy in a window of its own: the app would be left, and locked, meanwhile. */
const EXACTLY = { accuracy: Accuracy.High, mayShowUserSettingsDialog: false };

async function findPosition(): Promise<PositionAnswer> {
  try {
    const known = await getLastKnownPositionAsync({
      maxAge: oldestPosition(),
      requiredAccuracy: EXACT_METRES,
    });
    return toAnswer(known ?? (await getCurrentPositionAsync(EXACTLY)));
  } catch {
    return { failure: PositionFailure.NotAvailable };
  }
}

/** Tells whenever the phone has moved by 250 metres, until what it gives is called. */
export function watchPosition(onChange: (answer: PositionAnswer) => void): () => void {
  const unavailable = () => onChange({ failure: PositionFailure.NotAvailable });
  const watch = watchPositionAsync(
    { ...EXACTLY, distanceInterval: 250 },
    (location) => onChange(toAnswer(location)),
    unavailable,
  );
  watch.catch(unavailable);
  // It may be stopped before it has begun.
  return () => void watch.then((running) => running.remove()).catch(() => {});
}

const toAnswer = ({ coords }: LocationObject): PositionAnswer => ({
  position: {
    latitude: coords.latitude,
    longitude: coords.longitude,
    accuracy: coords.accuracy ?? 0,
  },
});
