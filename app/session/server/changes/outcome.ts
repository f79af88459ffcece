import { ApiError } from 'app/foundation/errors';
import { describeFailure, ErrorKind, getErrorKind } from '../answers/errorWords';
import { messageOf, readFailure } from '../answers/responses';

/** How a change ended. `reason` says what happened and what to do. */
export type Outcome<Answer = unknown> =
  | { end: 'done'; answer?: Answer }
  /** Nothing was changed: it can be sent again as it is, or mended. */
  | { end: 'refused'; reason: string }
  /** No answer came, so it may have been made all the same. Sent again it might be made twice. */
  | { end: 'unknown'; reason: string };

interface Clues<Answer> {
  /** The reason in an answer that refuses, where the service says "200 OK" all the same. */
  refusalIn?: (answer: Answer) => string | undefined;
  /** The service says in words for people why it refuses. */
  hasMessage?: boolean;
  /** Looks whether the change was made although its answer was lost. Undefined: the service can't tell. */
  wasDone?: () => Promise<boolean | undefined>;
}

/** Waits for a change. Rejects only when there is nobody left to tell. */
export async function outcomeOf<Answer>(
  change: Promise<Answer>,
  { refusalIn, hasMessage, wasDone }: Clues<Answer> = {},
): Promise<Outcome<Answer>> {
  try {
    const answer = await change;
    const refusal = refusalIn?.(answer);
    return refusal === undefined ? { end: 'done', answer } : { end: 'refused', reason: refusal };
  } catch (error) {
    if (error instanceof ApiError && error.response.isUnwanted) throw error;
    const message = hasMessage ? messageOf(await readFailure(error)) : undefined;
    const reason = message || (await describeFailure(error));
    if (getErrorKind(error) !== ErrorKind.MayBeDone) return { end: 'refused', reason };

    const isDone = await wasDone?.().catch(() => undefined);
    if (isDone === undefined) return { end: 'unknown', reason };
    return isDone ? { end: 'done' } : { end: 'refused', reason: NOT_DONE };
  }
}

/**
 * For a change that says how things are to be, and so does nothing more when it's sent twice: it is, if the
 * first answer gets lost.
 */
export const outcomeOfRepeatable = <Answer>(send: () => Promise<Answer>) =>
  outcomeOf(send(), { wasDone: () => send().then(() => true) });

const NOT_DONE = "This didn't go through. Please try again.";
