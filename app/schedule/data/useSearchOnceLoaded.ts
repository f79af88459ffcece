import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useEffect, useEffectEvent } from 'react';
import { getNewApiShowScheduleSearch } from '../state/scheduleStateSelectors';
import { isStaffScheduleSearchVisible, toggleScheduleSearchVisible } from '../state/search';

/** Opens the search that was asked for while there was nothing to search yet. Later loads leave it alone. */
export function useSearchOnceLoaded(isLoaded: boolean): void {
  const dispatch = useThunkDispatch();
  const isAskedFor = useAppSelector(getNewApiShowScheduleSearch);
  const isVisible = useAppSelector(isStaffScheduleSearchVisible);

  const openSearch = useEffectEvent(() => {
    if (!isVisible) dispatch(toggleScheduleSearchVisible());
  });

  useEffect(
    function openOnceLoaded() {
      if (isAskedFor && isLoaded) openSearch();
    },
    [isAskedFor, isLoaded],
  );
}
