import type { AppThunk } from 'app/foundation/state';
import { push } from 'app/session/navigation';
import { getLinkedStaffMember } from 'app/session/users';
import { randomUUID } from 'expo-crypto';
import { type CreateSwapEntry, cartKeyOf, getSwapCartState, type SwappedEntry } from '../state';
import type { SwapCartAction } from '../state/cart';
import type { SwapMarketItemDetail } from './types';

/** Not sent: the service knows who asks. */
const NAMELESS = { StaffMemberKey: '', FirstName: '', LastName: '', Abbreviation: '' };

/**
 * Puts what this person offers for a posted shift into the shift's own cart: an assignment in return, or none. What
 * they offered before and never sent keeps its note, and the key by which the service knows it again.
 */
export function keepOffer(
  scheduleEntry: SwapMarketItemDetail,
  twoWayScheduleEntry?: SwappedEntry,
): AppThunk<CreateSwapEntry> {
  return (dispatch, getState) => {
    const cartKey = cartKeyOf(scheduleEntry.SwapMarketItemKey);
    const [earlier] = getSwapCartState(getState(), cartKey).entries;
    const isSame = earlier?.twoWayScheduleEntry?.ScheduleKey === twoWayScheduleEntry?.ScheduleKey;
    const offer = {
      bundleKey: (isSame && earlier?.bundleKey) || randomUUID(),
      scheduleEntry,
      newStaff: { ...NAMELESS, ...getLinkedStaffMember(getState()) },
      twoWayScheduleEntry,
      notes: earlier?.notes ?? '',
    };
    const add: SwapCartAction = {
      type: 'ADD_SWAP_CART_ENTRY',
      payload: offer,
      meta: { cartKey },
    };
    dispatch(add);
    return offer;
  };
}

/** Opens the cart of a posted shift, which holds nothing but this offer. */
export function offerForShift(...offer: Parameters<typeof keepOffer>): AppThunk<Promise<unknown>> {
  return async (dispatch) => {
    const { scheduleEntry } = dispatch(keepOffer(...offer));
    const cartKey = cartKeyOf(scheduleEntry.SwapMarketItemKey);
    return dispatch(push('SwapCart', { params: { cartKey } }));
  };
}
