import type { DozaraDate } from 'app/foundation/dates';
import { useState } from 'react';
import { findDayFrom, type ScheduleRows } from './scheduleRows';

const TIME_TO_BEGIN_MS = 500;

/**
 * Where the list begins. Until it has measured its rows, it would miss that day if an answer changed those above: it
 * begins anew then. Later it stays there by itself.
 */
export function useFirstIndex(schedule: ScheduleRows, selectedDay: DozaraDate): number {
  const [{ day, until }] = useState(() => ({
    day: selectedDay,
    until: Date.now() + TIME_TO_BEGIN_MS,
  }));
  const latest = findDayFrom(schedule, day) ?? 0;
  const [index, setIndex] = useState(latest);
  if (index === latest || Date.now() > until) return index;
  setIndex(latest);
  return latest;
}
