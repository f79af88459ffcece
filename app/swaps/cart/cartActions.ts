import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { getSelectedCompanyKey, getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, type Outcome, outcomeOf } from 'app/session/server';
import { randomUUID } from 'expo-crypto';
import { refreshAfterSwap } from '../refreshAfterSwap';
import {
  type CreateSwapEntry,
  getSwapCartState,
  isInSwapCart,
  SwapCartType,
  type SwapSubmitResponse,
} from '../state';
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

/**
 * Sends all swaps of the cart at once. An answer that isn't valid stays with the cart. Nothing while
 * another submission is under way.
 */
export function submitSwapCartItems(
  EscalateValidationWarnings = false,
): AppThunk<Promise<Outcome<SwapSubmitResponse> | undefined>> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const { entries, isSubmitting } = getSwapCartState(getState());
    if (isSubmitting) return undefined;
    const meta = { cartType: Swaps };

    dispatch(change({ type: 'SUBMIT_SWAP_CART_PENDING', payload: undefined, meta }));
    const call = Api._postJson<SwapSubmitResponse>(
      'swap/submitSwapCart',
      { CompanyKey, SwapRequests: entries.map(toSwapRequest), EscalateValidationWarnings },
      { expects: ['IsValid'] },
    );
    const outcome = (await outcomeOf(call)) as Outcome<SwapSubmitResponse>;
    if (getSelectedCompanyKey(getState()) !== CompanyKey) return undefined;

    const response = outcome.end === 'done' && outcome.answer;
    const sent = entries.map(({ bundleKey }) => bundleKey);
    dispatch(
      change(
        response
          ? { type: 'SUBMIT_SWAP_CART_FULFILLED', payload: { response, sent }, meta }
          : { type: 'SUBMIT_SWAP_CART_REJECTED', payload: undefined, meta },
      ),
    );
    dispatch(refreshAfterSwap());
    return outcome;
  };
}

const toSwapRequest = (entry: CreateSwapEntry) => ({
  BundleKey: entry.bundleKey,
  ScheduleKey: entry.scheduleEntry.ScheduleKey,
  NewStaffKey: entry.newStaff.StaffMemberKey,
  TwoWayScheduleKey: entry.twoWayScheduleEntry?.ScheduleKey ?? null,
  TwoWayNewStaffKey: entry.scheduleEntry.StaffMember?.StaffMemberKey,
  notes: entry.notes,
});
