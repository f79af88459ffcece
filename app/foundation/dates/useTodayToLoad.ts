import { useEffect, useState } from 'react';
import type { DozaraDate } from './DozaraDate';
import { getNow, useToday } from './today';

const SPREAD_MS = 30_000;

/**
 * As `useToday`, for what the service is then asked for. Midnight comes to all phones in the same second: where the day
 * begins on an open page, each waits some seconds of its own.
 */
export function useTodayToLoad(zone?: string): DozaraDate {
  const today = useToday(zone);
  const [shown, show] = useState(today);
  const isYesterday = shown.addDays(1).isSameDayAs(today);
  const isWaiting = isYesterday && getNow(zone).minutesSince(today) < 1;
  if (!isWaiting && shown !== today) show(today);

  useEffect(
    function waitAWhile() {
      if (!isWaiting) return undefined;
      const timer = setTimeout(() => show(today), Math.random() * SPREAD_MS);
      return () => clearTimeout(timer);
    },
    [isWaiting, today],
  );
  return isWaiting ? shown : today;
}
