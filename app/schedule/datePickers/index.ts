export { CalendarModal } from './CalendarModal';
export { DATE_PICKER_HEADER_HEIGHT, DatePickerHeader } from './DatePickerHeader';
export { DatePickerView } from './DatePickerView';
export { DateTitle } from './DateTitle';
export { HORIZONTAL_DATE_PICKER_HEIGHT, HorizontalDatePicker } from './HorizontalDatePicker';
export { HybridDatePicker } from './HybridDatePicker';
export { ViewTypeSelector, type ViewTypeSelectorProps } from './ViewTypeSelector';
