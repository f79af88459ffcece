import { HeaderMenuRefreshButton, MultiHeaderMenuButtonRow } from 'app/kit';
import type { ScreenContext } from 'app/session/navigation';
import { SwapFilterButton } from '../filters/FilterHeaderIcon';
import type { FilterPages } from '../state';
import { marketPageOptions } from './marketName';

/** The header above all that is on offer. */
export const marketScheduleOptions = (filterPage: FilterPages) => (context: ScreenContext) => ({
  ...marketPageOptions()(context),
  headerRight: () => (
    <MultiHeaderMenuButtonRow>
      <SwapFilterButton filterPage={filterPage} />
      <HeaderMenuRefreshButton />
    </MultiHeaderMenuButtonRow>
  ),
});
