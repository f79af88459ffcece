import { DozaraDate } from 'app/foundation/dates';
import { useToday } from 'app/foundation/today';
import {
  AccessibleTitle,
  Colors,
  DialogVisibility,
  DozaraIcon,
  DozaraText,
  IconType,
  MaterialIconNames,
  MIN_TOUCH_SIZE,
  ScrollingCalendarPicker,
  TouchButton,
  useSafeInsets,
  useSecondTapCatcher,
} from 'app/kit';
import type { SelectedCompany } from 'app/session/companies';
import { useContext } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { getStartDayOfWeekIndexForCompany } from '../state/weekStartHelpers';

export type CalendarModalProps = {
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
  const appVisibility = useContext(DialogVisibility);
  const insets = useSafeInsets();
  const today = useToday();
  useSecondTapCatcher(isVisible);
  const close = () => onVisibilityChange(false);

  return (
    <Modal
      accessibilityLabel={TITLE}
      animationType="slide"
      navigationBarTranslucent
      onRequestClose={close}
      statusBarTranslucent
      visible={isVisible && appVisibility !== 'closed'}
    >
      <View
        style={[
          styles.screen,
          { paddingBottom: insets.bottom },
          appVisibility === 'concealed' && styles.concealed,
        ]}
      >
        <View style={[styles.bar, { paddingTop: insets.top }]}>
          <View style={styles.header}>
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
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.White },
  concealed: { opacity: 0 },
  bar: { backgroundColor: Colors.Blue },
  header: { height: 56, alignItems: 'center', justifyContent: 'center' },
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
