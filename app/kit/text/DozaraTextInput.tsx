import { appTheme } from 'app/kit/theme/theme';
import { TextInput, type TextInputProps } from 'react-native';

export function DozaraTextInput(props: TextInputProps) {
  return (
    <TextInput
      allowFontScaling={false}
      placeholderTextColor={appTheme.colors.muted[500]}
      {...props}
    />
  );
}
