export { type Claim, type ClaimEnd, reactToClaim } from './claimMachine';
export * from './personalCalendars';
export { selfSchedulingSelectors } from './selectors';
export {
  initialState,
  type SelfSchedulingState,
  selfSchedulingActions,
  selfSchedulingReducer,
} from './selfScheduling';
export * from './types';
