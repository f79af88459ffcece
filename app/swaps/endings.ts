import type { UnknownAction } from '@reduxjs/toolkit';
import type { AppThunk } from 'app/foundation/state';
import { navigate, popToTop, reset } from 'app/session/navigation';
import { flowEnded, navigationSelectors } from 'app/session/place';

const toHome = () => [reset('HomeMain', { key: null })];
const toMarketHistory = () => [...toHome(), navigate('SwapMarketHistory')];

/** Where a person goes on from a flow that is over, whichever stack they came from. */
const endings = {
  cartSent: toHome,
  cartDiscarded: () => [popToTop()],
  /** Whoever posted a shift has chosen what they take in return. */
  offerAccepted: () => [popToTop(), navigate('SwapMarketActionNeeded')],
  offerDiscarded: toMarketHistory,
  shiftAskedFor: toMarketHistory,
  shiftPosted: toHome,
  /** Somebody else is to take a half, and may have to agree. */
  halfSwapped: () => [popToTop(), navigate('SwapHistory')],
  /** To where they found the assignment, which isn't any more what its screen shows. */
  assignmentChanged: () => [],
} satisfies Record<string, () => (AppThunk<unknown> | UnknownAction)[]>;

/** The screens on which something begins that ends as a swap, without the name of their stack. */
const BEGINNINGS = ['ScheduleEntryDetails', 'SwapMarketDetails', 'SwapSchedule'];

/**
 * Closes all that was open for a swap, on every tab. Whoever has gone elsewhere by the time of the answer goes
 * on with that. `routeKey` is that of the screen that ends, `others` are those of other tabs.
 */
export function endSwap(
  ending: keyof typeof endings,
  routeKey: string,
  others: readonly string[] = [],
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isInView = navigationSelectors.getNavRouteBehindLock(getState())?.key === routeKey;
    const steps: readonly unknown[] = isInView ? endings[ending]() : [];
    for (const step of steps) await dispatch(step as UnknownAction);
    dispatch(flowEnded({ keys: [routeKey, ...others], beginnings: BEGINNINGS }));
  };
}
