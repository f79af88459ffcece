import { ApiError } from 'app/foundation/errors';
import { getUserAuthInfo, isSameUser } from 'app/session/auth';
import { AppState } from 'react-native';
import { ErrorKind, getErrorKind } from './answers/errorWords';
import { getStore } from './storeAccess';

let departures = 0;
AppState.addEventListener('change', (state) => {
  if (state === 'background') departures += 1;
});

/**
 * Phones cut off what is on its way while the app is away. Whoever comes back is not to be told to check a good
 * connection: the question is asked once more. Only for what may be sent twice.
 */
export async function askAcrossAbsence<Answer>(
  ask: () => Promise<Answer>,
  /** Where a failure is an answer as well. */
  findFailure: (answer: Answer) => unknown = () => undefined,
): Promise<Answer> {
  const readIdToken = () => getUserAuthInfo(getStore().getState())?.idToken;
  const askedBy = readIdToken();
  const isAwayAlready = AppState.currentState === 'background';
  const departuresBefore = departures;

  const [first] = await Promise.allSettled([ask()]);
  const failure = first.status === 'rejected' ? first.reason : findFailure(first.value);
  const wasAway = isAwayAlready || departures > departuresBefore;
  if (wasAway && isCutOff(failure)) {
    await untilInFront();
    if (isSameUser(askedBy, readIdToken())) return ask();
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
