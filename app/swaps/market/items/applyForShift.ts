import type { AppThunk } from 'app/foundation/state';
import { getOwnAct, type Outcome, withItsNames } from 'app/session/server';
import { reasonsIn } from '../../cart/tellRefusal';
import { submitSwapMarketStaffApplyForShift } from '../marketActions';
import { createOffer } from '../offerForShift';
import type { SwapMarketItemDetail } from '../types';

/** Asks for a shift without the cart, where the service doesn't check anything beforehand. */
export function applyForShift(
  item: SwapMarketItemDetail,
  bundleKey: string,
  notes: string,
): AppThunk<Promise<Outcome>> {
  return async (dispatch) => {
    const act = getOwnAct();
    const offer = { ...dispatch(createOffer(item)), bundleKey, notes };
    const outcome = await dispatch(submitSwapMarketStaffApplyForShift(offer));
    if (outcome.end !== 'done' || outcome.answer?.IsValid !== false) return outcome;
    const reason = reasonsIn(outcome.answer) || 'This shift can’t be taken.';
    return { end: 'refused', reason: withItsNames(act, reason) };
  };
}
