import { tellDone, tellFailure } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { beginAct, within } from 'app/session/server';
import { submitSwapMarketStaffApplyForShift } from '../market/marketActions';
import { wordsAfterOffer } from '../market/wordsAfterOffer';
import { getSwapCartState } from '../state';
import { endCart } from './endCart';
import { submitCart } from './submitCart';
import { tellRefusal } from './tellRefusal';

/** Sends what the person offers for a posted shift, once, and leads on. `routeKey` is that of the cart. */
export function sendMarketOffer(cartKey: string, routeKey: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Such a cart never holds more than one.
    const { entries } = getSwapCartState(getState(), cartKey);
    const [offer] = entries;
    if (!offer) return;
    const act = beginAct();
    const send = submitSwapMarketStaffApplyForShift(offer);
    const outcome = await within(act, () => dispatch(submitCart(cartKey, entries, send)));
    if (!outcome) return;
    if (outcome.end !== 'done') tellFailure('Error', outcome);
    else if (outcome.answer?.IsValid) {
      tellDone(wordsAfterOffer(offer), act);
      dispatch(endCart('shiftAskedFor', { cartKey, routeKey, entries }));
    } else dispatch(tellRefusal('Error', outcome.answer, { act, routeKey, cartKey }));
  };
}
