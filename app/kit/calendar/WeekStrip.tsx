import { type DozaraDate, useToday } from 'app/foundation/dates';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getWeekDays, weekOf } from './calendarDays';
import { DayCell } from './day/DayCell';
import { dayKeys, gridNamed, WEEK } from './day/daySemantics';
import type { DayMarks } from './day/marks';
import { useDayPress } from './day/useDayPress';
import { type DaysShown, lookOfDay } from './daysShown';
import { SwipePages } from './SwipePages';

type WeekStripProps = {
  selectedDay: DozaraDate;
  /** 0 is Sunday. */
  startDayOfWeek: number;
  onPressDay: (day: DozaraDate) => void;
  /** A swipe has ended on another week: the same weekday there. */
  onSwipeToDay: (day: DozaraDate) => void;
  isSelectionFilled?: boolean;
  marks?: DayMarks;
  areWeekdaysShown?: boolean;
  height: number;
};

/** One week at a time, of as many as a finger cares to swipe by. */
export function WeekStrip({
  selectedDay,
  startDayOfWeek,
  onPressDay,
  onSwipeToDay,
  height,
  ...look
}: WeekStripProps) {
  const today = useToday().formatAsYearMonthDay();
  const week = weekOf(selectedDay, startDayOfWeek);
  const pressDay = useDayPress(onPressDay);
  const changeWeek = (newWeek: number) => onSwipeToDay(selectedDay.addWeeks(newWeek - week));

  return (
    <View style={{ height }} {...dayKeys(onSwipeToDay)}>
      <SwipePages
        onChangePage={changeWeek}
        page={week}
        renderPage={(shownWeek, isShown) => (
          <Week
            {...look}
            isBesideScreen={!isShown}
            onPressDay={pressDay}
            selectedFrom={selectedDay.addWeeks(shownWeek - week).formatAsYearMonthDay()}
            startDayOfWeek={startDayOfWeek}
            today={today}
            week={shownWeek}
          />
        )}
      />
    </View>
  );
}

type WeekProps = DaysShown & {
  week: number;
  startDayOfWeek: number;
  areWeekdaysShown?: boolean;
  isBesideScreen: boolean;
};

const Week = memo(function Week({
  week,
  startDayOfWeek,
  areWeekdaysShown,
  isBesideScreen,
  ...shown
}: WeekProps) {
  const days = getWeekDays(week, startDayOfWeek);
  return (
    <View style={styles.fill} {...gridNamed('Week')}>
      <View style={styles.week} {...WEEK}>
        {days.map((day) => (
          <DayCell
            key={day.key}
            day={day}
            isTabStop={!isBesideScreen && day.key === shown.selectedFrom}
            isWeekdayShown={areWeekdaysShown}
            testID={`${day.weekday.toUpperCase()}:${day.key}`}
            {...lookOfDay(day, shown)}
          />
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  week: { flex: 1, flexDirection: 'row' },
});
