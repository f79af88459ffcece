import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { ProgressBar } from '../loading/ProgressBar';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { buttonShape, buttonTitle } from './buttonShape';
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
  /** A spinner in place of the title, and no presses. */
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
  return (
    <TouchButton
      accessibilityLabel={accessibilityLabel ?? (showLoadingSpinner ? title : undefined)}
      aria-busy={showLoadingSpinner}
      disabled={disabled || showLoadingSpinner}
      of={title}
      onPress={() => onPress?.()}
      testID={testProperty}
      style={[styles.button, { backgroundColor, borderColor, borderWidth }, style]}
    >
      {showLoadingSpinner ? (
        <ProgressBar color={textColor} style={styles.spinner} />
      ) : (
        <DozaraText
          style={[
            styles.title,
            { color: textColor },
            textStyle,
            disabled && { opacity: disabledOpacity },
          ]}
        >
          {title}
        </DozaraText>
      )}
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  button: { ...buttonShape, height: 45, alignItems: 'center', justifyContent: 'center' },
  title: buttonTitle,
  spinner: { width: 48, height: 48, alignSelf: 'center', justifyContent: 'center' },
});
