import { useState } from 'react';
import type { DozaraDate } from './DozaraDate';
import { useTodayToLoad } from './useTodayToLoad';

/**
 * The day that a page shows: today, also past midnight, unless another was chosen. Once that day has come
 * it is today like any other: whoever looked tomorrow up doesn't find it there as yesterday.
 */
export function useDayOnShow(): [day: DozaraDate, chooseDay: (day?: DozaraDate) => void] {
  const today = useTodayToLoad();
  const [chosen, choose] = useState<DozaraDate>();
  if (chosen?.isSameDayAs(today)) choose(undefined);
  return [chosen ?? today, choose];
}
