export { useSwapOptionsQuery } from './api';
export { createFilterTest } from './filters/createFilterTest';
export { FilterBanner } from './filters/FilterBanner';
export { removeSwapMarketItem, undoSwapMarketItemRequest } from './market/marketActions';
export { useMarketName } from './market/marketName';
export { nextSwapStep } from './selection/nextSwapStep';
export * from './state';
