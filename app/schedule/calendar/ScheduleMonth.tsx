/*
 * Lays out one month and works out, for each day, what the day needs to draw itself. `MonthFrame`
 * calls back with a day, whose "YYYY-MM-DD" key looks up entries, availability and picks in the
 * maps and sets handed down. The day thus gets plain values and its own list, not the whole
 * collections. Nothing is stored here.
 */
import { DozaraDate } from 'app/foundation/dates';
import { type CalendarDay, Colors, MonthFrame } from 'app/kit';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { ScheduleListItem } from '../data/listItem';
import type { ScheduleViewType } from '../state/scheduleViews';
import type { DayAvailability } from './DayAvailabilityMark';
import { type DayContent, ScheduleCalendarDay } from './ScheduleCalendarDay';

type ScheduleMonthProps = {
  /**
   * Has to count months as `day.month` does, since a day that differs from it is drawn as one of
   * another month.
   */
  month: number;
  startDayOfWeek: number;
  /**
   * As "YYYY-MM-DD", in which the order of the text is the order of the days: "2024-02-29" <
   * "2024-03-01" makes the first one past.
   */
  today: string;
  /** Only the month on screen has one. */
  tabStop?: string;
  viewType: ScheduleViewType;
  /**
   * A day without a list here is drawn with no entries; whether that means free is up to
   * `contentOf`.
   */
  entriesByDay: ReadonlyMap<string, readonly ScheduleListItem[]>;
  loadedDays?: { has: (dayKey: string) => boolean };
  incompleteDays: ReadonlySet<string>;
  isRefreshing: boolean;
  hasSkeletons: boolean;
  availability: ReadonlyMap<string, DayAvailability>;
  pickedDays: ReadonlySet<string>;
  /** How many entries fit on a day. */
  room: number;
  /** In points, of each day. */
  dayWidth: number;
  isNarrow: boolean;
  onPressDay: (dayKey: string) => void;
};

export const ScheduleMonth = memo(function ScheduleMonth({
  month,
  startDayOfWeek,
  today,
  tabStop,
  viewType,
  entriesByDay,
  loadedDays,
  incompleteDays,
  isRefreshing,
  hasSkeletons,
  availability,
  pickedDays,
  room,
  dayWidth,
  isNarrow,
  onPressDay,
}: ScheduleMonthProps) {
  // Without `loadedDays`, a day is "loading" only during a refresh with skeletons, and never
  // "unknown". With them, a day they lack is "loading" during a refresh and "unknown" after it.
  function contentOf(day: string): DayContent {
    const isLoaded = loadedDays ? loadedDays.has(day) : !(isRefreshing && hasSkeletons);
    if (isLoaded) return 'loaded';
    return isRefreshing ? 'loading' : 'unknown';
  }

  return (
    <MonthFrame
      month={month}
      renderDay={(day, isTabStop) => (
        <ScheduleCalendarDay
          key={day.key}
          availability={availability.get(day.key)}
          content={contentOf(day.key)}
          day={day}
          entries={entriesByDay.get(day.key)}
          hasSkeletons={hasSkeletons}
          isIncomplete={incompleteDays.has(day.key)}
          isNarrow={isNarrow}
          isOtherMonth={day.month !== month}
          isPast={day.key < today}
          isPicked={pickedDays.has(day.key)}
          isPickedOnNextDay={isPickedAfter(day, pickedDays)}
          isTabStop={isTabStop}
          isToday={day.key === today}
          onPress={onPressDay}
          room={room}
          viewType={viewType}
          width={dayWidth}
        />
      )}
      startDayOfWeek={startDayOfWeek}
      tabStops={tabStop ? [tabStop] : undefined}
      weekStyle={styles.week}
    />
  );
});

/**
 * False at once for a day that isn't picked, which spares the date arithmetic for most of a month
 * with few picks. The next day is found by date, so a band runs on from "2024-02-29" to
 * "2024-03-01".
 */
function isPickedAfter({ key }: CalendarDay, pickedDays: ReadonlySet<string>): boolean {
  if (!pickedDays.has(key)) return false;
  return pickedDays.has(new DozaraDate(key).addDays(1).formatAsYearMonthDay());
}

const styles = StyleSheet.create({
  /** The border at the left of the week's first day lies outside. */
  week: { marginLeft: -1, borderTopWidth: 1, borderTopColor: Colors.Gray },
});
