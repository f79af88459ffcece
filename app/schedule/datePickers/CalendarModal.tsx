import { getDefaultHeaderHeight } from '@react-navigation/elements';
import { DozaraDate, useToday } from 'app/foundation/dates';
import {
  AccessibleTitle,
  Colors,
  DozaraIcon,
  DozaraText,
  IconType,
  MaterialIconNames,
  MIN_TOUCH_SIZE,
  PhoneWindow,
  ScrollingCalendarPicker,
  TouchButton,
  useSafeInsets,
} from 'app/kit';
import type { SelectedCompany } from 'app/session/companies';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { getStartDayOfWeekIndexForCompany } from '../state/weekStartHelpers';

type CalendarModalProps = {
  isVisible: boolean;
  /** Only ever asks to close: choosing a day doesn't close the modal. */
  onVisibilityChange: (isVisible: false) => void;
  onSelectDay: (day: DozaraDate) => void;
  /** Today unless given. */
  selectedDay?: Date;
  selectedCompany: SelectedCompany;
  hideSelectedDay?: boolean;
};

const TITLE = 'Select Date';

/** A whole screen of months to pick a day from. */
export function CalendarModal({
  isVisible,
  onVisibilityChange,
  onSelectDay,
  selectedDay,
  selectedCompany,
  hideSelectedDay,
}: CalendarModalProps) {
  const insets = useSafeInsets();
  const headerHeight = getDefaultHeaderHeight(useWindowDimensions(), false, 0);
  const today = useToday();
  const close = () => onVisibilityChange(false);

  return (
    <PhoneWindow animationType="slide" isVisible={isVisible} name={TITLE} onRequestClose={close}>
      <View style={[styles.screen, { paddingBottom: insets.bottom }]}>
        <View style={[styles.bar, { paddingTop: insets.top }]}>
          <View style={[styles.header, { height: headerHeight }]}>
            <AccessibleTitle testProperty={`Header:${TITLE}`} title={TITLE} />
            <TouchButton accessibilityLabel="Close" onPress={close} style={styles.close}>
              {Platform.OS === 'ios' ? (
                <DozaraText style={styles.closeText}>Close</DozaraText>
              ) : (
                <DozaraIcon
                  iconName={MaterialIconNames.Close}
                  iconSize="24px"
                  iconType={IconType.Material}
                  overrideColor={Colors.White}
                />
              )}
            </TouchButton>
          </View>
        </View>
        <ScrollingCalendarPicker
          hideSelectedDay={hideSelectedDay}
          isReturnToTodayEnabled
          onPressDay={onSelectDay}
          selectedDay={selectedDay ? new DozaraDate(selectedDay) : today}
          startDayOfWeek={getStartDayOfWeekIndexForCompany(selectedCompany)}
        />
      </View>
    </PhoneWindow>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.White },
  bar: { backgroundColor: Colors.Blue },
  header: { alignItems: 'center', justifyContent: 'center' },
  close: {
    position: 'absolute',
    left: 4,
    minWidth: MIN_TOUCH_SIZE,
    height: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
  },
  closeText: { color: Colors.White, fontSize: 17 },
});
