import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, askAfresh, type Outcome, outcomeOf } from 'app/session/server';
import { swapApi } from '../api';
import { refreshAfterSwap } from '../refreshAfterSwap';
import { type CreateSwapEntry, SwapCartType, type SwapSubmitResponse } from '../state';
import { submitCart } from './submitCart';

/** Sends all swaps of the cart at once. */
export const submitSwapCartItems = (EscalateValidationWarnings = false) =>
  submitCart(SwapCartType.Swaps, (entries) => submit(entries, EscalateValidationWarnings));

function submit(
  entries: readonly CreateSwapEntry[],
  EscalateValidationWarnings: boolean,
): AppThunk<Promise<Outcome<SwapSubmitResponse | null>>> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const body = {
      CompanyKey,
      SwapRequests: entries.map(toSwapRequest),
      EscalateValidationWarnings,
    };
    const call = () =>
      Api._postJson<SwapSubmitResponse>('swap/submitSwapCart', body, { expects: ['IsValid'] });
    const sent = entries.map(({ bundleKey }) => bundleKey);
    const outcome = await outcomeOf(call, { wasDone: () => dispatch(isKnown(CompanyKey, sent)) });
    const hasChangedNothing = outcome.end === 'done' && outcome.answer?.IsValid === false;
    if (!hasChangedNothing) dispatch(refreshAfterSwap());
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

/** Whether the service lists all that was sent. That it doesn't proves nothing: it may come later. */
function isKnown(companyKey: string, sent: readonly string[]): AppThunk<Promise<true | undefined>> {
  return async (dispatch) => {
    const { swapBundlesPending, swapPendingOthersBundles, swapHistoryBundles } = swapApi.endpoints;
    const lists = await Promise.all(
      [swapBundlesPending, swapPendingOthersBundles, swapHistoryBundles].map((list) =>
        dispatch(askAfresh(list, { companyKey })),
      ),
    );
    const listed = new Set(lists.flat().map(({ BundleKey }) => BundleKey));
    return sent.every((key) => listed.has(key)) || undefined;
  };
}
