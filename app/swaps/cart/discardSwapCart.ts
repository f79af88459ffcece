import type { useScreenQuestion } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { endSwap } from '../endings';
import { getSwapCartState, SwapCartType } from '../state';
import { clearSwapCartItems } from './cartActions';
import { endCart } from './endCart';

interface CartScreen {
  routeKey: string;
  ask: ReturnType<typeof useScreenQuestion>;
}

/** Nothing is thrown away without a question. */
export function discardSwapCart(
  cartType: SwapCartType,
  { routeKey, ask }: CartScreen,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { entries } = getSwapCartState(getState(), cartType);
    if (entries.length && !(await ask(...DISCARD))) return;
    dispatch(clearSwapCartItems(cartType));
    const isOffer = cartType === SwapCartType.SwapMarket;
    await dispatch(
      isOffer ? endSwap('offerDiscarded', routeKey) : endCart('cartDiscarded', routeKey, entries),
    );
  };
}

const DISCARD: Parameters<CartScreen['ask']> = [
  'Clear Swapping Cart',
  'Are you sure you wish to discard all swaps in your cart?',
  { okLabel: 'Proceed', cancelLabel: 'Go Back' },
];
