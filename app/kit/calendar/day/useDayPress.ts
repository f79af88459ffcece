import { DozaraDate } from 'app/foundation/dates';
import { useCallback, useLayoutEffect, useRef } from 'react';

/** The days of a calendar keep their handler, and so need not be drawn again with their owner. */
export function useDayPress(onPressDay: (day: DozaraDate) => void): (dayKey: string) => void {
  const latest = useRef(onPressDay);
  useLayoutEffect(function keepLatest() {
    latest.current = onPressDay;
  });
  return useCallback((dayKey) => latest.current(new DozaraDate(dayKey)), []);
}
