export * from './calendar';
export {
  ScheduleViewCoordinator,
  type ScheduleViewCoordinatorProps,
} from './coordinator/ScheduleViewCoordinator';
export { WeekDisplayTypeUserPreferenceToast } from './coordinator/WeekDisplayTypeUserPreferenceToast';
export { WhileInView } from './coordinator/WhileInView';
export { ScheduleListItemType, type StaffByKey, type TasksByKey } from './data/answers';
export * from './data/dateWindows';
export { projectDetailItem } from './data/projectDetailItem';
export * from './data/scheduleData';
export * from './data/scheduleFetchActions';
export {
  type DailyStaffRow,
  isFilteredFromDailySearch,
  isFilteredFromSearch,
} from './data/scheduleSearchMatchers';
export { useScheduleData } from './data/useScheduleData';
export { describeLastDay } from './details/detailRows';
export { entryScreenOptions } from './details/entryScreenOptions';
export { RecordRows } from './details/RecordRows';
export { ItemHtmlElement } from './details/rows/ItemHtmlElement';
export { LocationRow } from './details/rows/LocationRow';
export { ScheduleViewsRow } from './details/rows/ScheduleViewsRow';
export { describeEntry } from './list/describeEntry';
export { NoAssignmentsListItem } from './list/NoAssignmentsListItem';
export { ScheduleEntryListSectionHeader } from './list/ScheduleEntryListSectionHeader';
export { StackedTime } from './list/StackedTime';
export { SvgPendingRejectedIcon } from './list/SvgPendingRejectedIcon';
export { navigateToEncounterDetails } from './navigateToEncounterDetails';
export { openScheduleEntry } from './openScheduleEntry';
export { ScheduleService } from './preferences/ScheduleService';
export { navigateToSchedule } from './schedulesTab/navigateToSchedule';
export * from './state';
