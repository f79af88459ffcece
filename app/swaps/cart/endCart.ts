import type { AppThunk, RootState } from 'app/foundation/state';
import { getNavParameters, type NavRoute, navigationSelectors } from 'app/session/place';
import { endSwap } from '../endings';
import { type CreateSwapEntry, getSwapCartState, SWAPS_CART, type SwappedEntry } from '../state';

/** From an assignment to the cart. */
const STEPS = ['SwapSelectType', 'SwapSelectStaff', 'SwapTwoWay'];

interface EndedCart {
  cartKey: string;
  routeKey: string;
  /** What it held. */
  entries: readonly CreateSwapEntry[];
}

/** Once all of it was sent or thrown away: it may have been filled, and be open, on several tabs. */
export const endCart =
  (ending: Parameters<typeof endSwap>[0], { routeKey, ...cart }: EndedCart): AppThunk =>
  (dispatch, getState) => {
    const open = navigationSelectors.getOpenRoutes(getState());
    const others = open.filter(isOpenFor(cart, getState())).map(({ key }) => key);
    dispatch(endSwap(ending, routeKey, others));
  };

function isOpenFor({ cartKey, entries }: Omit<EndedCart, 'routeKey'>, state: RootState) {
  const keys = entries.map(({ scheduleEntry }) => scheduleEntry.ScheduleKey);
  // Others may have joined the cart meanwhile.
  const isEmpty = getSwapCartState(state, cartKey).entries.length === 0;
  return (route: NavRoute): boolean => {
    const params = getNavParameters<{ scheduleEntry: SwappedEntry; cartKey: string }>(route);
    if (route.name === 'SwapCart') return isEmpty && (params.cartKey ?? SWAPS_CART) === cartKey;
    return STEPS.includes(route.name) && keys.includes(params.scheduleEntry?.ScheduleKey);
  };
}
