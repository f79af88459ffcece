export { ScheduleListItemType } from './data/answers';
export * from './data/api';
export type * from './data/apiTypes';
export * from './data/dateWindows';
export type * from './data/entryDetail';
export * from './data/listItem';
export * from './data/locationApi';
export { projectDetailItem } from './data/projectDetailItem';
export * from './data/scheduleData';
export * from './data/scheduleFetchActions';
export {
  projectListItem,
  projectListStaffFromDto,
  projectListTaskFromDto,
} from './data/scheduleItemProjections';
export {
  type DailyStaffRow,
  isFilteredFromDailySearch,
  isFilteredFromSearch,
} from './data/scheduleSearchMatchers';
export { useScheduleData } from './data/useScheduleData';
export * from './preferences/companyUserPreferences';
export { ScheduleService } from './preferences/ScheduleService';
export { navigateToEncounterDetails, navigateToSchedule } from './scheduleMoves';
export * from './state/appState';
export * from './state/appStateActions';
export * from './state/context';
export * from './state/contextSelectors';
export * from './state/periods';
export * from './state/scheduleEntries';
export * from './state/scheduleStateSelectors';
export {
  type ResetScheduleMeta,
  resetScheduleState,
  restartScheduleState,
  type SchedulesState,
  schedulesReducer,
} from './state/schedules';
export * from './state/scheduleViews';
export {
  clearDailyScheduleSearch,
  clearScheduleSearch,
  getDailyScheduleSearchText,
  getScheduleSearchText,
  isDailyScheduleSearchVisible,
  isStaffScheduleSearchVisible,
  setDailyScheduleSearch,
  setScheduleSearch,
  toggleDailyScheduleSearchVisible,
  toggleScheduleSearchVisible,
} from './state/search';
export * from './state/weekStartHelpers';
