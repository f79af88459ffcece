import { StyleSheet, Text, type TextProps } from 'react-native';
import { SECTION_TITLE } from './headingLevels';

export function DozaraText({ style, ...props }: TextProps) {
  const isHeading = props.role === 'heading' || props.accessibilityRole === 'header';
  return (
    <Text
      allowFontScaling={false}
      {...(isHeading && SECTION_TITLE)}
      {...props}
      style={[styles.text, style]}
    />
  );
}

const styles = StyleSheet.create({
  /** An empty family selects the platform's own font. */
  text: { fontFamily: '' },
});
