import type { AppThunk } from 'app/foundation/state';
import { navigate, push } from 'app/session/navigation';
import { flowEnded, navigationSelectors } from 'app/session/place';
import { findOpenSteps } from './openSteps';

/** As they left it: on any tab something else may be half written. */
const toHome: AppThunk<unknown> = (dispatch) => dispatch(navigate('Home'));

/** On top of what is open on its tab. */
const toMarket =
  (tab: 'SwapMarketActionNeeded' | 'SwapMarketHistory'): AppThunk =>
  (dispatch, getState) => {
    dispatch(navigate('Schedule'));
    const isOpen = navigationSelectors.isInView(getState(), 'ScheduleSwapMarketHome');
    if (!isOpen) dispatch(push('ScheduleSwapMarketHome'));
    dispatch(navigate(tab));
  };

/** To where they began, such as the page on which they found the shift, or the cart that still holds other swaps. */
const stay: AppThunk = () => {};

/** Where a person goes on from a flow that is over, whichever stack they came from. */
const endings = {
  cartSent: toHome,
  cartDiscarded: stay,
  /** Whoever posted a shift has chosen what they take in return. */
  offerAccepted: toMarket('SwapMarketActionNeeded'),
  offerDiscarded: toMarket('SwapMarketHistory'),
  shiftAskedFor: toMarket('SwapMarketHistory'),
  shiftPosted: toHome,
  postingDiscarded: stay,
  /** Somebody else is to take a half, and may have to agree. */
  halfSwapped: (dispatch) => dispatch(navigate('SwapHistory')),
  /** The assignment isn't any more what its screen showed. */
  assignmentChanged: stay,
} satisfies Record<string, AppThunk<unknown>>;

/** The screens on which something begins that ends as a swap, without the name of their stack. */
const BEGINNINGS = ['ScheduleEntryDetails', 'SwapMarketDetails', 'SwapSchedule'];

/** For a shift that is gone by another way than a swap: nobody is asked any more to whom it goes. */
export const endSwapsOf =
  (entry: Parameters<typeof findOpenSteps>[1][number]): AppThunk =>
  (dispatch, getState) =>
    void dispatch(flowEnded({ keys: findOpenSteps(getState(), [entry]), beginnings: BEGINNINGS }));

/**
 * Closes all that was open for a swap, on every tab, and nothing else. Whoever has gone elsewhere by the time of the
 * answer goes on with that. `routeKey` is that of the screen that ends, `others` are those of other tabs.
 */
export function endSwap(
  ending: keyof typeof endings,
  routeKey: string,
  others: readonly string[] = [],
): AppThunk {
  return (dispatch, getState) => {
    const isInView = navigationSelectors.getNavRouteBehindLock(getState())?.key === routeKey;
    dispatch(flowEnded({ keys: [routeKey, ...others], beginnings: BEGINNINGS }));
    if (isInView) dispatch(endings[ending] as AppThunk<unknown>);
  };
}
