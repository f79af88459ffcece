import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useEffect, useEffectEvent } from 'react';
import { setNewApiShowScheduleSearch } from '../../state/appStateActions';
import { getNewApiShowScheduleSearch } from '../../state/scheduleStateSelectors';
import { isStaffScheduleSearchVisible, toggleScheduleSearchVisible } from '../../state/search';

/** While there is nothing to search yet, the bar waits for it. A second press opens or closes it at once. */
export const toggleSearch = (): AppThunk => (dispatch, getState) => {
  const isOpenOrAskedFor =
    isStaffScheduleSearchVisible(getState()) || getNewApiShowScheduleSearch(getState());
  dispatch(isOpenOrAskedFor ? toggleScheduleSearchVisible() : setNewApiShowScheduleSearch(true));
};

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
