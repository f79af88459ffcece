export * from './clockMachine';
export {
  clearSelectedKeys,
  getClockState,
  getPunchOnItsWay,
  getSelectedKeys,
  type PunchAct,
  type PunchForm,
  type SelectedKeys,
  setSelectedKeys,
  timeClockReducer,
} from './timeClock';
export * from './times';
export type * from './types';
