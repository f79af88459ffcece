export * from './calendar';
export {
  ScheduleViewCoordinator,
  type ScheduleViewCoordinatorProps,
} from './coordinator/ScheduleViewCoordinator';
export { ShiftList } from './coordinator/ShiftList';
export { BehindSearch, StaffScheduleSearch } from './coordinator/StaffScheduleSearch';
export { WeekDisplayTypeUserPreferenceToast } from './coordinator/WeekDisplayTypeUserPreferenceToast';
export { WhileInView } from './coordinator/WhileInView';
export {
  useScheduleEntryDetailsForQuickLinkQuery,
  useScheduleEntryDetailsQuery,
} from './data/entryApi';
export { askAhead } from './data/loading/askAhead';
export * from './data/loading/dateWindows';
export { SchedulePageContext } from './data/loading/keptSchedule';
export { readScheduleAnswer } from './data/loading/readScheduleAnswer';
export * from './data/loading/scheduleFetchActions';
export { toggleSearch } from './data/loading/searchOnceLoaded';
export { useScheduleData } from './data/loading/useScheduleData';
export { projectDetailItem } from './data/projectDetailItem';
export * from './data/scheduleData';
export { isFilteredFromDailySearch } from './data/scheduleSearchMatchers';
export { useScheduleViews } from './data/useScheduleViews';
export * from './datePickers';
export { RecordRows } from './details/RecordRows';
export { ItemHtmlElement } from './details/rows/ItemHtmlElement';
export { LocationRow } from './details/rows/LocationRow';
export { ScheduleViewsRow } from './details/rows/ScheduleViewsRow';
export { useNameOfEntry } from './details/useNameOfEntry';
export { LoadFailed, RefreshFailed } from './list/LoadFailed';
export { ScheduleEntryListProfilingTags } from './list/profilingTags';
export { describeEntry, describeTime } from './list/rows/describeEntry';
export { getChipLinesInWindow } from './list/rows/entryLayout';
export { NoAssignmentsListItem } from './list/rows/NoAssignmentsListItem';
export { nameEntry, nameEntryOf } from './list/rows/nameEntry';
export { ScheduleEntryListSectionHeader } from './list/rows/ScheduleEntryListSectionHeader';
export { StackedTime } from './list/rows/StackedTime';
export { SvgPendingRejectedIcon } from './list/rows/SvgPendingRejectedIcon';
export { buildScheduleRows } from './list/scheduleRows';
export { openScheduleEntry } from './openScheduleEntry';
export { loadHomeChoices, setSelectedHomeScheduleViewType } from './preferences/homeChoices';
export { ScheduleService } from './preferences/ScheduleService';
