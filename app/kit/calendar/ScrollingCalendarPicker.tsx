import { type DozaraDate, useToday } from 'app/foundation/dates';
import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TouchButton } from '../buttons/TouchButton';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';
import { monthOf } from './calendarDays';
import { useDayPress } from './day/useDayPress';
import { MonthList, type MonthListHandle } from './months/MonthList';

type ScrollingCalendarPickerProps = {
  onPressDay: (day: DozaraDate) => void;
  selectedDay?: DozaraDate;
  /** 0 is Sunday. */
  startDayOfWeek: number;
  isReturnToTodayEnabled?: boolean;
  hideSelectedDay?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Months one below the other, 50 before and 50 after the one it opens on. */
export function ScrollingCalendarPicker({
  onPressDay,
  selectedDay,
  startDayOfWeek,
  isReturnToTodayEnabled = false,
  hideSelectedDay = false,
  style,
}: ScrollingCalendarPickerProps) {
  const today = useToday();
  const list = useRef<MonthListHandle>(null);
  const [isTodayVisible, setIsTodayVisible] = useState(true);
  const monthOfToday = monthOf(today);

  return (
    <View style={styles.fill}>
      <MonthList
        initialMonth={monthOf(selectedDay ?? today)}
        onPressDay={useDayPress(onPressDay)}
        onVisibleMonthsChange={(first, last) =>
          setIsTodayVisible(first <= monthOfToday && monthOfToday <= last)
        }
        ref={list}
        selectedFrom={hideSelectedDay ? undefined : selectedDay?.formatAsYearMonthDay()}
        startDayOfWeek={startDayOfWeek}
        style={style}
        today={today.formatAsYearMonthDay()}
      />
      {isReturnToTodayEnabled && !isTodayVisible && (
        <TouchButton
          onPress={() => list.current?.scrollToMonth(monthOfToday)}
          style={styles.returnBar}
        >
          <DozaraText style={styles.returnText}>Return to Today</DozaraText>
        </TouchButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  /** Below the list: its months stay where they are when the bar comes and goes. */
  returnBar: {
    height: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.BannerBackgroundLightBlue,
  },
  returnText: { color: appTheme.colors.letters.primary, fontSize: 15, fontWeight: '600' },
});
