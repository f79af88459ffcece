import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { getOwnAct, type Outcome } from 'app/session/server';
import { type CreateSwapEntry, getSwapCartState, type SwapSubmitResponse } from '../state';
import type { SwapCartAction } from '../state/cart';

/**
 * Sends what waits in a cart. "Done" with an answer that isn't valid means that nothing was swapped:
 * the cart keeps the reasons. Nothing while another submission is under way.
 */
export function submitCart(
  cartKey: string,
  entries: readonly CreateSwapEntry[],
  send: AppThunk<Promise<Outcome<SwapSubmitResponse | null>>>,
): AppThunk<Promise<Outcome<SwapSubmitResponse> | undefined>> {
  return async (dispatch, getState) => {
    const { companyKey } = getOwnAct();
    // Whoever opens another company meanwhile has another cart there, and still has to learn how it ended.
    const isOwnCart = () => getSelectedCompanyKey(getState()) === companyKey;
    const isSubmitting = isOwnCart() && getSwapCartState(getState(), cartKey).isSubmitting;
    if (isSubmitting || entries.length === 0) return undefined;
    const meta = { cartKey };

    function tell(action: SwapCartAction) {
      if (isOwnCart()) dispatch(action);
    }

    tell({ type: 'SUBMIT_SWAP_CART_PENDING', payload: undefined, meta });
    const outcome = await dispatch(send);
    if (outcome.end !== 'done') {
      tell({ type: 'SUBMIT_SWAP_CART_REJECTED', payload: undefined, meta });
      return outcome;
    }
    const response = { ...outcome.answer, IsValid: outcome.answer?.IsValid !== false };
    const sent = entries.map(({ bundleKey }) => bundleKey);
    tell({ type: 'SUBMIT_SWAP_CART_FULFILLED', payload: { response, sent }, meta });
    return { end: 'done', answer: response };
  };
}
