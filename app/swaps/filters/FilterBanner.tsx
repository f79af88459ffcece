import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { CloseableBanner, IconColorType } from 'app/kit';
import { useEffect } from 'react';
import { clearFilters, FilterPages, setShowBlockedSwapOptions } from '../state';
import { hasBlockedOptions, isListFiltered } from './useListFilter';

type FilterBannerProps = { page: FilterPages; onDismiss?: () => void };

/** Says that a list is filtered, for as long as it is. Closing it shows the whole list. */
export function FilterBanner({ page, onDismiss }: FilterBannerProps) {
  const dispatch = useThunkDispatch();
  const isFiltered = useAppSelector((state) => isListFiltered(state, page));

  useEffect(
    function endFilterOfOtherWay() {
      const other = otherWays[page];
      if (other) dispatch(clearFilters(other));
    },
    [dispatch, page],
  );

  function showAll() {
    dispatch(clearFilters(page));
    if (hasBlockedOptions(page)) dispatch(setShowBlockedSwapOptions(false));
    onDismiss?.();
  }

  return (
    <CloseableBanner
      bannerColor={IconColorType.FILTER}
      iconColor={IconColorType.PRIMARY}
      isTextBold={false}
      onDismiss={showAll}
      shouldDisplay={isFiltered}
      text="Filtering Enabled"
    />
  );
}

/** Two ways of swapping the same assignment: whoever changes their mind begins with the whole list. */
const otherWays: Partial<Record<FilterPages, FilterPages>> = {
  [FilterPages.SwapStaff]: FilterPages.SwapTask,
  [FilterPages.SwapTask]: FilterPages.SwapStaff,
};
