import { TextInput, type TextInputProps } from 'react-native';

export function DozaraTextInput(props: TextInputProps) {
  return <TextInput allowFontScaling={false} {...props} />;
}
