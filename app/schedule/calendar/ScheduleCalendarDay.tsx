import {
  appTheme,
  type CalendarDay,
  CalendarSkeleton,
  Colors,
  DayButton,
  DozaraText,
} from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScheduleListItem } from '../data/listItem';
import type { ScheduleViewType } from '../state/scheduleViews';
import { CalendarEntryLabel, describeEntries } from './CalendarEntryLabel';
import { countEntriesToShow, DATE_LINE_HEIGHT, LABEL_HEIGHT } from './monthLayout';

type ScheduleCalendarDayProps = {
  day: CalendarDay;
  entries?: readonly ScheduleListItem[];
  viewType: ScheduleViewType;
  /** How many entries fit. */
  room: number;
  isToday: boolean;
  isOtherMonth: boolean;
  isTabStop: boolean;
  isLoaded: boolean;
  isLoading: boolean;
  onPress: (dayKey: string) => void;
};

const NO_ENTRIES: readonly ScheduleListItem[] = [];

export const ScheduleCalendarDay = memo(function ScheduleCalendarDay({
  day,
  entries = NO_ENTRIES,
  viewType,
  room,
  isToday,
  isOtherMonth,
  isTabStop,
  isLoaded,
  isLoading,
  onPress,
}: ScheduleCalendarDayProps) {
  if (isLoading) return <CalendarSkeleton />;

  const shownEntries = entries.slice(0, countEntriesToShow(entries.length, room));
  const hasMore = shownEntries.length < entries.length;
  return (
    <DayButton
      content={isLoaded ? describeEntries(shownEntries, entries.length, viewType) : 'not loaded'}
      day={day}
      isTabStop={isTabStop}
      isToday={isToday}
      onPress={onPress}
      style={styles.day}
      testID={`day-${day.key.slice(5, 7)}${day.key.slice(8)}`}
    >
      <DozaraText
        style={[styles.number, isOtherMonth && styles.otherMonth, isToday && styles.today]}
      >
        {day.dayOfMonth}
      </DozaraText>
      {shownEntries.map((entry, position) => (
        <CalendarEntryLabel key={position} entry={entry} viewType={viewType} />
      ))}
      {hasMore && room > 0 && <DozaraText style={styles.more}>. . .</DozaraText>}
      {!isLoaded && <View style={styles.unknown} />}
    </DayButton>
  );
});

const styles = StyleSheet.create({
  day: {
    flex: 1,
    overflow: 'hidden',
    borderLeftWidth: 1,
    borderLeftColor: Colors.Gray,
  },
  number: {
    minWidth: 26,
    height: DATE_LINE_HEIGHT,
    alignSelf: 'center',
    borderRadius: DATE_LINE_HEIGHT / 2,
    overflow: 'hidden',
    color: Colors.Black,
    fontSize: 13,
    lineHeight: DATE_LINE_HEIGHT,
    textAlign: 'center',
  },
  otherMonth: { color: Colors.Grey },
  today: { backgroundColor: Colors.Blue, color: Colors.White, fontWeight: '600' },
  more: {
    height: LABEL_HEIGHT,
    lineHeight: LABEL_HEIGHT,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  unknown: {
    height: 6,
    marginTop: 7,
    marginHorizontal: '22%',
    borderRadius: 3,
    backgroundColor: appTheme.colors.coolGray[100],
  },
});
