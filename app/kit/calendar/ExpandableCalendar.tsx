import { type DozaraDate, useToday } from 'app/foundation/dates';
import { useState } from 'react';
import { Animated, PanResponder, StyleSheet, View } from 'react-native';
import { startTransition } from '../modals/transition';
import { Pressable } from '../taps/Pressable';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { firstDayOfMonth, getMonthWeeks, monthOf, WEEKS_IN_GRID } from './calendarDays';
import type { DayMarks } from './day/marks';
import { useDayPress } from './day/useDayPress';
import { MonthGrid } from './months/MonthGrid';
import { MonthPages } from './months/MonthPages';
import { WEEKDAY_NAMES_HEIGHT, WeekdayNames } from './months/WeekdayNames';
import { WeekStrip } from './WeekStrip';

type ExpandableCalendarProps = {
  selectedDay: DozaraDate;
  /** By a press on a day, or by a swipe to another week or month. */
  onSelectDay: (day: DozaraDate) => void;
  /** 0 is Sunday. */
  startDayOfWeek: number;
  marks?: DayMarks;
  testID?: string;
};

const WEEK_HEIGHT = 46;
const HANDLE_HEIGHT = 20;
export const CLOSED_CALENDAR_HEIGHT =
  WEEKDAY_NAMES_HEIGHT + WEEK_HEIGHT + HANDLE_HEIGHT + StyleSheet.hairlineWidth;
const PULL_HEIGHT = (WEEKS_IN_GRID - 1) * WEEK_HEIGHT;

/** One week, which its handle pulls open into the whole month. */
export function ExpandableCalendar({
  selectedDay,
  onSelectDay,
  startDayOfWeek,
  marks,
  testID,
}: ExpandableCalendarProps) {
  const { isOpen, isMonthDrawn, openness, toggle, pullHandlers } = usePulledOpen();
  const today = useToday().formatAsYearMonthDay();
  const pressDay = useDayPress(onSelectDay);
  const month = monthOf(selectedDay);
  const selectedKey = selectedDay.formatAsYearMonthDay();
  const selectedRow = getMonthWeeks(month, startDayOfWeek).findIndex((days) =>
    days.some(({ key }) => key === selectedKey),
  );

  return (
    <View style={styles.calendar} testID={testID}>
      <WeekdayNames isUpperCase startDayOfWeek={startDayOfWeek} />
      <Animated.View
        style={[styles.days, { height: between(openness, WEEK_HEIGHT, MONTH_HEIGHT) }]}
      >
        {isMonthDrawn ? (
          // The month grows out of the week that stands there already.
          <Animated.View
            style={{
              transform: [{ translateY: between(openness, -selectedRow * WEEK_HEIGHT, 0) }],
            }}
          >
            <MonthPages
              month={month}
              onChangeMonth={(newMonth) => onSelectDay(firstDayOfMonth(newMonth))}
              renderMonth={(shownMonth, isShown) => (
                <MonthGrid
                  areOtherMonthsShown
                  isBesideScreen={!isShown}
                  isSelectionFilled
                  marks={marks}
                  month={shownMonth}
                  onPressDay={pressDay}
                  selectedFrom={selectedKey}
                  startDayOfWeek={startDayOfWeek}
                  today={today}
                />
              )}
              style={styles.month}
            />
          </Animated.View>
        ) : (
          <WeekStrip
            height={WEEK_HEIGHT}
            isSelectionFilled
            marks={marks}
            onPressDay={onSelectDay}
            onSwipeToDay={onSelectDay}
            selectedDay={selectedDay}
            startDayOfWeek={startDayOfWeek}
          />
        )}
      </Animated.View>
      <View {...pullHandlers}>
        <Pressable
          accessibilityLabel={isOpen ? 'Show one week' : 'Show the whole month'}
          accessibilityRole="button"
          hitSlop={HANDLE_HIT_SLOP}
          onPress={toggle}
          style={styles.handle}
        >
          <View style={styles.knob} />
        </Pressable>
      </View>
    </View>
  );
}

const OPENING_MS = 220;
const SMALLEST_PULL = 6;

function usePulledOpen() {
  const [isOpen, setIsOpen] = useState(false);
  const [isMonthDrawn, setIsMonthDrawn] = useState(false);
  const [openness] = useState(() => new Animated.Value(0));

  function open(willOpen: boolean) {
    setIsOpen(willOpen);
    setIsMonthDrawn(true);
    const rest = () => setIsMonthDrawn(willOpen);
    startTransition(openness, willOpen ? 1 : 0, OPENING_MS, rest, undefined, false);
  }

  // Made once: a finger that pulls must not lose its handler when the calendar is drawn again.
  const [{ panHandlers }] = useState(() => {
    let start = 0;
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dy }) => Math.abs(dy) > SMALLEST_PULL,
      onPanResponderGrant() {
        setIsMonthDrawn(true);
        openness.stopAnimation((value) => {
          start = value;
        });
      },
      onPanResponderMove: (_event, { dy }) =>
        openness.setValue(Math.min(1, Math.max(0, start + dy / PULL_HEIGHT))),
      onPanResponderRelease: (_event, { dy }) => open(dy > 0),
      onPanResponderTerminate: (_event, { dy }) => open(dy > 0),
    });
  });

  return { isOpen, isMonthDrawn, openness, toggle: () => open(!isOpen), pullHandlers: panHandlers };
}

function between(openness: Animated.Value, closed: number, open: number) {
  return openness.interpolate({ inputRange: [0, 1], outputRange: [closed, open] });
}

const MONTH_HEIGHT = WEEKS_IN_GRID * WEEK_HEIGHT;
const HANDLE_HIT_SLOP = { top: 4, bottom: 20 };

const styles = StyleSheet.create({
  calendar: {
    backgroundColor: Colors.White,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appTheme.colors.coolGray[300],
  },
  days: { overflow: 'hidden' },
  month: { height: MONTH_HEIGHT },
  handle: { height: HANDLE_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  knob: { width: 36, height: 4, borderRadius: 2, backgroundColor: appTheme.colors.coolGray[300] },
});
