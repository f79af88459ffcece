import { ApiError, bugsnagShouldIgnoreEndpoint } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import { PromiseWithTimeout } from 'app/foundation/promiseWithTimeout';
import { TIMED_OUT } from './errorWords';

const TIMEOUT_SECONDS = 60;

export interface Target {
  method: string;
  address: string;
}

/** For the log: queries can hold names and search texts. */
export function nameOf({ method, address }: Target): string {
  return `${method} ${address.split('?', 1)[0]}`;
}

/**
 * Waits for an answer, or for the rest of it. A connection that breaks or stays silent rejects with an
 * `ApiError` of status -1; what still comes after a minute is dropped.
 */
export function transfer<Value>(target: Target, work: Promise<Value>): Promise<Value> {
  return PromiseWithTimeout<Value>(
    (resolve, reject) => {
      work.catch((failure) => rejectAsUnreachable(failure, target)).then(resolve, reject);
    },
    { timeoutInSeconds: TIMEOUT_SECONDS, onTimeout: (_, reject) => reject(timedOut(target)) },
  );
}

function timedOut(target: Target): ApiError {
  const { address, method } = target;
  const error = new ApiError({ status: -1, statusText: TIMED_OUT }, address, method);
  if (!bugsnagShouldIgnoreEndpoint(error.urlPath)) {
    const message = `API fetch timed out after ${TIMEOUT_SECONDS} seconds: ${nameOf(target)}`;
    Log.warn(new Error(message), { logTag: 'API', groupingHash: error.groupingHash });
  }
  return error;
}

function rejectAsUnreachable(failure: unknown, { address, method }: Target): never {
  const { name, message } = (failure ?? {}) as Partial<Error>;
  const statusText = message || 'Network Unreachable';
  const error = new ApiError({ status: -1, statusText }, address, method);
  Log.warn(error, { logTag: 'API' }, name);
  throw error;
}
