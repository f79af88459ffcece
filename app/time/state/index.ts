export * from './clockMachine';
export * from './editTimePunch';
export {
  getSelectedStaffTargetKey,
  setSelectedStaffTargetKey,
  staffTargetsReducer,
} from './staffTargets';
export {
  clearSelectedKeys,
  getClockState,
  getPunchOnItsWay,
  getSelectedKeys,
  type PunchForm,
  type SelectedKeys,
  setSelectedKeys,
  timeClockReducer,
} from './timeClock';
export * from './times';
export type * from './types';
