import type { UnknownAction } from '@reduxjs/toolkit';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import type { SwapOptions } from './types';

interface SwapsAppState {
  /** Of the entry asked about last; empty until its answer. */
  swapOptions: SwapOptions;
  fetchSwapOptionsStatus: PromiseStateType;
  fetchSwapOptionsRequestId: number;
  undoSwapMarketItemRequestStatus: PromiseStateType;
  undoSwapMarketItemRequestRequestId: number;
  removeSwapMarketItemStatus: PromiseStateType;
  removeSwapMarketItemRequestId: number;
}

const { Inactive, Pending, Fulfilled, Rejected } = PromiseStateType;

const initialState: { appState: SwapsAppState } = {
  appState: {
    swapOptions: {},
    fetchSwapOptionsStatus: Inactive,
    fetchSwapOptionsRequestId: 0,
    undoSwapMarketItemRequestStatus: Inactive,
    undoSwapMarketItemRequestRequestId: 0,
    removeSwapMarketItemStatus: Inactive,
    removeSwapMarketItemRequestId: 0,
  },
};

type RequestName = 'fetchSwapOptions' | 'undoSwapMarketItemRequest' | 'removeSwapMarketItem';

const requests = new Map<string, RequestName>([
  ['FETCH_SWAP_OPTIONS', 'fetchSwapOptions'],
  ['UNDO_SWAP_MARKET_ITEM_REQUEST', 'undoSwapMarketItemRequest'],
  ['REMOVE_SWAP_MARKET_ITEM', 'removeSwapMarketItem'],
]);

type RequestAction = UnknownAction & {
  payload?: SwapOptions | null;
  meta?: { requestId?: number };
};

/** Of each request only the latest counts. */
export function swapsReducer(state = initialState, { type, payload, meta }: RequestAction) {
  const end = type.lastIndexOf('_');
  const request = requests.get(type.slice(0, end));
  if (!request) return state;

  const { appState } = state;
  const id = `${request}RequestId` as const;
  const withStatus = (status: PromiseStateType, changes?: Partial<SwapsAppState>) => ({
    ...state,
    appState: { ...appState, ...changes, [`${request}Status`]: status },
  });
  const isOptions = request === 'fetchSwapOptions';

  const outcome = type.slice(end + 1);
  if (outcome === 'PENDING') {
    return withStatus(Pending, { [id]: meta?.requestId, ...(isOptions && { swapOptions: {} }) });
  }
  if (meta?.requestId !== appState[id]) return state;
  if (outcome === 'REJECTED') return withStatus(Rejected);
  return withStatus(Fulfilled, isOptions ? { swapOptions: payload ?? {} } : undefined);
}

export const getSwapOptions = (state: RootState) => state.swaps.appState.swapOptions;
export const getFetchSwapOptionsStatus = (state: RootState) =>
  state.swaps.appState.fetchSwapOptionsStatus;
export const getUndoSwapMarketItemRequestStatus = (state: RootState) =>
  state.swaps.appState.undoSwapMarketItemRequestStatus;
export const getRemoveSwapMarketItemStatus = (state: RootState) =>
  state.swaps.appState.removeSwapMarketItemStatus;
