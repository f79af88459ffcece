import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { type RootState, useThunkDispatch } from './state';

/** After so long, people want to know what they are waiting for. */
const PATIENCE_MS = 5000;

type TryAgain = () => void;

const waits = new Set<TryAgain>();
let overdue: readonly TryAgain[] = [];
const listeners = new Set<() => void>();

function setOverdue(next: readonly TryAgain[]): void {
  overdue = next;
  for (const listen of listeners) listen();
}

/** The splash offers another try once this takes long. The returned function ends the wait. */
function beginWait(tryAgain: TryAgain): () => void {
  waits.add(tryAgain);
  const timer = setTimeout(function tellPerson() {
    if (waits.has(tryAgain)) setOverdue([...overdue, tryAgain]);
  }, PATIENCE_MS);

  return () => {
    clearTimeout(timer);
    waits.delete(tryAgain);
    if (overdue.includes(tryAgain)) setOverdue(overdue.filter((one) => one !== tryAgain));
  };
}

/** Whoever signs out waits for nothing more, and the next person never did. */
export function forgetWaits(): void {
  waits.clear();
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
      ask(question.signal).then(settleWith(resolve), settleWith(reject));
    }
    begin();
  });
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
export function useOverdueWait(): TryAgain | undefined {
  const waits = useSyncExternalStore(listen, () => overdue);
  if (!waits.length) return undefined;
  return () => {
    for (const tryAgain of waits) tryAgain();
  };
}

function listen(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
