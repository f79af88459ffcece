import type { AppThunk } from 'app/foundation/state';
import { getOwnAct, type Outcome, withItsNames } from 'app/session/server';
import { clearSwapCartItems } from '../../cart/cartActions';
import { reasonsIn } from '../../cart/tellRefusal';
import { cartKeyOf } from '../../state';
import { submitSwapMarketStaffApplyForShift } from '../marketActions';
import { keepOffer } from '../offerForShift';
import type { SwapMarketItemDetail } from '../types';

/** Asks for a shift without the cart's page, where the service doesn't check anything beforehand. */
export function applyForShift(
  item: SwapMarketItemDetail,
  notes: string,
): AppThunk<Promise<Outcome>> {
  return async (dispatch) => {
    const act = getOwnAct();
    const offer = { ...dispatch(keepOffer(item)), notes };
    const outcome = await dispatch(submitSwapMarketStaffApplyForShift(offer));
    if (outcome.end !== 'done') return outcome;
    if (outcome.answer?.IsValid !== false) {
      dispatch(clearSwapCartItems(cartKeyOf(item.SwapMarketItemKey)));
      return outcome;
    }
    const reason = reasonsIn(outcome.answer) || 'This shift can’t be taken.';
    return { end: 'refused', reason: withItsNames(act, reason) };
  };
}
