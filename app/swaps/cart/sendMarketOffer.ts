import { tellFailure } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { endSwap } from '../endings';
import { submitSwapMarketStaffApplyForShift } from '../market/marketActions';
import { getSwapCartState, SwapCartType } from '../state';
import type { SwapCartAction } from '../state/cart';
import { tellRefusal } from './tellRefusal';

const cartType = SwapCartType.SwapMarket;
const meta = { cartType };

/** Sends what the person offers for a posted shift, once, and leads on. `routeKey` is that of the cart. */
export function sendMarketOffer(routeKey: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const companyKey = getSelectedCompanyKey(getState());
    const { entries, isSubmitting } = getSwapCartState(getState(), cartType);
    const [offer] = entries;
    if (!offer || isSubmitting) return;
    const tell = (action: SwapCartAction) => dispatch(action);

    tell({ type: 'SUBMIT_SWAP_CART_PENDING', payload: undefined, meta });
    const outcome = await dispatch(submitSwapMarketStaffApplyForShift(offer));
    if (getSelectedCompanyKey(getState()) !== companyKey) return;
    if (outcome.end !== 'done') {
      tell({ type: 'SUBMIT_SWAP_CART_REJECTED', payload: undefined, meta });
      tellFailure('Error', outcome);
      return;
    }
    const response = { ...outcome.answer, IsValid: outcome.answer?.IsValid !== false };
    const sent = [offer.bundleKey];
    tell({ type: 'SUBMIT_SWAP_CART_FULFILLED', payload: { response, sent }, meta });
    if (response.IsValid) await dispatch(endSwap('shiftAskedFor', { routeKey }));
    else dispatch(tellRefusal('Error', response, { routeKey, cartType }));
  };
}
