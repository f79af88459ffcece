import { restartIdleTimer } from 'app/foundation/idleTimer';
import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';
import { appTheme } from '../theme/theme';

type TextInputProps = ComponentProps<typeof TextInput>;

export function DozaraTextInput({ onChange, ...props }: TextInputProps) {
  return (
    <TextInput
      allowFontScaling={false}
      placeholderTextColor={appTheme.colors.muted[500]}
      {...props}
      onChange={function noteTyping(event) {
        // The phone's keyboard is no part of the app: nobody else sees its touches.
        restartIdleTimer();
        onChange?.(event);
      }}
    />
  );
}
