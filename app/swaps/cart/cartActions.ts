import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { push } from 'app/session/navigation';
import { randomUUID } from 'expo-crypto';
import { type CreateSwapEntry, isInSwapCart, SWAPS_CART, type SwappedEntry } from '../state';
import type { SwapCartAction } from '../state/cart';

const change = (action: SwapCartAction) => action;

/** True, and the person is told, when one of the assignments is in a swap that waits to be sent. */
export function isTakenBySwapCart(...entries: (SwappedEntry | undefined)[]): AppThunk<boolean> {
  return (dispatch, getState) => {
    const keys = entries.flatMap((entry) => entry?.ScheduleKey ?? []);
    const isTaken = keys.some((key) => isInSwapCart(getState(), key));
    if (isTaken) {
      // Who went back from the cart finds no other way to it.
      DismissibleAlert.alertCompat(undefined, 'Assignment already selected for swap.', [
        { text: 'OK' },
        { text: 'See Cart', onPress: () => dispatch(push('SwapCart')) },
      ]);
    }
    return isTaken;
  };
}

/** False when one of the assignments is in the cart already. */
export function addSwapCartEntry(swap: Omit<CreateSwapEntry, 'bundleKey'>): AppThunk<boolean> {
  return (dispatch) => {
    if (dispatch(isTakenBySwapCart(swap.scheduleEntry, swap.twoWayScheduleEntry))) return false;
    dispatch(
      change({
        type: 'ADD_SWAP_CART_ENTRY',
        payload: { ...swap, bundleKey: randomUUID() },
        meta: { cartKey: SWAPS_CART },
      }),
    );
    return true;
  };
}

/** An empty one takes back what was there. */
export const addSwapCartNote = (bundleKey: string, notes: string, cartKey = SWAPS_CART) =>
  change({
    type: 'ADD_SWAP_CART_ENTRY_NOTE',
    payload: { bundleKey, notes: notes || undefined },
    meta: { cartKey },
  });

export const removeSwapCartItem = (bundleKey: string, cartKey = SWAPS_CART) =>
  change({ type: 'REMOVE_SWAP_CART_ITEM', payload: { bundleKey }, meta: { cartKey } });

export const clearSwapCartItems = (cartKey = SWAPS_CART) =>
  change({ type: 'CLEAR_SWAP_CART_ITEMS', payload: undefined, meta: { cartKey } });
