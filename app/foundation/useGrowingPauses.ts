import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 10_000;

interface Question {
  /** All that it has brought so far. */
  known: unknown;
  ask: () => void;
}

/**
 * For events that a question may itself cause: some services tell it whenever messages are read, and to ask for them is
 * to read them. So that this comes to an end, each question that brings nothing new has the next one wait longer.
 */
export function useGrowingPauses({ known, ask }: Question): () => void {
  const pauseMs = useRef(0);
  const askedAt = useRef(0);
  const next = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(
    function waitNoLongerAfterNews() {
      pauseMs.current = 0;
    },
    [known],
  );
  useEffect(() => () => clearTimeout(next.current), []);

  const askNow = useEffectEvent(function askNow() {
    next.current = undefined;
    // Whoever comes back has all of it asked anew.
    if (AppState.currentState === 'background') return;
    askedAt.current = performance.now();
    pauseMs.current = Math.min(Math.max(FIRST_PAUSE_MS, pauseMs.current * 2), LONGEST_PAUSE_MS);
    ask();
  });

  return function askOnceDue() {
    if (next.current !== undefined) return;
    const waitMs = askedAt.current + pauseMs.current - performance.now();
    if (waitMs > 0) next.current = setTimeout(() => askNow(), waitMs);
    else askNow();
  };
}
