import { tellUntilRead } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { navigationSelectors } from 'app/session/place';
import { type Act, withItsNames } from 'app/session/server';
import { getSwapCartState, isSwapCartBlocked, type SwapSubmitResponse } from '../state';

type Cart = { act: Act; routeKey: string; cartKey?: string };

/** The cart itself shows what speaks against its swaps, to whoever looks at it. */
export function tellRefusal(
  title: string,
  response: SwapSubmitResponse | undefined,
  { act, routeKey, cartKey }: Cart,
): AppThunk {
  return (_dispatch, getState) => {
    const isInView = navigationSelectors.getCurrentNavRoute(getState())?.key === routeKey;
    if (isInView && isSwapCartBlocked(getSwapCartState(getState(), cartKey))) return;
    const reasons = reasonsIn(response) || 'They can’t be swapped as they are.';
    tellUntilRead(title, withItsNames(act, reasons));
  };
}

export const reasonsIn = (response: SwapSubmitResponse | null | undefined): string =>
  Object.values(response?.Data ?? {})
    .flatMap((swap) => Object.values(swap ?? {}).flatMap((reasons) => reasons ?? []))
    .map(({ Message }) => Message)
    .join('\n');
