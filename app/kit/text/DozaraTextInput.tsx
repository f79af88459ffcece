import { appTheme } from 'app/kit/theme/theme';
import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';

export function DozaraTextInput(props: ComponentProps<typeof TextInput>) {
  return (
    <TextInput
      allowFontScaling={false}
      placeholderTextColor={appTheme.colors.muted[500]}
      {...props}
    />
  );
}
