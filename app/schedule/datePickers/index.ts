export { CalendarModal } from './CalendarModal';
export { DatePickerHeader } from './DatePickerHeader';
export { DatePickerView } from './DatePickerView';
export { DateTitle } from './DateTitle';
export { HorizontalDatePicker } from './HorizontalDatePicker';
export { HybridDatePicker } from './HybridDatePicker';
export { ViewTypeSelector, type ViewTypeSelectorProps } from './ViewTypeSelector';
