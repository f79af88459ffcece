import {
  type Ref,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { DozaraText } from '../../text/DozaraText';
import { appTheme } from '../../theme/theme';
import { getMonthName } from '../calendarDays';
import { dayKeys } from '../day/daySemantics';
import type { DaysShown } from '../daysShown';
import { MonthGrid } from './MonthGrid';
import { WeekdayNames } from './WeekdayNames';

export type MonthListHandle = { scrollToMonth: (month: number) => void };

type MonthListProps = DaysShown & {
  ref?: Ref<MonthListHandle>;
  /** The list opens on it, and ends 50 months before and after it. */
  initialMonth: number;
  startDayOfWeek: number;
  onVisibleMonthsChange?: (first: number, last: number) => void;
  style?: StyleProp<ViewStyle>;
};

const MONTHS_EACH_WAY = 50;
const MONTH_HEIGHT = 380;
/** Drawn above and below the visible ones, for a finger that scrolls fast. */
const SPARE_MONTHS = 2;

/** Months one below the other. All are equally high, so only those near the visible ones are drawn. */
export function MonthList({
  ref,
  initialMonth,
  startDayOfWeek,
  onVisibleMonthsChange,
  style,
  ...shown
}: MonthListProps) {
  const [middleMonth] = useState(initialMonth);
  const firstMonth = middleMonth - MONTHS_EACH_WAY;
  const lastMonth = middleMonth + MONTHS_EACH_WAY;
  const scroller = useRef<ScrollViewInstance>(null);
  const height = useRef(MONTH_HEIGHT);
  const [topMonth, setTopMonth] = useState(middleMonth);
  const [bottomMonth, setBottomMonth] = useState(middleMonth + 1);

  const scrollToMonth = (month: number, animated = true) =>
    scroller.current?.scrollTo({ y: (month - firstMonth) * MONTH_HEIGHT, animated });
  useImperativeHandle(ref, () => ({ scrollToMonth }));

  useLayoutEffect(function openOnMiddleMonth() {
    scrollToMonth(middleMonth, false);
  }, []);

  function followScroll(offset: number) {
    setTopMonth(firstMonth + Math.floor(offset / MONTH_HEIGHT));
    setBottomMonth(firstMonth + Math.ceil((offset + height.current) / MONTH_HEIGHT) - 1);
  }

  const reportVisibleMonths = useEffectEvent((first: number, last: number) =>
    onVisibleMonthsChange?.(first, last),
  );
  useEffect(() => reportVisibleMonths(topMonth, bottomMonth), [topMonth, bottomMonth]);

  const spareMonths = useDeferredValue(SPARE_MONTHS, 0);
  const firstDrawn = Math.max(firstMonth, topMonth - spareMonths);
  const lastDrawn = Math.min(lastMonth, bottomMonth + spareMonths);

  return (
    <View style={[styles.fill, style]} {...dayKeys()}>
      <WeekdayNames startDayOfWeek={startDayOfWeek} style={styles.weekdays} />
      <ScrollView
        contentOffset={{ x: 0, y: MONTHS_EACH_WAY * MONTH_HEIGHT }}
        keyboardShouldPersistTaps="handled"
        onLayout={({ nativeEvent }) => {
          height.current = nativeEvent.layout.height;
        }}
        onScroll={({ nativeEvent }) => followScroll(nativeEvent.contentOffset.y)}
        ref={scroller}
        scrollEventThrottle={16}
      >
        <View style={{ height: (firstDrawn - firstMonth) * MONTH_HEIGHT }} />
        {Array.from({ length: lastDrawn - firstDrawn + 1 }, (_, index) => firstDrawn + index).map(
          (month) => (
            <View key={month} style={styles.month}>
              <DozaraText accessibilityRole="header" style={styles.title}>
                {getMonthName(month)}
              </DozaraText>
              <MonthGrid month={month} startDayOfWeek={startDayOfWeek} {...shown} />
            </View>
          ),
        )}
        <View style={{ height: (lastMonth - lastDrawn) * MONTH_HEIGHT }} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: appTheme.colors.white },
  weekdays: {
    paddingHorizontal: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appTheme.colors.coolGray[300],
  },
  month: { height: MONTH_HEIGHT, paddingHorizontal: 6 },
  title: {
    height: 44,
    paddingHorizontal: 10,
    lineHeight: 44,
    color: appTheme.colors.darkText,
    fontSize: 17,
    fontWeight: '700',
  },
});
