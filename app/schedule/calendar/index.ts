export { CalendarModal, type CalendarModalProps } from './CalendarModal';
export { DatePickerHeader, type DatePickerHeaderProps } from './DatePickerHeader';
export { DatePickerView, type DatePickerViewProps } from './DatePickerView';
export { DateTitle } from './DateTitle';
export {
  availabilityStyles,
  DayAvailabilityMark,
  reasonsOf,
} from './DayAvailabilityMark';
export { HorizontalDatePicker } from './HorizontalDatePicker';
export { HybridDatePicker, type HybridDatePickerProps } from './HybridDatePicker';
export { ScheduleCalendar, type ScheduleCalendarProps, SwipeDirection } from './ScheduleCalendar';
export { ViewTypeSelector, type ViewTypeSelectorProps } from './ViewTypeSelector';
