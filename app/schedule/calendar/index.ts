export { CalendarModal } from './CalendarModal';
export { DatePickerHeader } from './DatePickerHeader';
export { DatePickerView } from './DatePickerView';
export { DateTitle } from './DateTitle';
export {
  availabilityStyles,
  DayAvailabilityMark,
  reasonsOf,
} from './DayAvailabilityMark';
export { HorizontalDatePicker } from './HorizontalDatePicker';
export { HybridDatePicker } from './HybridDatePicker';
export { ScheduleCalendar, SwipeDirection } from './ScheduleCalendar';
export { ViewTypeSelector, type ViewTypeSelectorProps } from './ViewTypeSelector';
