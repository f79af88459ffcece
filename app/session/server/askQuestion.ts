import { ApiError } from 'app/foundation/errors';
import { getUserAuthInfo, isSameUser } from 'app/session/auth';
import { AppState } from 'react-native';
import { ErrorKind, getErrorKind } from './answers/errorWords';
import { countEndedChanges } from './changes/endedChanges';
import { getStore } from './storeAccess';

/** Whoever changes one thing after the other waits no longer for the whole. */
const MOST_TRIES = 3;

let departures = 0;
AppState.addEventListener('change', (state) => {
  if (state === 'background') departures += 1;
});

type FindFailure<Answer> = (answer: Answer) => unknown;

/**
 * Asks what may be sent twice. An answer that was asked for before somebody changed something may tell how it was
 * until then: a list would show again what has just been decided. So the question is asked once more.
 */
export async function askQuestion<Answer>(
  ask: () => Promise<Answer>,
  /** Where a failure is an answer as well. */
  findFailure: FindFailure<Answer> = () => undefined,
): Promise<Answer> {
  const isWanted = byWhoeverIsHere();
  for (let tries = 1; ; tries += 1) {
    const changesBefore = countEndedChanges();
    const [outcome] = await Promise.allSettled([askAcrossAbsence(ask, findFailure, isWanted)]);
    const isOld = countEndedChanges() > changesBefore;
    if (isOld && tries < MOST_TRIES && isWanted()) continue;
    if (outcome.status === 'rejected') throw outcome.reason;
    return outcome.value;
  }
}

/** Whether the phone is still in the same hands. */
function byWhoeverIsHere(): () => boolean {
  const readIdToken = () => getUserAuthInfo(getStore().getState())?.idToken;
  const askedBy = readIdToken();
  return () => isSameUser(askedBy, readIdToken());
}

/**
 * Phones cut off what is on its way while the app is away. Whoever comes back is not to be told to check a good
 * connection: the question is asked once more.
 */
export async function askAcrossAbsence<Answer>(
  ask: () => Promise<Answer>,
  findFailure: FindFailure<Answer> = () => undefined,
  isWanted = byWhoeverIsHere(),
): Promise<Answer> {
  const isAwayAlready = AppState.currentState === 'background';
  const departuresBefore = departures;

  const [first] = await Promise.allSettled([ask()]);
  const failure = first.status === 'rejected' ? first.reason : findFailure(first.value);
  const wasAway = isAwayAlready || departures > departuresBefore;
  if (wasAway && isCutOff(failure)) {
    await untilInFront();
    if (isWanted()) return ask();
  }
  if (first.status === 'rejected') throw first.reason;
  return first.value;
}

function isCutOff(failure: unknown): boolean {
  if (failure instanceof ApiError && failure.response.isUnwanted) return false;
  const kind = getErrorKind(failure);
  return kind === ErrorKind.Unreachable || kind === ErrorKind.TimedOut;
}

function untilInFront(): Promise<void> {
  if (AppState.currentState === 'active') return Promise.resolve();
  return new Promise((resolve) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });
}
