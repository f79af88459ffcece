import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';

type AlertButtonProps = {
  testProperty?: string;
  label: string;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  pressedStyle?: ViewStyle;
  textStyle?: StyleProp<TextStyle>;
};

export function AlertButton({
  testProperty,
  label,
  onPress,
  disabled = false,
  style,
  pressedStyle = styles.pressed,
  textStyle,
}: AlertButtonProps) {
  return (
    <Pressable
      testID={testProperty}
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, style, pressed && pressedStyle]}
    >
      <DozaraText style={[styles.label, textStyle]}>{label}</DozaraText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
  label: { textAlign: 'center' },
});
