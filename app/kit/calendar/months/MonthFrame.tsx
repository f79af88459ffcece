import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type CalendarDay, getMonthName, getMonthWeeks } from '../calendarDays';
import { gridNamed, WEEK } from '../day/daySemantics';

type WeeksOfMonthProps<Day extends CalendarDay> = {
  /** As `monthOf` counts. */
  month: number;
  weeks: readonly (readonly Day[])[];
  /**
   * The Tab key enters at the first of them that lies in the month, else at the month's first day.
   * Months beside the screen have none.
   */
  tabStops?: readonly (string | undefined)[];
  renderDay: (day: Day, isTabStop: boolean) => ReactNode;
  weekStyle?: StyleProp<ViewStyle>;
};

type MonthFrameProps = Omit<WeeksOfMonthProps<CalendarDay>, 'weeks'> & {
  /** 0 is Sunday. */
  startDayOfWeek: number;
};

/** Six weeks, from the one that holds the first of the month. */
export const MonthFrame = ({ startDayOfWeek, ...props }: MonthFrameProps) => (
  <WeeksOfMonth {...props} weeks={getMonthWeeks(props.month, startDayOfWeek)} />
);

/** As many weeks as it's given. */
export function WeeksOfMonth<Day extends CalendarDay>({
  month,
  weeks,
  tabStops,
  renderDay,
  weekStyle,
}: WeeksOfMonthProps<Day>) {
  const tabStop = tabStops && findTabStop(weeks.flat(), month, tabStops);
  return (
    <View style={styles.month} {...gridNamed(getMonthName(month))}>
      {weeks.map((days) => (
        <View key={days[0]?.key} style={[styles.week, weekStyle]} {...WEEK}>
          {days.map((day) => renderDay(day, day.key === tabStop))}
        </View>
      ))}
    </View>
  );
}

function findTabStop(
  days: readonly CalendarDay[],
  month: number,
  tabStops: readonly (string | undefined)[],
): string | undefined {
  const keys = days.filter((day) => day.month === month).map(({ key }) => key);
  return tabStops.find((key) => key && keys.includes(key)) ?? keys[0];
}

const styles = StyleSheet.create({
  month: { flex: 1 },
  week: { flex: 1, flexDirection: 'row' },
});
