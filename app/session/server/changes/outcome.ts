import { signedOut } from 'app/foundation/errors';
import { audience } from 'app/kit';
import { tellNotSaved } from 'app/session/auth';
import {
  describeFailure,
  describeKind,
  ErrorKind,
  getErrorKind,
  getHttpStatus,
  isUnwanted,
} from '../answers/errorWords';
import { messageOf, readFailure } from '../answers/responses';
import { type Act, getOwnAct, isOfPersonHere, withItsNames, within } from './act';
import { noteEndedChange } from './endedChanges';
import {
  isTriedAgain,
  keepUnheard,
  type Look,
  look,
  nameFor,
  oneAtATime,
  wasDoneEarlier,
} from './onlyOnce';

/** How a change ended. `reason` says what happened and what to do, and to what, if that isn't in view any more. */
export type Outcome<Answer = unknown> =
  | { end: 'done'; answer?: Answer }
  /** Nothing was changed: it can be sent again as it is, or mended. */
  | { end: 'refused'; reason: string; act?: Act }
  /** No answer came, so it may have been made all the same. Sent again it might be made twice. */
  | { end: 'unknown'; reason: string; act?: Act };

/** What is changed, such as `swap/cancel 7`: whoever presses for the same once more hears how the first try ends. */
type Named =
  /** It would be made twice if it were sent twice: after a lost answer another try only looks, until the first has had time enough. */
  | {
      once: string;
      ends?: never;
      /** People may not see yet that it's done: whoever does the same again has it looked for first. */
      isSeenLate?: boolean;
    }
  /** It leads one way, as a decision does, and does nothing more when sent again. After a lost answer another try looks first. */
  | { ends: string; once?: never; isSeenLate?: never }
  /** It sets what may be set otherwise right after: each press is sent. */
  | { isSetting: true; once?: never; ends?: never; isSeenLate?: never };

interface Clues<Answer> {
  /** The reason in an answer that refuses, where the service says "200 OK" all the same. */
  refusalIn?: (answer: Answer) => string | undefined;
  /** The service says in words for people why it refuses. */
  hasMessage?: boolean;
  /** Looks whether the change was made although its answer was lost. Undefined: the service can't tell. */
  wasDone?: Look;
}

/** Calls after a first pause need `within(act, …)`: only those before it belong to the act by themselves. */
type Send<Answer> = (act: Act) => Promise<Answer>;

/**
 * Sends a change in the company in which it was pressed, and waits for its end. Rejects only when there is
 * nobody left to tell.
 */
export function outcomeOf<Answer>(
  send: Send<Answer>,
  clues: Named & Clues<Answer>,
  act: Act = getOwnAct(),
): Promise<Outcome<Answer>> {
  const { once, ends = once } = clues;
  if (ends === undefined) return toldToSender(act, () => sendFor(act, send, clues));
  const name = nameFor(act, ends);

  function lookNextTime(openFor: number) {
    const openUntil = Date.now() + openFor;
    keepUnheard(name, { wasDone: clues.wasDone, openUntil, isRepeatable: once === undefined });
  }

  async function sendUnlessDone(): Promise<Outcome<Answer>> {
    const isSecondTry = isTriedAgain(name);
    const isDoneAlready = await wasDoneEarlier(name, act);
    if (isDoneAlready) return { end: 'done' };
    if (isDoneAlready === undefined) return { end: 'unknown', reason: withItsNames(act, NOT_YET) };

    const outcome = await sendFor(act, send, clues, lookNextTime);
    // Refused, since the first try was late, and has come through by now.
    const isLate = isSecondTry && outcome.end === 'refused';
    return isLate && (await wasFound(clues.wasDone, act)) ? { end: 'done' } : outcome;
  }

  return toldToSender(act, () =>
    oneAtATime(name, async () => {
      const outcome = await sendUnlessDone();
      if (clues.isSeenLate && outcome.end === 'done') lookNextTime(0);
      return outcome;
    }),
  );
}

/**
 * For a change that says how things are to be, and may be taken back at once, such as a switch: each press is sent, and
 * once more if its answer gets lost.
 */
export const outcomeOfRepeatable = <Answer>(
  send: () => Promise<Answer>,
  act?: Act,
): Promise<Outcome<Answer>> =>
  outcomeOf(send, { wasDone: () => sendOnceMore(send), isSetting: true }, act);

const sendOnceMore = (send: () => Promise<unknown>) =>
  send().then(
    () => true,
    () => undefined,
  );

async function toldToSender<Answer>(act: Act, end: () => Promise<Outcome<Answer>>) {
  const outcome = await end().catch((error) => {
    tellNotSaved(false);
    throw error;
  });
  // Whoever has lost their session has no page left that would tell it, and the next person mustn't hear of it.
  if (!audience.isThere() || !isOfPersonHere(act)) {
    if (outcome.end !== 'done') tellNotSaved(outcome.end === 'refused');
    throw signedOut();
  }
  return outcome.end === 'done' ? outcome : { ...outcome, act };
}

async function sendFor<Answer>(
  act: Act,
  send: Send<Answer>,
  { refusalIn, hasMessage, wasDone }: Clues<Answer>,
  /** Nobody saw it made, and for `openFor` milliseconds it still may be. */
  onUnheard?: (openFor: number) => void,
): Promise<Outcome<Answer>> {
  try {
    const answer = await within(act, () => send(act)).finally(noteEndedChange);
    const refusal = refusalIn?.(answer);
    // Some services do it without a word.
    const isDone = answer === null && refusal !== undefined && (await wasFound(wasDone, act));
    if (refusal === undefined || isDone) return { end: 'done', answer };
    return { end: 'refused', reason: withItsNames(act, refusal) };
  } catch (error) {
    if (isUnwanted(error)) {
      // They may sign in again, and do the same once more.
      onUnheard?.(LONGEST_DELAY_MS);
      throw error;
    }
    if (!isLeftOpen(error)) {
      const message = hasMessage ? messageOf(await readFailure(error)) : undefined;
      const reason = message || (await describeFailure(error));
      return { end: 'refused', reason: withItsNames(act, reason) };
    }
    const isDone = await lookUntilKnown(wasDone, act);
    if (isDone) return { end: 'done' };
    const hasFailed = isDone === false && hasEnded(error);
    onUnheard?.(hasFailed ? 0 : LONGEST_DELAY_MS);
    return hasFailed
      ? { end: 'refused', reason: withItsNames(act, FAILED) }
      : { end: 'unknown', reason: withItsNames(act, UNSURE) };
  }
}

/** The end of a question that is told like that of a change, but changes nothing. `press`: of the change that waits for it. */
export async function answerTo<Answer>(
  question: Promise<Answer>,
  press?: Act,
): Promise<Outcome<Answer>> {
  const act = press ?? getOwnAct();
  try {
    return { end: 'done', answer: await question };
  } catch (error) {
    if (isUnwanted(error)) throw error;
    if (!audience.isThere()) {
      if (press) tellNotSaved(true);
      throw signedOut();
    }
    return { end: 'refused', reason: withItsNames(act, await describeFailure(error)), act };
  }
}

const UNSURE = describeKind(ErrorKind.MayBeDone);
const FAILED = describeKind(ErrorKind.ServiceFailed);
/** What the service hasn't done by then, it won't do any more. */
const LONGEST_DELAY_MS = 60_000;
/** Whoever tries again hears why nothing happens, and until when. */
const NOT_YET =
  'No answer came from Dozara yet, and your first try may still go through. Please wait a minute, then try again.';

/**
 * Whether the service may have done it, or may still do it: it never answered, or failed on the way, or the app
 * has stopped listening, as it does once another work role is chosen.
 */
const isLeftOpen = (error: unknown) =>
  getErrorKind(error) === ErrorKind.MayBeDone ||
  (getHttpStatus(error) ?? 0) >= 500 ||
  (error as Partial<Error> | null)?.name === 'AbortError';

/** A gateway, or a service that is cut off, may still be waited for by others. This one says itself that it has ended. */
function hasEnded(error: unknown): boolean {
  const status = getHttpStatus(error) ?? 0;
  return status >= 500 && ![502, 503, 504].includes(status);
}

const wasFound = (wasDone: Look | undefined, act: Act) => look(wasDone, act).catch(() => false);

/** Before each look: a service that is late may still be at it, and a connection that is lost may come back. */
const PAUSES_MS = [0, 1500, 3000];
/** Where nothing answers, nobody waits for three looks. */
const LONGEST_LOOK_MS = 5000;

/** False only if somebody has looked: without a connection, nobody can tell that nothing is there. */
async function lookUntilKnown(wasDone: Look | undefined, act: Act): Promise<boolean | undefined> {
  const begunAt = Date.now();
  let isDone: boolean | undefined;
  for (const pause of PAUSES_MS) {
    if (pause) await new Promise((resolve) => setTimeout(resolve, pause));
    const [seen] = await Promise.allSettled([look(wasDone, act)]);
    // Whoever couldn't look hasn't seen that it's missing.
    isDone = seen.status === 'fulfilled' ? seen.value : undefined;
    const isOpen = seen.status === 'rejected' || isDone === false;
    if (!isOpen || Date.now() - begunAt > LONGEST_LOOK_MS) break;
  }
  return isDone;
}
