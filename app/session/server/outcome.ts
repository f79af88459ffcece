import { ApiError } from 'app/foundation/errors';
import { describeFailure, ErrorKind, getErrorKind } from './errorWords';

/** How a change ended. `reason` says what happened and what to do. */
export type Outcome<Answer = unknown> =
  | { end: 'done'; answer?: Answer }
  /** Nothing was changed: it can be sent again as it is, or mended. */
  | { end: 'refused'; reason: string }
  /** No answer came, so it may have been made all the same. Sent again it might be made twice. */
  | { end: 'unknown'; reason: string };

/**
 * Waits for a change. Where the service can tell, `wasDone` looks whether it was made although its answer
 * was lost. Rejects only when there is nobody left to tell.
 */
export async function outcomeOf<Answer>(
  change: Promise<Answer>,
  wasDone?: () => Promise<boolean>,
): Promise<Outcome<Answer>> {
  try {
    return { end: 'done', answer: await change };
  } catch (error) {
    if (error instanceof ApiError && error.response.isUnwanted) throw error;
    const reason = await describeFailure(error);
    if (getErrorKind(error) !== ErrorKind.MayBeDone) return { end: 'refused', reason };

    const isDone = await wasDone?.().catch(() => undefined);
    if (isDone === undefined) return { end: 'unknown', reason };
    return isDone ? { end: 'done' } : { end: 'refused', reason: NOT_DONE };
  }
}

const NOT_DONE = "This didn't go through. Please try again.";
