import { tellFailure } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { endSwap } from '../endings';
import { submitSwapMarketStaffApplyForShift } from '../market/marketActions';
import { type CreateSwapEntry, SwapCartType } from '../state';
import { submitCart } from './submitCart';
import { tellRefusal } from './tellRefusal';

const cartType = SwapCartType.SwapMarket;

/** Sends what the person offers for a posted shift, once, and leads on. `routeKey` is that of the cart. */
export function sendMarketOffer(routeKey: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    // That cart never holds more than one.
    const outcome = await dispatch(
      submitCart(cartType, ([offer]) =>
        submitSwapMarketStaffApplyForShift(offer as CreateSwapEntry),
      ),
    );
    if (!outcome) return;
    if (outcome.end !== 'done') tellFailure('Error', outcome);
    else if (outcome.answer?.IsValid) await dispatch(endSwap('shiftAskedFor', { routeKey }));
    else dispatch(tellRefusal('Error', outcome.answer, { routeKey, cartType }));
  };
}
