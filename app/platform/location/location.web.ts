import { recordCall, steered } from '../twin';
import { isAnyAllowed, LocationPermission } from './locationPermission';
import {
  POSITION_TIMEOUT_MS,
  type Position,
  type PositionAnswer,
  PositionFailure,
} from './position';

export { doubtPosition, type Position, type PositionAnswer, PositionFailure } from './position';
export { isAnyAllowed, LocationPermission };

interface LocationAnswer {
  permission?: LocationPermission;
  /** What the person answers when the phone asks. */
  whenAsked?: LocationPermission;
  /** None: the phone doesn't find out where it is. */
  position?: Position;
  failure?: PositionFailure;
  isSwitchedOff?: boolean;
  /** How long the phone takes to find out. */
  delayMs?: number;
}

const steeredLocation = () => steered<LocationAnswer>('location', {});

/** What the person answered holds until a test says otherwise. */
let answered: { to: LocationAnswer; permission: LocationPermission } | undefined;

export async function getLocationPermission(): Promise<LocationPermission> {
  const location = steeredLocation();
  if (answered?.to === location) return answered.permission;
  return location.permission ?? LocationPermission.Denied;
}

export async function requestLocationPermission(): Promise<LocationPermission> {
  recordCall('location', 'requestPermission');
  const location = steeredLocation();
  if (location.whenAsked) answered = { to: location, permission: location.whenAsked };
  return getLocationPermission();
}

export async function getPosition(): Promise<PositionAnswer> {
  recordCall('location', 'getPosition');
  const { delayMs = 0 } = steeredLocation();
  await new Promise((resolve) => setTimeout(resolve, Math.min(delayMs, POSITION_TIMEOUT_MS)));
  if (delayMs > POSITION_TIMEOUT_MS) return { failure: PositionFailure.TimedOut };
  return readAnswer();
}

async function readAnswer(): Promise<PositionAnswer> {
  const { position, failure = PositionFailure.NotAvailable, isSwitchedOff } = steeredLocation();
  if (!isAnyAllowed(await getLocationPermission())) {
    return { failure: PositionFailure.NotAllowed };
  }
  return position && !isSwitchedOff ? { position } : { failure, isSwitchedOff };
}

const LOOK_AGAIN_MS = 250;

export function watchPosition(onChange: (answer: PositionAnswer) => void): () => void {
  recordCall('location', 'watch');
  let last = steeredLocation();
  const timer = setInterval(() => {
    if (steeredLocation() === last) return;
    last = steeredLocation();
    readAnswer().then(onChange);
  }, LOOK_AGAIN_MS);
  return () => {
    recordCall('location', 'stopWatch');
    clearInterval(timer);
  };
}
