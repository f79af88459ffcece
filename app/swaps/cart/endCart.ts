import type { AppThunk, RootState } from 'app/foundation/state';
import { getNavParameters, navigationSelectors } from 'app/session/place';
import { endSwap } from '../endings';
import { findOpenSteps, STEPS_TO_CART } from '../openSteps';
import { type CreateSwapEntry, getSwapCartState, SWAPS_CART } from '../state';

interface EndedCart {
  cartKey: string;
  routeKey: string;
  /** What it held. */
  entries: readonly CreateSwapEntry[];
}

/** Once all of it was sent or thrown away: it may have been filled, and be open, on several tabs. */
export const endCart =
  (ending: Parameters<typeof endSwap>[0], { routeKey, cartKey, entries }: EndedCart): AppThunk =>
  (dispatch, getState) => {
    const shifts = entries.map((swap) => swap.scheduleEntry);
    // What was thrown away can still be split or posted.
    const steps = ending === 'cartSent' ? undefined : STEPS_TO_CART;
    const others = findOpenSteps(getState(), shifts, steps);
    dispatch(endSwap(ending, routeKey, [...findOpenCarts(getState(), cartKey), ...others]));
  };

function findOpenCarts(state: RootState, cartKey: string): string[] {
  // Others may have joined the cart meanwhile.
  if (getSwapCartState(state, cartKey).entries.length > 0) return [];
  const open = navigationSelectors.getOpenRoutes(state).filter((route) => {
    const params = getNavParameters<{ cartKey: string }>(route);
    return route.name === 'SwapCart' && (params.cartKey ?? SWAPS_CART) === cartKey;
  });
  return open.map(({ key }) => key);
}
