import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, WeekStrip } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from '../state/context';
import { getScheduleContextDate } from '../state/contextSelectors';
import { getStartDayOfWeekIndexForCompany } from '../state/weekStartHelpers';

const { HorizontalDatePickerScroll, HorizontalDatePickerTap } = ScheduleDateUpdateSource;

const WEEK_HEIGHT = 64;
export const HORIZONTAL_DATE_PICKER_HEIGHT = WEEK_HEIGHT + StyleSheet.hairlineWidth;

/** The week of the selected date; a swipe selects the same weekday of another week. */
export const HorizontalDatePicker = memo(function HorizontalDatePicker() {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const selectedDate = useAppSelector(getScheduleContextDate);

  return (
    <View style={styles.strip}>
      <WeekStrip
        areWeekdaysShown
        height={WEEK_HEIGHT}
        onPressDay={(day) => dispatch(setSelectedScheduleDate(day, HorizontalDatePickerTap))}
        onSwipeToDay={(day) => dispatch(setSelectedScheduleDate(day, HorizontalDatePickerScroll))}
        selectedDay={selectedDate}
        startDayOfWeek={getStartDayOfWeekIndexForCompany(company)}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  strip: {
    backgroundColor: Colors.White,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.BorderColorGrey,
  },
});
