import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMonthName, getMonthWeeks } from './calendarDays';
import { DayCell } from './DayCell';
import { GRID, WEEK } from './daySemantics';
import { type DaysShown, lookOfDay, tabStopOf } from './daysShown';

type MonthGridProps = DaysShown & {
  month: number;
  /** 0 is Sunday. */
  startDayOfWeek: number;
  /** The days before and after the month too, in grey. */
  areOtherMonthsShown?: boolean;
};

export const MonthGrid = memo(function MonthGrid({
  month,
  startDayOfWeek,
  areOtherMonthsShown,
  ...shown
}: MonthGridProps) {
  const weeks = getMonthWeeks(month, startDayOfWeek);
  const tabStop = tabStopOf(
    weeks.flat().filter((day) => day.month === month),
    shown,
  );
  return (
    <View aria-label={getMonthName(month)} style={styles.fill} {...GRID}>
      {weeks.map((days) => (
        <View key={days[0]?.key} style={styles.week} {...WEEK}>
          {days.map((day) =>
            day.month === month || areOtherMonthsShown ? (
              <DayCell
                key={day.key}
                day={day}
                isDimmed={day.month !== month}
                isTabStop={day.key === tabStop}
                {...lookOfDay(day, shown)}
              />
            ) : (
              <View key={day.key} style={styles.fill} />
            ),
          )}
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  week: { flex: 1, flexDirection: 'row' },
});
