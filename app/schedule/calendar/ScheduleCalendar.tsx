import { type DozaraDate, groupByDay, useToday } from 'app/foundation/dates';
import {
  AboveLasting,
  Colors,
  firstDayOfMonth,
  MonthArrows,
  MonthPages,
  monthOf,
  useDayPress,
  WeekdayNames,
} from 'app/kit';
import type { SelectedCompany } from 'app/session/companies';
import { useDeferredValue, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ScheduleListItem } from '../data/listItem';
import type { ScheduleViewType } from '../state/scheduleViews';
import { getStartDayOfWeekIndexForCompany } from '../state/weekStartHelpers';
import type { DayAvailability } from './DayAvailabilityMark';
import { countEntriesThatFit, LEAST_MONTH_HEIGHT } from './monthLayout';
import { ScheduleMonth } from './ScheduleMonth';
import { useMonthShown } from './useMonthShown';
import { useWhileStill } from './useWhileStill';

export type ScheduleCalendarProps = {
  selectedCompany: SelectedCompany;
  viewType: ScheduleViewType;
  /** A day of the month to show. */
  highlightedDay: DozaraDate;
  scheduleEntries: readonly ScheduleListItem[];
  /**
   * Has every loaded day under its "YYYY-MM-DD", such as the `days` of the schedule data. Other days
   * are drawn as unknown, not as free. Without it all days count as loaded.
   */
  loadedDays?: { has: (dayKey: string) => boolean };
  /** By "YYYY-MM-DD": there may be more on them than the entries say. */
  incompleteDays?: ReadonlySet<string>;
  /** The owner moves `highlightedDay` into that month. */
  onChangeMonth: (firstOfMonth: DozaraDate) => void;
  onSelectDate: (day: DozaraDate) => void;
  /** While the month stands still, again and again, for what can wait until then. */
  onStill?: () => void;
  isRefreshing?: boolean;
  isScheduleLoadingSkeletonEnabled?: boolean;
  /** While days are chosen for a request, by "YYYY-MM-DD": how each answers it. */
  availability?: ReadonlyMap<string, DayAvailability>;
  /** And those that are chosen. */
  pickedDays?: ReadonlySet<string>;
};

const NO_AVAILABILITY: ReadonlyMap<string, DayAvailability> = new Map();
const NO_DAYS: ReadonlySet<string> = new Set();
const MIN_WIDTH_FOR_HALF_DAYS = 600;
const DAYS_OF_WEEK = 7;

/** A month of shifts: as many on each day as fit. */
export function ScheduleCalendar({
  selectedCompany,
  viewType,
  highlightedDay,
  scheduleEntries,
  loadedDays,
  incompleteDays = NO_DAYS,
  onChangeMonth,
  onSelectDate,
  onStill,
  isRefreshing = false,
  isScheduleLoadingSkeletonEnabled = false,
  availability = NO_AVAILABILITY,
  pickedDays = NO_DAYS,
}: ScheduleCalendarProps) {
  const today = useToday().formatAsYearMonthDay();
  const startDayOfWeek = getStartDayOfWeekIndexForCompany(selectedCompany);
  const [month, setMonth] = useMonthShown(monthOf(highlightedDay), (newMonth) =>
    onChangeMonth(firstDayOfMonth(newMonth)),
  );
  const highlightedKey = highlightedDay.formatAsYearMonthDay();
  const screen = useWindowDimensions();
  const [size, setSize] = useState({ width: screen.width, height: screen.height / 2 });
  const pressDay = useDayPress(onSelectDate);
  const noteMove = useWhileStill(onStill);

  // The month itself comes first; what has changed on its days follows.
  const entries = useDeferredValue(scheduleEntries);
  const entriesByDay = useMemo(() => groupByDay(entries), [entries]);
  const daysLoaded = useDeferredValue(loadedDays);
  const daysIncomplete = useDeferredValue(incompleteDays);
  const answers = useDeferredValue(availability);
  const isLoading = useDeferredValue(isRefreshing);

  return (
    <View style={styles.calendar}>
      <View>
        <WeekdayNames startDayOfWeek={startDayOfWeek} />
        <MonthArrows onChangeMonth={(direction) => setMonth(month + direction)} />
      </View>
      <AboveLasting leastHeight={LEAST_MONTH_HEIGHT}>
        <MonthPages
          month={month}
          onChangeMonth={setMonth}
          onMove={noteMove}
          onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
          renderMonth={(shownMonth, isShown) => (
            <ScheduleMonth
              availability={answers}
              dayWidth={Math.floor(size.width / DAYS_OF_WEEK) - 1}
              entriesByDay={entriesByDay}
              tabStop={isShown ? highlightedKey : undefined}
              hasSkeletons={isScheduleLoadingSkeletonEnabled}
              incompleteDays={daysIncomplete}
              isNarrow={size.width < MIN_WIDTH_FOR_HALF_DAYS}
              isRefreshing={isLoading}
              loadedDays={daysLoaded}
              month={shownMonth}
              onPressDay={pressDay}
              pickedDays={pickedDays}
              room={countEntriesThatFit(size.height)}
              startDayOfWeek={startDayOfWeek}
              today={today}
              viewType={viewType}
            />
          )}
          style={styles.pages}
        />
      </AboveLasting>
    </View>
  );
}

const styles = StyleSheet.create({
  calendar: { flex: 1, backgroundColor: Colors.White },
  pages: { flex: 1 },
});
