export { useSwapOptionsQuery } from './api';
export { createFilterTest } from './filters/createFilterTest';
export { removeSwapMarketItem, undoSwapMarketItemRequest } from './market/marketActions';
export { nextSwapStep } from './selection/nextSwapStep';
export * from './state';
