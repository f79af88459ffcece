import { PromiseWithTimeout } from 'app/foundation/promiseWithTimeout';

/** A call that hangs must not keep the next person from their notifications. */
const PATIENCE_SECONDS = 10;

let last: Promise<unknown> = Promise.resolve();

/**
 * Whoever signs out may meet a registration that is still under way: one after the other, the last word
 * is theirs, and the next person's phone gets a token of its own.
 */
export function inTurn<Result>(step: () => Promise<Result>): Promise<Result> {
  const result = last.then(step);
  last = PromiseWithTimeout<Result>((resolve, reject) => void result.then(resolve, reject), {
    timeoutInSeconds: PATIENCE_SECONDS,
  }).catch(() => {});
  return result;
}
