import { HeaderMenuRefreshButton, MultiHeaderMenuButtonRow } from 'app/kit';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { SwapFilterButton } from '../filters/FilterHeaderIcon';
import type { FilterPages } from '../state';

/** The header above all that is on offer. */
export const marketScheduleOptions = (filterPage: FilterPages) => (context: ScreenContext) => ({
  ...detailsOptions('Available Shifts')(context),
  headerRight: () => (
    <MultiHeaderMenuButtonRow>
      <SwapFilterButton filterPage={filterPage} />
      <HeaderMenuRefreshButton />
    </MultiHeaderMenuButtonRow>
  ),
});
