import type { AppThunk } from 'app/foundation/state';
import { push } from 'app/session/navigation';
import { getLinkedStaffMember } from 'app/session/users';
import { randomUUID } from 'expo-crypto';
import { SwapCartType, type SwappedEntry } from '../state';
import type { SwapCartAction } from '../state/cart';
import type { SwapMarketItemDetail } from './types';

/** Not sent: the service knows who asks. */
const NAMELESS = { StaffMemberKey: '', FirstName: '', LastName: '', Abbreviation: '' };

/** Opens the market's cart, which holds nothing but this offer: an assignment in return, or none. */
export function offerForShift(
  scheduleEntry: SwapMarketItemDetail,
  twoWayScheduleEntry?: SwappedEntry,
): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) => {
    const newStaff = { ...NAMELESS, ...getLinkedStaffMember(getState()) };
    const offer = { scheduleEntry, newStaff, twoWayScheduleEntry, notes: '' };
    const add: SwapCartAction = {
      type: 'ADD_SWAP_CART_ENTRY',
      payload: { ...offer, bundleKey: randomUUID() },
      meta: { cartType: SwapCartType.SwapMarket },
    };
    dispatch(add);
    return dispatch(push('SwapCart', { params: { type: SwapCartType.SwapMarket } }));
  };
}
