import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '../taps/Pressable';
import { ButtonTitle } from './ButtonTitle';
import { buttonShape } from './buttonShape';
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
      accessibilityLabel={busy ? title : undefined}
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
          borderColor: look.border ?? 'transparent',
        },
        pressed && !look.pressedBackground && styles.faded,
        style,
      ]}
    >
      {leftIcon}
      {title ? (
        <ButtonTitle
          busy={busy}
          color={look.text}
          style={!isCentered && styles.startingTitle}
          title={title}
        />
      ) : null}
      {rightIcon}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    ...buttonShape,
    paddingHorizontal: 11,
    paddingVertical: 9,
    borderWidth: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  faded: { opacity: 0.8 },
  large: { minHeight: 48, paddingVertical: 11 },
  alignedToStart: { justifyContent: 'flex-start' },
  startingTitle: { textAlign: 'left' },
});
