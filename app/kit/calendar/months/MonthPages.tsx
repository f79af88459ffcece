import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { monthOf } from '../calendarDays';
import { dayKeys } from '../day/daySemantics';
import { SwipePages } from '../SwipePages';

type MonthPagesProps = Pick<ViewProps, 'onLayout'> & {
  /** As `monthOf` counts. */
  month: number;
  onChangeMonth: (month: number) => void;
  /** Again and again while the months move. */
  onMove?: () => void;
  renderMonth: (month: number, isShown: boolean) => ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** One month at a time, for fingers that swipe and for the keys of a browser. */
export function MonthPages({
  month,
  onChangeMonth,
  onMove,
  renderMonth,
  ...props
}: MonthPagesProps) {
  return (
    <View {...props} {...dayKeys((day) => onChangeMonth(monthOf(day)))}>
      <SwipePages
        onChangePage={onChangeMonth}
        onMove={onMove}
        page={month}
        renderPage={renderMonth}
      />
    </View>
  );
}
