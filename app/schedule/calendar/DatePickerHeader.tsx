import type { ViewTypeSelectorProps } from './ViewTypeSelector';

export type DatePickerHeaderProps = {
  viewTypeSelectOptions?: ViewTypeSelectorProps;
  isScheduleView?: boolean;
  /** Called after the store has switched between list and month. */
  onScheduleModePressed?: () => void;
  isHomeTab?: boolean;
  isMobileDefaultScheduleSettingsEnabled?: boolean;
};

export declare function DatePickerHeader(props: DatePickerHeaderProps): React.JSX.Element;
