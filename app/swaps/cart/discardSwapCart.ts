import type { useScreenQuestion } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { getSwapCartState, SWAPS_CART } from '../state';
import { clearSwapCartItems } from './cartActions';
import { endCart } from './endCart';

interface CartScreen {
  routeKey: string;
  ask: ReturnType<typeof useScreenQuestion>;
}

/** Nothing is thrown away without a question. */
export function discardSwapCart(
  cartKey: string,
  { routeKey, ask }: CartScreen,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { entries } = getSwapCartState(getState(), cartKey);
    if (entries.length && !(await ask(...DISCARD))) return;
    dispatch(clearSwapCartItems(cartKey));
    const ending = cartKey === SWAPS_CART ? 'cartDiscarded' : 'offerDiscarded';
    dispatch(endCart(ending, { cartKey, routeKey, entries }));
  };
}

const DISCARD: Parameters<CartScreen['ask']> = [
  'Clear Swapping Cart',
  'Are you sure you wish to discard all swaps in your cart?',
  { okLabel: 'Proceed', cancelLabel: 'Go Back' },
];
