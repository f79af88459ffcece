import { createSelector, type UnknownAction } from '@reduxjs/toolkit';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { type FilterSelection, getKeysFromFilter, initialFilter } from './filters/filterRecords';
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
  /** Of the assignments that can be swapped. */
  appliedSwapPageOneFilters: FilterSelection;
  /** Of the shifts on offer. */
  appliedSwapMarketFilters: FilterSelection;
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
    appliedSwapPageOneFilters: initialFilter,
    appliedSwapMarketFilters: { ...initialFilter, availableShiftTypeFilters: [] },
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

const filtersByAction = new Map<unknown, keyof SwapsAppState>([
  ['SET_APPLIED_SWAP_PAGE_ONE_FILTERS', 'appliedSwapPageOneFilters'],
  ['SET_APPLIED_SWAP_MARKET_FILTERS', 'appliedSwapMarketFilters'],
]);

export function setAppliedSwapPageOneFilters(selection: FilterSelection) {
  return { type: 'SET_APPLIED_SWAP_PAGE_ONE_FILTERS', payload: selection };
}

export function setAppliedSwapMarketFilters(selection: FilterSelection) {
  return { type: 'SET_APPLIED_SWAP_MARKET_FILTERS', payload: selection };
}

/** Of each request only the latest counts. */
export function swapsReducer(state = initialState, { type, payload, meta }: RequestAction) {
  const filters = filtersByAction.get(type);
  if (filters) return { ...state, appState: { ...state.appState, [filters]: payload } };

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

export const getAppliedSwapPageOneFilterKeys = createSelector(
  [(state: RootState) => state.swaps.appState.appliedSwapPageOneFilters],
  getKeysFromFilter,
);
export const getAppliedSwapMarketFilterKeys = createSelector(
  [(state: RootState) => state.swaps.appState.appliedSwapMarketFilters],
  getKeysFromFilter,
);
