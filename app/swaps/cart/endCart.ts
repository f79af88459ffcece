import type { AppThunk, RootState } from 'app/foundation/state';
import { getNavParameters, type NavRoute, navigationSelectors } from 'app/session/place';
import { endSwap } from '../endings';
import { type CreateSwapEntry, getSwapCartState, SwapCartType, type SwappedEntry } from '../state';

/** From an assignment to the cart. */
const STEPS = ['SwapSelectType', 'SwapSelectStaff', 'SwapTwoWay'];

/** Once these swaps were sent or thrown away: they may have been chosen on several tabs. */
export const endCart =
  (
    ending: 'cartSent' | 'cartDiscarded',
    routeKey: string,
    entries: readonly CreateSwapEntry[],
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const open = navigationSelectors.getOpenRoutes(getState());
    const others = open.filter(isOpenFor(entries, getState())).map(({ key }) => key);
    return dispatch(endSwap(ending, routeKey, others));
  };

function isOpenFor(entries: readonly CreateSwapEntry[], state: RootState) {
  const keys = entries.map(({ scheduleEntry }) => scheduleEntry.ScheduleKey);
  // Others may have joined the cart meanwhile.
  const isEmpty = getSwapCartState(state).entries.length === 0;
  return (route: NavRoute): boolean => {
    const params = getNavParameters<{ scheduleEntry: SwappedEntry; type: string }>(route);
    if (route.name === 'SwapCart') return isEmpty && params.type !== SwapCartType.SwapMarket;
    return STEPS.includes(route.name) && keys.includes(params.scheduleEntry?.ScheduleKey);
  };
}
