import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DayCell } from '../day/DayCell';
import { NO_DAY } from '../day/daySemantics';
import { type DaysShown, lookOfDay } from '../daysShown';
import { MonthFrame } from './MonthFrame';

type MonthGridProps = DaysShown & {
  month: number;
  startDayOfWeek: number;
  /** The days before and after the month too, in grey. */
  areOtherMonthsShown?: boolean;
  isBesideScreen?: boolean;
};

/** A month of numbers to choose from. */
export const MonthGrid = memo(function MonthGrid({
  month,
  startDayOfWeek,
  areOtherMonthsShown,
  isBesideScreen,
  ...shown
}: MonthGridProps) {
  return (
    <MonthFrame
      month={month}
      renderDay={(day, isTabStop) =>
        day.month === month || areOtherMonthsShown ? (
          <DayCell
            key={day.key}
            day={day}
            isDimmed={day.month !== month}
            isTabStop={isTabStop}
            {...lookOfDay(day, shown)}
          />
        ) : (
          <View key={day.key} style={styles.noDay} {...NO_DAY} />
        )
      }
      startDayOfWeek={startDayOfWeek}
      tabStops={isBesideScreen ? undefined : [shown.selectedFrom, shown.today]}
    />
  );
});

const styles = StyleSheet.create({
  noDay: { flex: 1 },
});
