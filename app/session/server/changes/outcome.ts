import { ApiError } from 'app/foundation/errors';
import {
  describeFailure,
  describeKind,
  ErrorKind,
  getErrorKind,
  getHttpStatus,
  isUnwanted,
} from '../answers/errorWords';
import { messageOf, readFailure } from '../answers/responses';
import { type Act, getNameElsewhere, getOwnAct, isOfPersonHere, within } from './act';
import { keepUnheard, type Look, look, nameFor, oneAtATime, wasDoneEarlier } from './onlyOnce';

/** How a change ended. `reason` says what happened and what to do, and in which company if it isn't the open one. */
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
  wasDone?: Look;
  /**
   * Names what must not be made twice, such as one punch: after a lost answer another try only looks, until
   * the first has had time enough.
   */
  once?: string;
}

/**
 * Sends a change in the company in which it was pressed, and waits for its end. Rejects only when there is
 * nobody left to tell.
 */
export async function outcomeOf<Answer>(
  send: () => Promise<Answer>,
  clues: Clues<Answer> = {},
  act: Act = getOwnAct(),
): Promise<Outcome<Answer>> {
  const outcome = await endOf(act, send, clues);
  // Whoever has signed out meanwhile isn't told, nor is the next person on this phone.
  if (!isOfPersonHere(act)) throw new ApiError({ status: -1, isUnwanted: true }, '', '');
  return outcome;
}

function endOf<Answer>(
  act: Act,
  send: () => Promise<Answer>,
  clues: Clues<Answer>,
): Promise<Outcome<Answer>> {
  const { once, wasDone } = clues;
  if (once === undefined) return sendFor(act, send, clues);
  const name = nameFor(act, once);
  return oneAtATime(name, async function sendUnlessDone() {
    const isDoneAlready = await wasDoneEarlier(name, act);
    if (isDoneAlready) return { end: 'done' };
    if (isDoneAlready === undefined) return { end: 'unknown', reason: inItsCompany(act, NOT_YET) };
    const outcome = await sendFor(act, send, clues);
    if (outcome.end === 'unknown') keepUnheard(name, wasDone);
    return outcome;
  });
}

async function sendFor<Answer>(
  act: Act,
  send: () => Promise<Answer>,
  { refusalIn, hasMessage, wasDone }: Clues<Answer>,
): Promise<Outcome<Answer>> {
  try {
    const answer = await within(act, send);
    const refusal = refusalIn?.(answer);
    // Some services do it without a word.
    const isDone = answer === null && refusal !== undefined && (await wasFound(wasDone, act));
    if (refusal === undefined || isDone) return { end: 'done', answer };
    return { end: 'refused', reason: inItsCompany(act, refusal) };
  } catch (error) {
    if (isUnwanted(error)) throw error;
    if (!isLeftOpen(error)) {
      const message = hasMessage ? messageOf(await readFailure(error)) : undefined;
      const reason = message || (await describeFailure(error));
      return { end: 'refused', reason: inItsCompany(act, reason) };
    }
    const isDone = await lookUntilKnown(wasDone, act);
    return isDone ? { end: 'done' } : { end: 'unknown', reason: inItsCompany(act, UNSURE) };
  }
}

/**
 * For a change that says how things are to be, and so does nothing more when it's sent twice: it is, if the
 * first answer gets lost.
 */
export const outcomeOfRepeatable = <Answer>(send: () => Promise<Answer>, act?: Act) =>
  outcomeOf(send, { wasDone: () => sendOnceMore(send) }, act);

const sendOnceMore = (send: () => Promise<unknown>) =>
  send().then(
    () => true,
    () => undefined,
  );

/** The end of a question that is told like that of a change, but changes nothing. */
export async function answerTo<Answer>(
  question: Promise<Answer>,
  act: Act = getOwnAct(),
): Promise<Outcome<Answer>> {
  try {
    return { end: 'done', answer: await question };
  } catch (error) {
    if (isUnwanted(error)) throw error;
    return { end: 'refused', reason: inItsCompany(act, await describeFailure(error)) };
  }
}

const UNSURE = describeKind(ErrorKind.MayBeDone);
/** Whoever tries again hears why nothing happens, and until when. */
const NOT_YET =
  'No answer came from Dozara yet, and your first try may still go through. Please wait a minute, then try again.';

/** What is told of an act: it names the company, if the person has another one in view by now. */
export function inItsCompany(act: Act, told: string): string {
  const name = getNameElsewhere(act);
  return name ? `${name}: ${told}` : told;
}

/**
 * Whether the service may have done it, or may still do it: it never answered, or failed on the way, or the app
 * has stopped listening, as it does once another work role is chosen.
 */
const isLeftOpen = (error: unknown) =>
  getErrorKind(error) === ErrorKind.MayBeDone ||
  (getHttpStatus(error) ?? 0) >= 500 ||
  (error as Partial<Error> | null)?.name === 'AbortError';

const wasFound = (wasDone: Look | undefined, act: Act) => look(wasDone, act).catch(() => false);

/** Before each look: a service that is late may still be at it, and a connection that is lost may come back. */
const PAUSES_MS = [0, 1500, 3000];
/** Where nothing answers, nobody waits for three looks. */
const LONGEST_LOOK_MS = 5000;

async function lookUntilKnown(wasDone: Look | undefined, act: Act): Promise<boolean | undefined> {
  const begunAt = Date.now();
  let isDone: boolean | undefined;
  for (const pause of PAUSES_MS) {
    if (pause) await new Promise((resolve) => setTimeout(resolve, pause));
    isDone = await wasFound(wasDone, act);
    if (isDone !== false || Date.now() - begunAt > LONGEST_LOOK_MS) break;
  }
  return isDone;
}
