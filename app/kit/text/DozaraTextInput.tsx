import { restartIdleTimer } from 'app/foundation/idleTimer';
import type { ComponentProps } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { appTheme } from '../theme/theme';

type TextInputProps = ComponentProps<typeof TextInput>;

export function DozaraTextInput({ onChange, style, ...props }: TextInputProps) {
  return (
    <TextInput
      allowFontScaling={false}
      // Else a browser keeps on the disk what is typed, also after the sign-out.
      autoComplete="off"
      placeholderTextColor={appTheme.colors.muted[500]}
      {...props}
      style={[styles.input, style]}
      onChange={function noteTyping(event) {
        // The phone's keyboard is no part of the app: nobody else sees its touches.
        restartIdleTimer();
        onChange?.(event);
      }}
    />
  );
}

const styles = StyleSheet.create({
  /**
   * By itself a browser makes it so wide that it leaves a small screen. Safari on iPhones zooms into a field with smaller
   * letters, also if nobody sees them, and stays there.
   */
  input: { minWidth: 0, fontSize: 16 },
});
