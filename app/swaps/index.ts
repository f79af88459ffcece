export * from './actions';
export { createFilterTest } from './filters/createFilterTest';
export * from './filters/filterRecords';
export * from './slice';
export type * from './types';
