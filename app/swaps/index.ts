export * from './api';
export * from './cart/cartActions';
export { fetchTwoWaySwapValidation, resetTwoWaySwaps } from './days/fetchTwoWaySwapValidation';
export * from './decisions';
export { createFilterTest } from './filters/createFilterTest';
export * from './market/marketActions';
export * from './state';
