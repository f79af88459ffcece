import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api } from 'app/session/server';

/** Takes back an application for a shift, or an offer to swap it. */
export const undoSwapMarketItemRequest = (SwapMarketItemRequestKey: string) =>
  post('swapMarket/undo', { SwapMarketItemRequestKey });

/** The shift is no longer on offer. */
export const removeSwapMarketItem = (SwapMarketItemKey: string, RemoveAllSplitHalves = false) =>
  post('swapMarket/remove', { SwapMarketItemKey, RemoveAllSplitHalves });

function post(path: string, body: object): AppThunk<Promise<unknown>> {
  return async (_dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    return Api._postJson(path, { CompanyKey, ...body });
  };
}
