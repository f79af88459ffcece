import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { randomUUID } from 'expo-crypto';
import { type CreateSwapEntry, isInSwapCart, SwapCartType } from '../state';
import type { SwapCartAction } from '../state/cart';

const { Swaps } = SwapCartType;

const change = (action: SwapCartAction) => action;

/** False, and told why, when one of the assignments is in a swap that waits to be sent. */
export function addSwapCartEntry(swap: Omit<CreateSwapEntry, 'bundleKey'>): AppThunk<boolean> {
  return (dispatch, getState) => {
    const { scheduleEntry, twoWayScheduleEntry } = swap;
    const keys = [scheduleEntry, twoWayScheduleEntry].flatMap((entry) => entry?.ScheduleKey ?? []);
    if (keys.some((key) => isInSwapCart(getState(), key))) {
      DismissibleAlert.alertCompat(undefined, 'Assignment already selected for swap.');
      return false;
    }
    dispatch(
      change({
        type: 'ADD_SWAP_CART_ENTRY',
        payload: { ...swap, bundleKey: randomUUID() },
        meta: { cartType: Swaps },
      }),
    );
    return true;
  };
}

export const addSwapCartNote = (bundleKey: string, notes: string, cartType = Swaps) =>
  change({
    type: 'ADD_SWAP_CART_ENTRY_NOTE',
    payload: { bundleKey, notes },
    meta: { cartType },
  });

export const removeSwapCartItem = (bundleKey: string, cartType = Swaps) =>
  change({ type: 'REMOVE_SWAP_CART_ITEM', payload: { bundleKey }, meta: { cartType } });

export const clearSwapCartItems = (cartType = Swaps) =>
  change({ type: 'CLEAR_SWAP_CART_ITEMS', payload: undefined, meta: { cartType } });
