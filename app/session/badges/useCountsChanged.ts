import { useHubEvent } from 'app/foundation/hubEvents';
import { useAppSelector } from 'app/foundation/state';
import { getCurrentUser } from 'app/session/users';
import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 10_000;

interface CountsListener {
  /** All that the questions have brought so far. */
  known: unknown;
  /** Of one company, or else of all. */
  companyKey?: string;
  ask: () => void;
}

/**
 * Asks again when the hub tells that something else waits for this person: whoever allows no notifications hears of a
 * new message only so. But some services tell it whenever messages are read, and to ask for them is to read them. So
 * that this comes to an end, each question that brings nothing new has the next one wait longer.
 */
export function useCountsChanged({ known, companyKey, ask }: CountsListener): void {
  const userKey = useAppSelector(getCurrentUser)?.UserKey;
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

  useHubEvent('realTimeHub', 'BadgeCountsChanged', (company, person) => {
    const isMeant = person === userKey && (companyKey === undefined || company === companyKey);
    if (!isMeant || next.current !== undefined) return;
    const waitMs = askedAt.current + pauseMs.current - performance.now();
    if (waitMs > 0) next.current = setTimeout(() => askNow(), waitMs);
    else askNow();
  });
}
