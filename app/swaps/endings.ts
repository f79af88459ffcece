import type { UnknownAction } from '@reduxjs/toolkit';
import type { AppThunk } from 'app/foundation/state';
import { navigate, popToTop, reset } from 'app/session/navigation';
import { back, navigationSelectors } from 'app/session/place';

interface Screens {
  /** Of the screen that ends. */
  routeKey: string | undefined;
  /** Of the assignment's own screen, where it began there. */
  backFromKey?: string;
}

type Step = AppThunk<unknown> | UnknownAction;

const toBeginning = () => [popToTop()];
const toHome = () => [reset('HomeMain', { key: null })];
const toHistory = () => [popToTop(), navigate('SwapHistory')];
const toMarketHistory = () => [reset('HomeMain', { key: null }), navigate('SwapMarketHistory')];
/** The assignment isn't any more what its screen shows. */
const closeAssignment = ({ backFromKey: key }: Screens) => [back({ key })];

/** Where a person goes on, whichever stack they came from. */
const endings = {
  cartSent: toHome,
  cartDiscarded: toBeginning,
  /** Whoever posted a shift has chosen what they take in return. */
  offerAccepted: () => [popToTop(), navigate('SwapMarketActionNeeded')],
  offerDiscarded: toMarketHistory,
  shiftAskedFor: toMarketHistory,
  shiftPosted: toHome,
  shiftPostedFromSchedule: closeAssignment,
  shiftPostedFromSwaps: () => [navigate('SwapHome')],
  /** Somebody else is to take a half, and may have to agree. */
  halfSwapped: toHistory,
  halvesKeptOrOffered: closeAssignment,
} satisfies Record<string, (screens: Screens) => Step[]>;

/** Whoever has gone elsewhere by the time of the answer goes on with that: only the screen closes. */
export function endSwap(ending: keyof typeof endings, screens: Screens): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const inView = navigationSelectors.getCurrentNavRoute(getState());
    const isInView = inView?.key === screens.routeKey;
    const steps: Step[] = isInView ? endings[ending](screens) : [back({ key: screens.routeKey })];
    for (const step of steps) await dispatch(step as UnknownAction);
  };
}
