export { useSwapOptionsQuery } from './api';
export { endSwapsOf } from './endings';
export { FilterBanner } from './filters/FilterBanner';
export { useScheduleFilter } from './filters/useScheduleFilter';
export { removeSwapMarketItem, undoSwapMarketItemRequest } from './market/marketActions';
export { useMarketName } from './market/marketName';
export { nextSwapStep } from './selection/nextSwapStep';
