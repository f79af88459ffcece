import { type RootState, useAppSelector } from 'app/foundation/state';
import { canToggleInvalidSwapOptions } from 'app/session/navItems';
import {
  FilterPages,
  getAppliedFilterKeys,
  isFilterApplied,
  isShowingBlockedSwapOptions,
} from '../state';

/** By what a list of colleagues or of their assignments is narrowed down. */
export function useListFilter(page: FilterPages) {
  return {
    keys: useAppSelector((state) => getAppliedFilterKeys(state, page)),
    areBlockedIncluded: useAppSelector(areBlockedIncluded),
  };
}

/** Most companies leave no choice: everything is listed, and the service judges what is sent. */
const areBlockedIncluded = (state: RootState) =>
  !canToggleInvalidSwapOptions(state) || isShowingBlockedSwapOptions(state);

/** Of the other lists the service judges nothing beforehand. */
export const hasBlockedOptions = (page: FilterPages) =>
  page === FilterPages.SwapStaff || page === FilterPages.SwapTask;

/** Whether a list shows something else than it does by itself. */
export const isListFiltered = (state: RootState, page: FilterPages) =>
  isFilterApplied(state, page) || (hasBlockedOptions(page) && isShowingBlockedSwapOptions(state));
