import { StyleSheet, Text, type TextProps } from 'react-native';

export function DozaraText({ style, ...props }: TextProps) {
  const isHeading = props.role === 'heading' || props.accessibilityRole === 'header';
  return (
    <Text
      allowFontScaling={false}
      {...(isHeading && BELOW_TITLE)}
      {...props}
      style={[styles.text, style]}
    />
  );
}

/** The title of the screen is the only heading of the first level. Phones know no levels. */
const BELOW_TITLE: object = { 'aria-level': 2 };

const styles = StyleSheet.create({
  /** An empty family selects the platform's own font. */
  text: { fontFamily: '' },
});
