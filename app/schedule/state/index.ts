export * from '../data/answers';
export * from '../data/api';
export type * from '../data/apiTypes';
export { ENTRIES, entryApi, refreshScheduleEntries } from '../data/entryApi';
export type * from '../data/entryDetail';
export * from '../data/listItem';
export * from '../data/locationApi';
export {
  projectListItem,
  projectListStaffFromDto,
  projectListTaskFromDto,
  projectStyle,
} from '../data/scheduleItemProjections';
export * from './appState';
export * from './appStateActions';
export * from './context';
export * from './contextSelectors';
export * from './homeSchedule';
export * from './homeScheduleSelectors';
export * from './periods';
export * from './scheduleEntries';
export * from './scheduleStateSelectors';
export {
  leaveCompanySchedules,
  resetScheduleState,
  restartScheduleState,
  type SchedulesState,
  schedulesReducer,
} from './schedules';
export * from './scheduleViews';
export {
  clearDailyScheduleSearch,
  getDailyScheduleSearchText,
  getScheduleSearchText,
  isDailyScheduleSearchVisible,
  isStaffScheduleSearchVisible,
  searchInDailySchedule,
  setDailyScheduleSearch,
  setScheduleSearch,
  toggleDailyScheduleSearchVisible,
  toggleScheduleSearchVisible,
} from './search';
export { pickViewFilters, type ViewFilters } from './viewFilters';
export * from './weekStartHelpers';
