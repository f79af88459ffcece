import { StyleSheet, Text, type TextProps } from 'react-native';
import { isMeantFor } from '../taps/meantTap';
import { SECTION_TITLE } from './headingLevels';

export function DozaraText({ style, onPress, ...props }: TextProps) {
  const isHeading = props.role === 'heading' || props.accessibilityRole === 'header';
  return (
    <Text
      allowFontScaling={false}
      {...(isHeading && SECTION_TITLE)}
      {...props}
      onPress={
        onPress &&
        function followIfMeant(event) {
          if (isMeantFor([props.children], event)) onPress(event);
        }
      }
      style={[styles.text, style]}
    />
  );
}

const styles = StyleSheet.create({
  /** An empty family selects the platform's own font. */
  text: { fontFamily: '' },
});
