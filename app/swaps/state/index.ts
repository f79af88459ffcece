import { combineReducers } from '@reduxjs/toolkit';
import { swapCartsReducer } from './cart';
import { swapFiltersReducer } from './filters';
import { twoWaySwapsReducer } from './twoWaySwaps';

export const swapsReducer = combineReducers({
  carts: swapCartsReducer,
  twoWay: twoWaySwapsReducer,
  filters: swapFiltersReducer,
});

export {
  type CreateSwapEntry,
  cartKeyOf,
  getSwapCartState,
  getSwapErrors,
  isInSwapCart,
  isSwapCartBlocked,
  SWAPS_CART,
  type SwapCart,
  type SwapSubmitResponse,
} from './cart';
export * from './filterRecords';
export {
  applyFilters,
  clearFilters,
  FilterPages,
  getAppliedFilterKeys,
  getSelectedFilters,
  isFilterApplied,
  isShowingBlockedSwapOptions,
  openFilters,
  setSelectedFilters,
  setShowBlockedSwapOptions,
} from './filters';

declare module 'app/foundation/state' {
  interface RootState {
    swaps: ReturnType<typeof swapsReducer>;
  }
}

export { getTwoWaySwaps, type TwoWaySwaps } from './twoWaySwaps';
export * from './types';
