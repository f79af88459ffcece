import {
  ApiError,
  bugsnagShouldIgnoreEndpoint,
  type FailedResponse,
  TIMED_OUT,
  TOO_LATE,
} from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import { PromiseWithTimeout } from 'app/foundation/promiseWithTimeout';
import { isOffline } from 'app/platform/network/reachability';

const TIMEOUT_SECONDS = 60;

export interface Target {
  method: string;
  address: string;
  /** Changes something, so that a lost answer leaves open whether it was done. */
  isChange: boolean;
}

/** What a gateway says when the service never answered it. */
export const isUnheard = ({ status }: { status: number }) => status === 502 || status === 504;

/** For a call that the service itself has not refused. */
export function failureOf({ method, address, isChange }: Target, response: FailedResponse) {
  const { status, statusText, isUnwanted } = response;
  const failure = { status, statusText, isUnwanted, mayBeDone: isChange };
  return new ApiError(failure, address, method);
}

/** Of a press that is too old to be sent. */
export const tooLate = ({ method, address }: Target) =>
  new ApiError({ status: -1, statusText: TOO_LATE }, address, method);

/** For the log: queries can hold names and search texts. */
export function nameOf({ method, address }: Target): string {
  return `${method} ${address.split('?', 1)[0]}`;
}

/** Begun as a call is sent, it tells after a failure whether anything can have left the phone. */
export function watchDeparture(): () => boolean {
  const wasOffline = isOffline();
  return () => !wasOffline || !isOffline();
}

/** To cancel a single call, which also ends with `signal`. */
export function endingWith(signal?: AbortSignal): AbortController {
  const call = new AbortController();
  if (signal?.aborted) call.abort();
  signal?.addEventListener('abort', () => call.abort());
  return call;
}

/**
 * Waits for an answer, or for the rest of it. A connection that breaks or stays silent rejects with an
 * `ApiError` of status -1; after a minute it is cancelled. `signal` is the caller's own.
 */
export function transfer<Value>(
  target: Target,
  work: Promise<Value>,
  signal?: AbortSignal,
  cancel?: () => void,
): Promise<Value> {
  const hasLeft = watchDeparture();
  return PromiseWithTimeout<Value>(
    (resolve, reject) => {
      work
        .catch((failure) => {
          const isChange = target.isChange && hasLeft();
          return rejectAsUnreachable(failure, { ...target, isChange }, signal);
        })
        .then(resolve, reject);
    },
    {
      timeoutInSeconds: TIMEOUT_SECONDS,
      onTimeout(_, reject) {
        reject(timedOut(target));
        cancel?.();
      },
    },
  );
}

function timedOut(target: Target): ApiError {
  const error = failureOf(target, { status: -1, statusText: TIMED_OUT });
  if (!bugsnagShouldIgnoreEndpoint(error.urlPath)) {
    const message = `API fetch timed out after ${TIMEOUT_SECONDS} seconds: ${nameOf(target)}`;
    Log.warn(new Error(message), { logTag: 'API', groupingHash: error.groupingHash });
  }
  return error;
}

function rejectAsUnreachable(failure: unknown, target: Target, signal?: AbortSignal): never {
  const { name, message } = (failure ?? {}) as Partial<Error>;
  const statusText = message || 'Network Unreachable';
  // Phones don't name the failure of a cancelled call.
  const isUnwanted = signal?.aborted;
  const error = failureOf(target, { status: -1, statusText, isUnwanted });
  Log.warn(error, { logTag: 'API' }, name);
  throw error;
}
