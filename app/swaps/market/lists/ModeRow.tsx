import type { DozaraDate } from 'app/foundation/dates';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import { DozaraText, MIN_TOUCH_SIZE, ScheduleModePicker } from 'app/kit';
import { StyleSheet, View } from 'react-native';

type ModeRowProps = {
  /** Undefined until it's known how the person last looked at schedules. */
  mode: ScheduleModeType | undefined;
  month: DozaraDate;
  onToggle: () => void;
};

export function ModeRow({ mode, month, onToggle }: ModeRowProps) {
  return (
    <View style={styles.row}>
      {mode !== undefined && <ScheduleModePicker onPressSelector={onToggle} scheduleMode={mode} />}
      {mode === ScheduleModeType.Month && (
        <DozaraText style={styles.month}>{month.formatAsLongMonthAndShortYear()}</DozaraText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: MIN_TOUCH_SIZE + 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  month: { fontSize: 18, fontWeight: '600' },
});
