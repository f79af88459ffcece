import { ScheduleModeType } from 'app/foundation/sharedTypes';
import { StyleSheet, View } from 'react-native';
import { TouchButton } from '../buttons/TouchButton';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';

export type ScheduleModeProps = {
  scheduleMode: ScheduleModeType;
  /** Called for a press anywhere on the control: it toggles. */
  onPressSelector?: () => void;
};

export function ScheduleModeSelector({ scheduleMode, onPressSelector }: ScheduleModeProps) {
  const isList = scheduleMode === ScheduleModeType.List;
  return (
    <TouchButton
      accessibilityLabel={modeSwitchLabel(scheduleMode)}
      of={scheduleMode}
      onPress={onPressSelector}
      style={styles.selector}
    >
      <View style={[styles.segment, styles.left, isList && styles.active]}>
        <DozaraText style={[styles.text, isList && styles.activeText]}>LIST</DozaraText>
      </View>
      <View style={[styles.segment, styles.right, !isList && styles.active]}>
        <DozaraText style={[styles.text, !isList && styles.activeText]}>MONTH</DozaraText>
      </View>
    </TouchButton>
  );
}

export function modeSwitchLabel(scheduleMode: ScheduleModeType): string {
  return scheduleMode === ScheduleModeType.List ? 'Switch to Month' : 'Switch to List';
}

const styles = StyleSheet.create({
  selector: { minHeight: MIN_TOUCH_SIZE, flexDirection: 'row', alignItems: 'center' },
  segment: {
    padding: 5,
    borderWidth: 1,
    borderColor: Colors.Blue,
    backgroundColor: Colors.White,
    overflow: 'hidden',
  },
  left: { paddingHorizontal: 10, borderTopLeftRadius: 5, borderBottomLeftRadius: 5 },
  right: { borderTopRightRadius: 5, borderBottomRightRadius: 5 },
  active: { backgroundColor: Colors.Blue },
  text: { color: appTheme.colors.letters.primary, fontSize: 13 },
  activeText: { color: Colors.White },
});
