export * from './preferences/companyUserPreferences';
export * from './state/appState';
export * from './state/context';
export * from './state/periods';
export * from './state/scheduleEntries';
export {
  type ResetScheduleMeta,
  resetScheduleState,
  restartScheduleState,
  type SchedulesState,
  schedulesReducer,
} from './state/schedules';
export * from './state/scheduleViews';
