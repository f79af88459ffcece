import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from 'app/foundation/state';
import { omit } from 'es-toolkit/object';
import { type FilterSelection, getKeysFromFilter, initialFilter, isApplied } from './filterRecords';

/** The lists that can be narrowed down, each by filters of its own. */
export enum FilterPages {
  /** One's own assignments, to choose one to swap. */
  SwapFilter = 'SwapFilter',
  /** Who may take it. */
  SwapStaff = 'SwapStaffSelect',
  /** What it can be traded for. */
  SwapTask = 'SwapTaskSelect',
  /** The shifts on offer. */
  SwapMarketMyScheduleFilter = 'SwapMarketMyScheduleFilter',
  SwapMarketCondensedFilter = 'SwapMarketCondensedFilter',
  /** What can be offered for one of them. */
  SwapMarketTwoWay = 'SwapMarketTwoWay',
}

type Selections = Readonly<Partial<Record<FilterPages, FilterSelection>>>;

interface SwapFilters {
  /** What the lists go by. */
  applied: Selections;
  /** What is chosen on the filter's own pages, until it's applied. */
  selected: Selections;
  /** Whether those are listed whom the service would refuse, where the company leaves that to people. */
  showBlockedSwapOptions: boolean;
}

const initialState: SwapFilters = { applied: {}, selected: {}, showBlockedSwapOptions: false };

/** The filter's pages are opened: they begin with what is applied. */
export const openFilters = (page: FilterPages) =>
  ({ type: 'OPEN_SWAP_FILTERS', meta: { page } }) as const;

/** Changes what is listed; the rest stays chosen. */
export const setSelectedFilters = (page: FilterPages, changes: Partial<FilterSelection>) =>
  ({ type: 'SET_SELECTED_SWAP_FILTERS', payload: changes, meta: { page } }) as const;

export const applyFilters = (page: FilterPages) =>
  ({ type: 'APPLY_SWAP_FILTERS', meta: { page } }) as const;

/** Both what is applied and what is chosen. */
export const clearFilters = (page: FilterPages) =>
  ({ type: 'CLEAR_SWAP_FILTERS', meta: { page } }) as const;

export const setShowBlockedSwapOptions = (isShown: boolean) =>
  ({ type: 'SET_SHOW_BLOCKED_SWAP_OPTIONS', payload: isShown }) as const;

type SwapFilterAction = ReturnType<
  | typeof openFilters
  | typeof setSelectedFilters
  | typeof applyFilters
  | typeof clearFilters
  | typeof setShowBlockedSwapOptions
>;

export function swapFiltersReducer(
  state: SwapFilters = initialState,
  action: SwapFilterAction,
): SwapFilters {
  switch (action.type) {
    case 'OPEN_SWAP_FILTERS': {
      const { page } = action.meta;
      const selection = state.applied[page] ?? initialFilter;
      return { ...state, selected: { ...state.selected, [page]: selection } };
    }
    case 'SET_SELECTED_SWAP_FILTERS': {
      const { page } = action.meta;
      const selection = { ...initialFilter, ...state.selected[page], ...action.payload };
      return { ...state, selected: { ...state.selected, [page]: selection } };
    }
    case 'APPLY_SWAP_FILTERS': {
      const { page } = action.meta;
      const selection = state.selected[page] ?? initialFilter;
      return { ...state, applied: { ...state.applied, [page]: selection } };
    }
    case 'CLEAR_SWAP_FILTERS': {
      const { page } = action.meta;
      const { applied, selected } = state;
      return { ...state, applied: omit(applied, [page]), selected: omit(selected, [page]) };
    }
    case 'SET_SHOW_BLOCKED_SWAP_OPTIONS':
      return { ...state, showBlockedSwapOptions: action.payload };
    default:
      return state;
  }
}

const getAppliedFilters = (state: RootState, page: FilterPages) =>
  state.swaps.filters.applied[page] ?? initialFilter;
export const getSelectedFilters = (state: RootState, page: FilterPages) =>
  state.swaps.filters.selected[page] ?? initialFilter;
/** The same record until what is applied changes. */
export const getAppliedFilterKeys = createSelector([getAppliedFilters], getKeysFromFilter);
export const isFilterApplied = (state: RootState, page: FilterPages) =>
  isApplied(getAppliedFilters(state, page));
export const isShowingBlockedSwapOptions = (state: RootState) =>
  state.swaps.filters.showBlockedSwapOptions;
