import { Colors } from 'app/kit/theme/colors';
import type { ReactNode } from 'react';
import {
  type AccessibilityRole,
  type GestureResponderEvent,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

export type TouchButtonProps = {
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  /** The inverse of `disabled`. */
  enabled?: boolean;
  style?: StyleProp<ViewStyle>;
  rippleColor?: string;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityRole?: AccessibilityRole;
  busy?: boolean;
  expanded?: boolean;
  selected?: boolean;
  children?: ReactNode;
};

export function TouchButton({
  onPress,
  enabled = true,
  disabled = !enabled,
  style,
  rippleColor = Colors.FadedLightBlack,
  accessibilityRole = 'button',
  busy,
  expanded,
  selected,
  ...props
}: TouchButtonProps) {
  return (
    <Pressable
      {...props}
      accessibilityRole={accessibilityRole}
      accessibilityState={{ disabled, busy, expanded, selected }}
      android_ripple={{ color: rippleColor }}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && !disabled && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({
  /** Android shows its ripple instead. */
  pressed: Platform.select({ android: {}, default: { opacity: 0.7 } }),
});
