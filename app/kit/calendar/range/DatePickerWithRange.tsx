import { DozaraDate, useToday } from 'app/foundation/dates';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../theme/colors';
import { monthOf } from '../calendarDays';
import { useDayPress } from '../day/useDayPress';
import { MonthList } from '../months/MonthList';
import { TitledMonths } from '../months/TitledMonths';
import { DatePickerRangeHeader } from './DatePickerRangeHeader';
import {
  type DateRangeState,
  withEndToChoose,
  withPressedDay,
  withStartToChoose,
} from './dateRange';

type DatePickerWithRangeProps<State extends DateRangeState> = {
  calendarState: State;
  onChangeCalendarState: (state: State) => void;
  isCalendarVisible?: boolean;
  /** Of the calendar below the two days. */
  style?: StyleProp<ViewStyle>;
  onPressStartDayHeader?: () => void;
  onPressEndDayHeader?: () => void;
};

const MONDAY = 1;

/** Its months are turned like pages. */
export function DatePickerWithRange<State extends DateRangeState>(
  props: DatePickerWithRangeProps<State>,
) {
  const days = useDaysOfRange(props);
  return (
    <RangeChooser {...props}>
      <TitledMonths {...days} startDayOfWeek={MONDAY} style={props.style} />
    </RangeChooser>
  );
}

type ScrollingProps<State extends DateRangeState> = DatePickerWithRangeProps<State> & {
  /** 0 is Sunday. */
  startDayOfWeek: number;
};

/** Its months stand one below the other. */
export function ScrollingCalendarPickerWithRange<State extends DateRangeState>({
  startDayOfWeek,
  ...props
}: ScrollingProps<State>) {
  const days = useDaysOfRange(props);
  return (
    <RangeChooser {...props}>
      <MonthList {...days} startDayOfWeek={startDayOfWeek} style={props.style} />
    </RangeChooser>
  );
}

function RangeChooser<State extends DateRangeState>({
  calendarState,
  onChangeCalendarState,
  isCalendarVisible = true,
  onPressStartDayHeader,
  onPressEndDayHeader,
  children,
}: DatePickerWithRangeProps<State> & { children: ReactNode }) {
  const { startDate, endDate, isStartDayHeaderSelected, isEndDayHeaderSelected } = calendarState;
  return (
    <View style={styles.chooser}>
      <DatePickerRangeHeader
        endDay={endDate}
        isEndDaySelected={isEndDayHeaderSelected || !isCalendarVisible}
        isStartDaySelected={isStartDayHeaderSelected || !isCalendarVisible}
        onPressEndDay={() => {
          if (startDate) onChangeCalendarState(withEndToChoose(calendarState));
          onPressEndDayHeader?.();
        }}
        onPressStartDay={() => {
          onChangeCalendarState(withStartToChoose(calendarState));
          onPressStartDayHeader?.();
        }}
        startDay={startDate}
      />
      {isCalendarVisible && children}
    </View>
  );
}

function useDaysOfRange<State extends DateRangeState>({
  calendarState,
  onChangeCalendarState,
}: DatePickerWithRangeProps<State>) {
  const today = useToday();
  const { startDate, endDate } = calendarState;
  return {
    initialMonth: monthOf(startDate ? new DozaraDate(startDate) : today),
    isSelectionFilled: true,
    onPressDay: useDayPress((day) => onChangeCalendarState(withPressedDay(calendarState, day))),
    selectedFrom: startDate,
    selectedTo: endDate,
    today: today.formatAsYearMonthDay(),
  };
}

const styles = StyleSheet.create({
  chooser: { flex: 1, backgroundColor: Colors.White },
});
