import { type DozaraDate, getToday } from 'app/foundation/dates';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useNavEvents } from 'app/session/navigation';
import { useEffect, useMemo } from 'react';
import { filterTwoWaySwapAssignments } from '../filters/filterSwaps';
import { useListFilter } from '../filters/useListFilter';
import { type FilterPages, getTwoWaySwaps } from '../state';
import { resetTwoWaySwaps, type TwoWaySource } from './fetchTwoWaySwaps';
import {
  loadMoreTwoWaySwaps,
  refreshTwoWaySwaps,
  retryTwoWaySwaps,
  startTwoWaySwaps,
} from './loadTwoWaySwaps';

export const DID_PRESS_SNAP_TO_TODAY = 'DID_PRESS_SNAP_TO_TODAY';

/** The days of a source for as long as its screen is open, as `SwapTwoWaySelect` takes them. */
export function useTradeDays(source: TwoWaySource, filterPage: FilterPages) {
  const dispatch = useThunkDispatch();
  const swaps = useAppSelector((state) => getTwoWaySwaps(state, source.key));
  const { keys, areBlockedIncluded } = useListFilter(filterPage);
  const days = useMemo(
    () => filterTwoWaySwapAssignments(swaps.days, keys, areBlockedIncluded),
    [swaps.days, keys, areBlockedIncluded],
  );

  useEffect(
    function loadWhileOpen() {
      dispatch(startTwoWaySwaps(source));
      return () => void dispatch(resetTwoWaySwaps(source.key));
    },
    [dispatch, source],
  );
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name !== DID_PRESS_SNAP_TO_TODAY) return;
      dispatch(startTwoWaySwaps(source, getToday(), source.daysFromToday));
    },
    onNavigationDidFocus() {
      // The same assignment may have been left in another tab, and its days with it.
      if (swaps.days.size === 0) dispatch(loadMoreTwoWaySwaps(source, 'later'));
    },
  });

  return {
    days,
    filterPage,
    loadMore: (direction: 'later' | 'earlier') => dispatch(loadMoreTwoWaySwaps(source, direction)),
    onRefresh: (day: DozaraDate) => dispatch(refreshTwoWaySwaps(source, day)),
    onRetry: () => dispatch(retryTwoWaySwaps(source)),
    swaps,
  };
}
