import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { endSwap } from '../endings';
import { getSwapCartState, SwapCartType } from '../state';
import { clearSwapCartItems } from './cartActions';

/** Nothing is thrown away without a question. */
export function discardSwapCart(cartType: SwapCartType, routeKey: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { entries } = getSwapCartState(getState(), cartType);
    if (entries.length && (await askToDiscard()) !== 'ok') return;
    dispatch(clearSwapCartItems(cartType));
    const isOffer = cartType === SwapCartType.SwapMarket;
    await dispatch(endSwap(isOffer ? 'offerDiscarded' : 'cartDiscarded', { routeKey }));
  };
}

const askToDiscard = () =>
  DismissibleAlert.ask(
    'Clear Swapping Cart',
    'Are you sure you wish to discard all swaps in your cart?',
    { okLabel: 'Proceed', cancelLabel: 'Go Back' },
  );
