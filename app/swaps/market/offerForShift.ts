import type { AppThunk } from 'app/foundation/state';
import { push } from 'app/session/navigation';
import { getLinkedStaffMember } from 'app/session/users';
import { randomUUID } from 'expo-crypto';
import { type CreateSwapEntry, SwapCartType, type SwappedEntry } from '../state';
import type { SwapCartAction } from '../state/cart';
import type { SwapMarketItemDetail } from './types';

/** Not sent: the service knows who asks. */
const NAMELESS = { StaffMemberKey: '', FirstName: '', LastName: '', Abbreviation: '' };

/** What this person offers for a posted shift: an assignment in return, or none. */
export function createOffer(
  scheduleEntry: SwapMarketItemDetail,
  twoWayScheduleEntry?: SwappedEntry,
): AppThunk<CreateSwapEntry> {
  return (_dispatch, getState) => ({
    bundleKey: randomUUID(),
    scheduleEntry,
    newStaff: { ...NAMELESS, ...getLinkedStaffMember(getState()) },
    twoWayScheduleEntry,
    notes: '',
  });
}

/** Opens the market's cart, which holds nothing but this offer. */
export function offerForShift(
  ...offer: Parameters<typeof createOffer>
): AppThunk<Promise<unknown>> {
  return async (dispatch) => {
    const add: SwapCartAction = {
      type: 'ADD_SWAP_CART_ENTRY',
      payload: dispatch(createOffer(...offer)),
      meta: { cartType: SwapCartType.SwapMarket },
    };
    dispatch(add);
    return dispatch(push('SwapCart', { params: { type: SwapCartType.SwapMarket } }));
  };
}
