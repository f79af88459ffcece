import {
  getLocationPermission,
  getPosition,
  LocationPermission,
  type PositionAnswer,
  PositionFailure,
  requestLocationPermission,
  watchPosition,
} from 'app/platform/location/location';
import { EXACT_METRES, oldestPosition } from 'app/platform/location/position';
import type { Whereabouts } from '../state';

interface Watch {
  latest?: Whereabouts;
  /** In milliseconds. */
  toldAt?: number;
  stop: () => void;
}

let isBarShown = false;
let watch: Watch | undefined;

/** For the bar: nobody's position is followed once it is gone. */
export function followWhileShown(): () => void {
  isBarShown = true;
  return () => {
    isBarShown = false;
    stopWatching();
  };
}

interface Need {
  /** The phone may ask the person for the permission. */
  isAsking: boolean;
  /** The place is checked, not only noted. */
  mustBeExact: boolean;
}

/**
 * Where the phone is, for a press that needs to know. The first one waits for the phone to find out; after
 * that the position is followed, so the next is answered at once.
 */
export async function findWhereabouts({ isAsking, mustBeExact }: Need): Promise<Whereabouts> {
  const permission = await (isAsking ? requestLocationPermission() : getLocationPermission());
  const isVague = permission === LocationPermission.Approximate;
  if (isVague ? mustBeExact : permission !== LocationPermission.Granted) {
    stopWatching();
    return { isAllowed: false, isVague, failure: PositionFailure.NotAllowed };
  }
  // Nobody followed a phone that lay in a pocket: what it told last may have been at home.
  const isRecent = Date.now() - (watch?.toldAt ?? 0) < oldestPosition();
  const isExact = (watch?.latest?.position?.accuracy ?? Infinity) <= EXACT_METRES;
  if (watch?.latest && isRecent && isExact) return watch.latest;

  stopWatching();
  const own = isBarShown ? startWatching() : undefined;
  const found = read(await getPosition());
  // The phone may have begun with what it knew before.
  if (own && (found.position || !own.latest)) note(own, found);
  return found;
}

function note(own: Watch, whereabouts: Whereabouts): void {
  own.latest = whereabouts;
  own.toldAt = Date.now();
}

function startWatching(): Watch {
  const own: Watch = {
    stop: watchPosition((answer) => {
      const isSlow = 'failure' in answer && answer.failure === PositionFailure.TimedOut;
      if (!isSlow) note(own, read(answer));
    }),
  };
  watch = own;
  return own;
}

function stopWatching(): void {
  watch?.stop();
  watch = undefined;
}

function read(answer: PositionAnswer): Whereabouts {
  if ('position' in answer) return { isAllowed: true, position: answer.position };
  // A phone that is merely slow is no fault that the service wants to hear of.
  const isSlow = answer.failure === PositionFailure.TimedOut;
  return { isAllowed: !answer.isSwitchedOff, failure: isSlow ? undefined : answer.failure };
}
