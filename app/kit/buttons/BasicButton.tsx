import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Colors } from '../theme/colors';
import { ButtonTitle } from './ButtonTitle';
import { buttonShape } from './buttonShape';
import { BUSY_LOOK } from './buttonVariants';
import { TouchButton } from './TouchButton';

type BasicButtonProps = {
  title?: string;
  /** For a title that doesn't say enough without what stands beside it. */
  accessibilityLabel?: string;
  onPress?: () => void;
  backgroundColor?: string;
  textColor?: string;
  borderColor?: string;
  borderWidth?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  disabledOpacity?: number;
  /** A spinner beside the title, and no presses. */
  showLoadingSpinner?: boolean;
  testProperty?: string;
};

export function BasicButton({
  title = '',
  accessibilityLabel,
  onPress,
  backgroundColor = Colors.White,
  textColor = Colors.Black,
  borderColor,
  borderWidth,
  style,
  textStyle,
  disabled = false,
  disabledOpacity = 0.6,
  showLoadingSpinner = false,
  testProperty,
}: BasicButtonProps) {
  const isOff = disabled || showLoadingSpinner;
  return (
    <TouchButton
      accessibilityLabel={accessibilityLabel ?? (showLoadingSpinner ? title : undefined)}
      aria-busy={showLoadingSpinner}
      disabled={isOff}
      of={title}
      onPress={() => onPress?.()}
      testID={testProperty}
      style={[
        styles.button,
        { backgroundColor, borderColor, borderWidth },
        style,
        isOff && styles.off,
      ]}
    >
      <ButtonTitle
        busy={showLoadingSpinner}
        color={isOff ? BUSY_LOOK.text : textColor}
        style={[textStyle, disabled && !showLoadingSpinner && { opacity: disabledOpacity }]}
        title={title}
      />
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  button: { ...buttonShape, height: 45, alignItems: 'center', justifyContent: 'center' },
  off: { backgroundColor: BUSY_LOOK.background, borderColor: Colors.Transparent },
});
