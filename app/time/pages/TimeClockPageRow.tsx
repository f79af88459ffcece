import {
  appTheme,
  Colors,
  DozaraText,
  lineBelow,
  MIN_TOUCH_SIZE,
  Pressable,
  RowArrow,
} from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type TimeClockPageRowProps = {
  rowLabel: string;
  rowRightComponent: () => ReactNode;
  /** The arrow of a row that leads to a page with others to choose from. */
  showRightIcon?: boolean;
  /** Greyed. It still tells of a touch. */
  disabled?: boolean;
  /** None: there is nothing to choose, and nothing to press. */
  onPress?: () => void;
};

/** What a punch will be for, and the way to change it. */
export function TimeClockPageRow({
  rowLabel,
  rowRightComponent,
  showRightIcon = false,
  disabled = false,
  onPress,
}: TimeClockPageRowProps) {
  return (
    <Pressable
      accessible={onPress !== undefined}
      disabled={!onPress}
      focusable={onPress !== undefined}
      onPress={onPress}
      role={onPress && 'button'}
      style={[styles.row, disabled && styles.disabled]}
      testID={`TimeClock:${rowLabel}`}
    >
      <DozaraText style={styles.label}>{rowLabel}</DozaraText>
      <View style={styles.right}>
        <View style={styles.content}>{rowRightComponent()}</View>
        <View style={styles.arrow}>{showRightIcon && <RowArrow />}</View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: MIN_TOUCH_SIZE + 12,
    paddingHorizontal: 12,
    ...lineBelow,
    backgroundColor: Colors.White,
  },
  disabled: { backgroundColor: appTheme.colors.muted[200] },
  label: { width: '22%', minWidth: 84, color: Colors.Black, fontSize: 12, fontWeight: 'bold' },
  right: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  content: { flex: 1, flexDirection: 'row' },
  arrow: { alignItems: 'flex-end' },
});
