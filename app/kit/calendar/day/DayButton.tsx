import { StyleSheet } from 'react-native';
import { Pressable } from '../../taps/Pressable';
import { type DayButtonProps, spokenName } from './dayButtonProps';

/** One day of any calendar, for fingers and screen readers. */
export function DayButton(props: DayButtonProps) {
  const { day, onPress, isSelected = false, testID, style, children } = props;
  return (
    <Pressable
      accessibilityLabel={spokenName(props)}
      accessibilityRole="button"
      aria-selected={isSelected}
      of={day.key}
      onPress={() => onPress(day.key)}
      style={({ pressed }) => [style, pressed && styles.pressed]}
      testID={testID}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.5 } });
