import type { DozaraDate } from 'app/foundation/dates';
import type { StyleProp, ViewStyle } from 'react-native';

export type ScrollingCalendarPickerProps = {
  onPressDay: (day: DozaraDate) => void;
  selectedDay?: DozaraDate;
  /** 0 is Sunday. */
  startDayOfWeek: number;
  isReturnToTodayEnabled?: boolean;
  hideSelectedDay?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Months one below the other, 50 before and 50 after the one it opens on. */
export declare function ScrollingCalendarPicker(
  props: ScrollingCalendarPickerProps,
): React.JSX.Element;
