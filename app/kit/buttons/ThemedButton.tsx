import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { buttonShape, buttonTitle } from './buttonShape';
import type { ButtonLook } from './buttonVariants';

type ThemedButtonProps = {
  title?: string;
  onPress?: () => void;
  look: ButtonLook;
  size?: 'md' | 'lg';
  /** Otherwise its words begin beside its icon, also on a second line. */
  isCentered?: boolean;
  disabled?: boolean;
  busy?: boolean;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testProperty?: string;
};

export function ThemedButton({
  title,
  onPress,
  look,
  size = 'md',
  isCentered = true,
  disabled = false,
  busy = false,
  leftIcon,
  rightIcon,
  style,
  testProperty,
}: ThemedButtonProps) {
  return (
    <Pressable
      testID={testProperty}
      accessibilityRole="button"
      aria-busy={busy}
      disabled={disabled}
      of={title}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        styles.button,
        size === 'lg' && styles.large,
        !isCentered && styles.alignedToStart,
        {
          backgroundColor: (pressed && look.pressedBackground) || look.background,
          borderColor: look.border,
          borderWidth: look.border ? 1 : 0,
        },
        pressed && !look.pressedBackground && styles.faded,
        style,
      ]}
    >
      {leftIcon}
      {title ? (
        <DozaraText
          style={[styles.title, !isCentered && styles.startingTitle, { color: look.text }]}
        >
          {title}
        </DozaraText>
      ) : null}
      {rightIcon}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    ...buttonShape,
    paddingHorizontal: 12,
    paddingVertical: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  faded: { opacity: 0.8 },
  large: { minHeight: 48, paddingVertical: 12 },
  alignedToStart: { justifyContent: 'flex-start' },
  title: buttonTitle,
  startingTitle: { textAlign: 'left' },
});
