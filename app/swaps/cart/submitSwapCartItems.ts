import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyKey, getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, type Outcome, outcomeOf } from 'app/session/server';
import { swapApi } from '../api';
import { refreshAfterSwap } from '../refreshAfterSwap';
import {
  type CreateSwapEntry,
  getSwapCartState,
  SwapCartType,
  type SwapSubmitResponse,
} from '../state';
import type { SwapCartAction } from '../state/cart';

const meta = { cartType: SwapCartType.Swaps };

/**
 * Sends all swaps of the cart at once. "Done" with an answer that isn't valid means that nothing was
 * swapped: the cart keeps the reasons. Nothing while another submission is under way, or when another
 * company has been opened meanwhile.
 */
export function submitSwapCartItems(
  EscalateValidationWarnings = false,
): AppThunk<Promise<Outcome<SwapSubmitResponse> | undefined>> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const { entries, isSubmitting } = getSwapCartState(getState());
    if (isSubmitting) return undefined;
    const sent = entries.map(({ bundleKey }) => bundleKey);
    const tell = (action: SwapCartAction) => dispatch(action);

    tell({ type: 'SUBMIT_SWAP_CART_PENDING', payload: undefined, meta });
    const call = Api._postJson<SwapSubmitResponse>(
      'swap/submitSwapCart',
      { CompanyKey, SwapRequests: entries.map(toSwapRequest), EscalateValidationWarnings },
      { expects: ['IsValid'] },
    );
    const outcome = await outcomeOf(call, { wasDone: () => dispatch(isKnown(CompanyKey, sent)) });
    if (getSelectedCompanyKey(getState()) !== CompanyKey) return undefined;

    if (outcome.end !== 'done') {
      tell({ type: 'SUBMIT_SWAP_CART_REJECTED', payload: undefined, meta });
      return outcome;
    }
    const response = outcome.answer ?? { IsValid: true };
    tell({ type: 'SUBMIT_SWAP_CART_FULFILLED', payload: { response, sent }, meta });
    if (response.IsValid) dispatch(refreshAfterSwap());
    return { end: 'done', answer: response };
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

/** Whether the service lists all that was sent. That it doesn't proves nothing: it may come later. */
function isKnown(companyKey: string, sent: readonly string[]): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    const { swapPendingOthersBundles, swapHistoryBundles } = swapApi.endpoints;
    const lists = await Promise.all(
      [swapPendingOthersBundles, swapHistoryBundles].map((list) =>
        dispatch(list.initiate({ companyKey }, { subscribe: false, forceRefetch: true })).unwrap(),
      ),
    );
    const listed = new Set(lists.flat().map(({ BundleKey }) => BundleKey));
    if (!sent.every((key) => listed.has(key))) throw new Error('Not listed');
    return true;
  };
}
