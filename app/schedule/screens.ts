export { ScheduleViewDatePickerTabs } from './calendar/ScheduleViewDatePickerTabs';
