import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { isMeantFor } from '../../taps/meantTap';
import { type DayButtonProps, spokenName } from './dayButtonProps';

/**
 * One day of any calendar, for mice and screen readers; `dayKeys` adds the keyboard. A month holds 42
 * of them, and a `Pressable` costs a browser several times as much.
 */
export function DayButton(props: DayButtonProps) {
  const { day, onPress, isSelected = false, isTabStop, testID, style, children } = props;
  const browserProps: object = {
    role: 'gridcell',
    dataSet: { day: day.key },
    onClick(event: GestureResponderEvent) {
      if (isMeantFor([event.currentTarget, day.key], event)) onPress(day.key);
    },
  };
  return (
    <View
      {...browserProps}
      aria-label={spokenName(props)}
      aria-selected={isSelected}
      style={[styles.day, style]}
      tabIndex={isTabStop ? 0 : -1}
      testID={testID}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ day: { cursor: 'pointer' } });
