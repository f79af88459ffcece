import { type ComponentRef, useEffect, useRef } from 'react';
import { type DimensionValue, Platform, StyleSheet, type TextInputProps } from 'react-native';
import { DozaraTextInput } from '../text/DozaraTextInput';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';

type DialogInputProps = Pick<
  TextInputProps,
  'placeholder' | 'maxLength' | 'value' | 'onChangeText' | 'keyboardType'
> & {
  type?: 'text' | 'password';
  marginTop?: number;
  width?: DimensionValue;
  /** Focuses the field each time it becomes true. */
  autoFocus?: boolean;
};

/** Android ignores a focus given while the window around the field still opens. */
const FOCUS_DELAY_MS = Platform.OS === 'ios' ? 0 : 60;

export function DialogInput({
  type = 'text',
  marginTop,
  width = '100%',
  autoFocus = false,
  placeholder,
  ...props
}: DialogInputProps) {
  const input = useRef<ComponentRef<typeof DozaraTextInput>>(null);

  useEffect(
    function focusWhenAsked() {
      if (!autoFocus) return undefined;
      const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY_MS);
      return () => clearTimeout(timer);
    },
    [autoFocus],
  );

  return (
    <DozaraTextInput
      {...props}
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      ref={input}
      secureTextEntry={type === 'password'}
      style={[styles.input, { marginTop, width }]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: appTheme.colors.muted[400],
    color: appTheme.colors.darkText,
    fontSize: 16,
    outlineColor: Colors.Blue,
  },
});
