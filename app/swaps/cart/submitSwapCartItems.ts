import type { AppThunk } from 'app/foundation/state';
import { Api, askAfresh, getOwnAct, type Outcome, outcomeOf } from 'app/session/server';
import { isNameless, swapApi } from '../api';
import { refreshAfterSwap } from '../refreshAfterSwap';
import { type CreateSwapEntry, SWAPS_CART, type SwapSubmitResponse } from '../state';
import { submitCart } from './submitCart';

/** Sends swaps of the cart, all at once. */
export const submitSwapCartItems = (
  entries: readonly CreateSwapEntry[],
  EscalateValidationWarnings = false,
) => submitCart(SWAPS_CART, entries, submit(entries, EscalateValidationWarnings));

function submit(
  entries: readonly CreateSwapEntry[],
  EscalateValidationWarnings: boolean,
): AppThunk<Promise<Outcome<SwapSubmitResponse | null>>> {
  return async (dispatch) => {
    const { companyKey = '' } = getOwnAct();
    const body = {
      CompanyKey: companyKey,
      SwapRequests: entries.map(toSwapRequest),
      EscalateValidationWarnings,
    };
    const call = () =>
      Api._postJson<SwapSubmitResponse>('swap/submitSwapCart', body, { expects: ['IsValid'] });
    const sent = entries.map(({ bundleKey }) => bundleKey);
    const outcome = await outcomeOf(call, {
      wasDone: () => dispatch(areListed(companyKey, sent)),
      once: entries.map(nameOf).join(),
    });
    const hasChangedNothing = outcome.end === 'done' && outcome.answer?.IsValid === false;
    if (!hasChangedNothing) dispatch(refreshAfterSwap());
    return outcome;
  };
}

/** Whoever puts the same swap together again has it under another key, and perhaps with another note. */
const nameOf = ({ scheduleEntry, newStaff, twoWayScheduleEntry }: CreateSwapEntry) =>
  [scheduleEntry.ScheduleKey, newStaff.StaffMemberKey, twoWayScheduleEntry?.ScheduleKey].join(' ');

const toSwapRequest = (entry: CreateSwapEntry) => ({
  BundleKey: entry.bundleKey,
  ScheduleKey: entry.scheduleEntry.ScheduleKey,
  NewStaffKey: entry.newStaff.StaffMemberKey,
  TwoWayScheduleKey: entry.twoWayScheduleEntry?.ScheduleKey ?? null,
  TwoWayNewStaffKey: entry.scheduleEntry.StaffMember?.StaffMemberKey,
  notes: entry.notes,
});

/** Whether the service lists all that was sent. Undefined: there is one of which it doesn't tell the key. */
function areListed(
  companyKey: string,
  sent: readonly string[],
): AppThunk<Promise<boolean | undefined>> {
  return async (dispatch) => {
    const { swapBundlesPending, swapPendingOthersBundles, swapHistoryBundles } = swapApi.endpoints;
    const lists = await Promise.all(
      [swapBundlesPending, swapPendingOthersBundles, swapHistoryBundles].map((list) =>
        dispatch(askAfresh(list, { companyKey })),
      ),
    );
    const listed = new Set(lists.flat().map(({ BundleKey }) => BundleKey));
    if (sent.every((key) => listed.has(key))) return true;
    return [...listed].some(isNameless) ? undefined : false;
  };
}
