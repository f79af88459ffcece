import { generateRequestId } from 'app/foundation/requestState';
import { Api } from 'app/session/server';
import type { SwapOptions } from './types';

const withRequestId = () => ({ requestId: generateRequestId() });

interface EntryIdentity {
  CompanyKey: string;
  TaskKey: string;
  StaffMemberKey: string;
  Date: string;
  ScheduleEntryKey: string;
}

/** The calls as the service knows them. Screens use the thunks, which know the company. */
export const swapServerActions = {
  fetchSwapOptions: (entry: EntryIdentity) => ({
    type: 'FETCH_SWAP_OPTIONS',
    payload: Api._getJson<SwapOptions>('swap/swapOptions', { ...entry }),
    meta: withRequestId(),
  }),
  undoSwapMarketItemRequest: (CompanyKey: string, SwapMarketItemRequestKey: string) => ({
    type: 'UNDO_SWAP_MARKET_ITEM_REQUEST',
    payload: Api._postJson('swapMarket/undo', { CompanyKey, SwapMarketItemRequestKey }),
    meta: withRequestId(),
  }),
  removeSwapMarketItem: (
    CompanyKey: string,
    SwapMarketItemKey: string,
    RemoveAllSplitHalves: boolean,
  ) => ({
    type: 'REMOVE_SWAP_MARKET_ITEM',
    payload: Api._postJson('swapMarket/remove', {
      CompanyKey,
      SwapMarketItemKey,
      RemoveAllSplitHalves,
    }),
    meta: withRequestId(),
  }),
};
