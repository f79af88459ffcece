import { useToday } from 'app/foundation/today';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { dayKeys } from './daySemantics';
import type { DaysShown } from './daysShown';
import { MonthGrid } from './MonthGrid';
import { SwipePages } from './SwipePages';

type MonthPagesProps = Omit<DaysShown, 'today'> & {
  month: number;
  onChangeMonth: (month: number) => void;
  /** 0 is Sunday. */
  startDayOfWeek: number;
  style?: StyleProp<ViewStyle>;
};

/** One month at a time, six weeks high. */
export function MonthPages({
  month,
  onChangeMonth,
  startDayOfWeek,
  style,
  ...shown
}: MonthPagesProps) {
  const today = useToday().formatAsYearMonthDay();
  return (
    <View style={style} {...dayKeys((direction) => onChangeMonth(month + direction))}>
      <SwipePages
        onChangePage={onChangeMonth}
        page={month}
        renderPage={(shownMonth) => (
          <MonthGrid
            areOtherMonthsShown
            month={shownMonth}
            startDayOfWeek={startDayOfWeek}
            today={today}
            {...shown}
          />
        )}
      />
    </View>
  );
}
