import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { type RootState, useThunkDispatch } from './state';

/** After so long, people want to know what they are waiting for. */
const PATIENCE_MS = 5000;
/** After so long without a press or a slow answer, the service may be quick again. */
const BUSY_MS = 300_000;
const LONGEST_MS = 60_000;

type TryAgain = () => void;

interface Wait {
  tryAgain: TryAgain;
  isOffered: boolean;
  askedAt: number;
  offerLater: () => void;
}

/** Somebody has waited for long. What they can do about it comes later, once they have done it. */
export interface OverdueWait {
  tryAgain?: TryAgain;
}

const waits = new Set<Wait>();
let overdue: readonly Wait[] = [];
let notice: OverdueWait | undefined;
const listeners = new Set<() => void>();
const QUICK = { at: Number.NEGATIVE_INFINITY, patienceMs: PATIENCE_MS };
let service = QUICK;

const getPatience = () => (Date.now() - service.at < BUSY_MS ? service.patienceMs : PATIENCE_MS);

function noteBusy(patienceMs: number): void {
  service = { at: Date.now(), patienceMs: Math.min(patienceMs, LONGEST_MS) };
}

/**
 * Each press gives up an answer that a busy service may be about to send. Whoever could press every five seconds would
 * never get one that takes eight: so each press doubles the time until the next.
 */
const notePress = () => noteBusy(2 * getPatience());

/** What took twelve seconds once may do so again: nobody is led to give up the next answer after ten. */
async function learnFrom<Answer>(question: Promise<Answer>): Promise<Answer> {
  const askedAt = Date.now();
  const answer = await question;
  const tookMs = Date.now() - askedAt;
  // A phone that slept meanwhile knows nothing of the service.
  if (tookMs <= LONGEST_MS && 2 * tookMs > getPatience()) noteBusy(2 * tookMs);
  return answer;
}

/** For a press on "Refresh" that would give up a question of that moment. Until it may, it waits for the same answer. */
export function mayGiveUp(askedAt: number): boolean {
  if (Date.now() - askedAt < getPatience()) return false;
  notePress();
  return true;
}

function tryAllAgain(): void {
  notePress();
  const offered = overdue.filter(({ isOffered }) => isOffered);
  for (const wait of offered) wait.askedAt = Date.now();
  for (const wait of waits) wait.offerLater();
  setOverdue([...overdue]);
  for (const { tryAgain } of offered) tryAgain();
}

/**
 * To a question of that moment. A phone sends only a few at once: what was asked later may have waited behind it, and whoever
 * gives that up puts it last.
 */
export function noteAnswer(askedAt: number): void {
  for (const wait of waits) if (!wait.isOffered && askedAt < wait.askedAt) wait.offerLater();
}

function setOverdue(next: readonly Wait[]): void {
  overdue = next;
  const isOffered = next.some((wait) => wait.isOffered);
  notice = next.length ? { tryAgain: isOffered ? tryAllAgain : undefined } : undefined;
  for (const listen of listeners) listen();
}

/** The splash says so once this takes long, and offers another try. The returned function ends the wait. */
function beginWait(tryAgain: TryAgain): () => void {
  function offer() {
    wait.isOffered = true;
    if (overdue.includes(wait)) setOverdue([...overdue]);
  }
  const wait: Wait = {
    tryAgain,
    isOffered: false,
    askedAt: Date.now(),
    offerLater() {
      wait.isOffered = false;
      clearTimeout(offering);
      offering = setTimeout(offer, getPatience());
    },
  };
  waits.add(wait);
  // First of all: usually both are due at the same moment.
  let offering = setTimeout(offer, getPatience());
  const telling = setTimeout(function tellPerson() {
    if (waits.has(wait)) setOverdue([...overdue, wait]);
  }, PATIENCE_MS);

  return () => {
    clearTimeout(offering);
    clearTimeout(telling);
    waits.delete(wait);
    if (overdue.includes(wait)) setOverdue(overdue.filter((one) => one !== wait));
  };
}

/** Whoever signs out waits for nothing more, and the next person never did. */
export function forgetWaits(): void {
  waits.clear();
  service = QUICK;
  setOverdue([]);
}

/**
 * For questions that keep the whole app waiting. The answer may take its time; whoever doesn't want to
 * wait for it cancels the question and asks anew.
 */
export function askPatiently<Answer>(
  ask: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  return new Promise((resolve, reject) => {
    function begin() {
      const question = new AbortController();
      const endWait = beginWait(function askAnew() {
        question.abort();
        endWait();
        // The query cache would take the new question for the old one, which is only just ending.
        setTimeout(begin);
      });

      function settleWith<Outcome>(settle: (outcome: Outcome) => void) {
        return (outcome: Outcome) => {
          endWait();
          if (!question.signal.aborted) settle(outcome);
        };
      }
      learnFrom(ask(question.signal)).then(settleWith(resolve), settleWith(reject));
    }
    begin();
  });
}

/**
 * As `askPatiently`, but a press gives nothing up: whichever try is answered first counts. So nobody comes in later for
 * having pressed. Not for the query cache, which would take the second try for the first.
 */
export async function askWithoutGivingUp<Answer>(
  ask: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const tries: Promise<Answer>[] = [];
  const others = new AbortController();
  try {
    return await askPatiently(() => {
      tries.push(learnFrom(ask(others.signal)));
      return Promise.any(tries).catch(({ errors }: AggregateError) => Promise.reject(errors[0]));
    });
  } finally {
    others.abort();
  }
}

interface RunningQuery extends PromiseLike<unknown> {
  abort: () => void;
}

/** For a screen that shows the splash until a query has answered. */
export function useWait(
  isWaiting: boolean,
  getRunningQuery: ThunkAction<RunningQuery | undefined, RootState, undefined, UnknownAction>,
  refetch: () => void,
): void {
  const dispatch = useThunkDispatch();
  const askAnew = useEffectEvent(async function askAnew() {
    const query = dispatch(getRunningQuery);
    query?.abort();
    await query;
    refetch();
  });

  useEffect(
    function waitPatiently() {
      return isWaiting ? beginWait(() => askAnew()) : undefined;
    },
    [isWaiting],
  );
}

/** Nothing until somebody has waited for long. */
export const useOverdueWait = (): OverdueWait | undefined =>
  useSyncExternalStore(listen, () => notice);

function listen(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
