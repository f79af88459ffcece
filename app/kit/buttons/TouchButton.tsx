import { Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable, type PressableProps } from '../taps/Pressable';
import { Colors } from '../theme/colors';

export type TouchButtonProps = Omit<PressableProps, 'disabled' | 'style'> & {
  disabled?: boolean;
  /** The inverse of `disabled`. */
  enabled?: boolean;
  style?: StyleProp<ViewStyle>;
  rippleColor?: string;
};

export function TouchButton({
  enabled = true,
  disabled = !enabled,
  style,
  rippleColor = Colors.FadedLightBlack,
  ...props
}: TouchButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      android_ripple={{ color: rippleColor }}
      {...props}
      disabled={disabled}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({
  /** Android shows its ripple instead. */
  pressed: Platform.select({ android: {}, default: { opacity: 0.7 } }),
});
