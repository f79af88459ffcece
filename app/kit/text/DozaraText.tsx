import { StyleSheet, Text, type TextProps } from 'react-native';

export function DozaraText({ style, ...props }: TextProps) {
  return <Text allowFontScaling={false} {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  /** An empty family selects the platform's own font. */
  text: { fontFamily: '' },
});
