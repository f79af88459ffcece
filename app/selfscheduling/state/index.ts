export type { ClaimEnd } from './claimMachine';
export * from './personalCalendars';
export { selfSchedulingSelectors } from './selectors';
export {
  selfSchedulingActions,
  selfSchedulingReducer,
} from './selfScheduling';
export * from './types';
