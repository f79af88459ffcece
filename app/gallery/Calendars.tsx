import { getToday } from 'app/foundation/dates';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import {
  Colors,
  DatePickerWithRange,
  type DateRangeState,
  ExpandableCalendar,
  ScheduleModePicker,
  ScheduleModeSelector,
  ScrollingCalendarPicker,
  ScrollingCalendarPickerWithRange,
  WeekStrip,
} from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

const { List, Month } = ScheduleModeType;

export function Calendars() {
  const [day, setDay] = useState(() => getToday().addDays(2));
  const [mode, setMode] = useState(List);
  const [range, setRange] = useState<DateRangeState>(() => ({
    startDate: day.formatAsYearMonthDay(),
    endDate: day.addDays(9).formatAsYearMonthDay(),
    isStartDayHeaderSelected: true,
    isEndDayHeaderSelected: true,
  }));
  const toggleMode = () => setMode(mode === List ? Month : List);
  const picked = { selectedDay: day, onPressDay: setDay, onSwipeToDay: setDay };
  const marks = { [day.addDays(1).formatAsYearMonthDay()]: { dotColor: Colors.Success } };

  return (
    <GallerySection title="Calendars">
      <GalleryItem inRow name="ScheduleModeSelector, ScheduleModePicker">
        <ScheduleModeSelector onPressSelector={toggleMode} scheduleMode={mode} />
        <ScheduleModePicker onPressSelector={toggleMode} scheduleMode={mode} />
      </GalleryItem>
      <GalleryItem name="WeekStrip">
        <WeekStrip {...picked} areWeekdaysShown height={64} startDayOfWeek={1} />
      </GalleryItem>
      <GalleryItem name="ExpandableCalendar">
        <ExpandableCalendar
          marks={marks}
          onSelectDay={setDay}
          selectedDay={day}
          startDayOfWeek={0}
        />
      </GalleryItem>
      <GalleryItem name="DatePickerWithRange">
        <View style={styles.month}>
          <DatePickerWithRange calendarState={range} onChangeCalendarState={setRange} />
        </View>
      </GalleryItem>
      <GalleryItem name="ScrollingCalendarPickerWithRange">
        <View style={styles.month}>
          <ScrollingCalendarPickerWithRange
            calendarState={range}
            onChangeCalendarState={setRange}
            startDayOfWeek={0}
          />
        </View>
      </GalleryItem>
      <GalleryItem name="ScrollingCalendarPicker">
        <View style={styles.screen}>
          <ScrollingCalendarPicker {...picked} isReturnToTodayEnabled startDayOfWeek={1} />
        </View>
      </GalleryItem>
    </GallerySection>
  );
}

const styles = StyleSheet.create({
  month: { height: 400 },
  screen: { height: 568 },
});
