import { tellDone, tellFailure } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { beginAct, within } from 'app/session/server';
import { endSwap } from '../endings';
import { submitSwapMarketStaffApplyForShift } from '../market/marketActions';
import { getSwapCartState, SwapCartType } from '../state';
import { submitCart } from './submitCart';
import { tellRefusal } from './tellRefusal';

const cartType = SwapCartType.SwapMarket;

/** Sends what the person offers for a posted shift, once, and leads on. `routeKey` is that of the cart. */
export function sendMarketOffer(routeKey: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // That cart never holds more than one.
    const [offer] = getSwapCartState(getState(), cartType).entries;
    if (!offer) return;
    const act = beginAct();
    const send = submitSwapMarketStaffApplyForShift(offer);
    const outcome = await within(act, () => dispatch(submitCart(cartType, [offer], send)));
    if (!outcome) return;
    if (outcome.end !== 'done') tellFailure('Error', outcome);
    else if (outcome.answer?.IsValid) {
      tellDone('Swap Offer Submitted', act);
      await dispatch(endSwap('shiftAskedFor', routeKey));
    } else dispatch(tellRefusal('Error', outcome.answer, { act, routeKey, cartType }));
  };
}
