import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { CloseableBanner, IconColorType } from 'app/kit';
import { clearFilters, type FilterPages, setShowBlockedSwapOptions } from '../state';
import { isListFiltered } from './useListFilter';

type FilterBannerProps = { page: FilterPages; onDismiss?: () => void };

/** Says that a list is filtered, for as long as it is. Closing it shows the whole list. */
export function FilterBanner({ page, onDismiss }: FilterBannerProps) {
  const dispatch = useThunkDispatch();
  const isFiltered = useAppSelector((state) => isListFiltered(state, page));

  function showAll() {
    dispatch(clearFilters(page));
    dispatch(setShowBlockedSwapOptions(false));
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
