import { Platform, StyleSheet, Text, type TextProps } from 'react-native';
import { isMeantFor } from '../taps/meantTap';
import { SECTION_TITLE } from './headingLevels';

export function DozaraText({ style, onPress, ...props }: TextProps) {
  const isHeading = props.role === 'heading' || props.accessibilityRole === 'header';
  return (
    <Text
      allowFontScaling={false}
      {...(isHeading && SECTION_TITLE)}
      {...(IS_IPHONE && isEmpty(props.children) && NO_STOP)}
      {...props}
      onPress={
        onPress &&
        function followIfMeant(event) {
          if (isMeantFor([props.children], event)) onPress(event);
        }
      }
      style={[styles.text, props.ellipsizeMode === 'clip' && CLIPPED, style]}
    />
  );
}

const IS_IPHONE = Platform.OS === 'ios';
/** VoiceOver stops at every text, also where there is none yet. */
const NO_STOP = { accessible: false };
const isEmpty = (content: unknown) => content === '' || content === false || content == null;

/** Phones do so by themselves: three dots take the room of the letters that tell two names apart. */
const CLIPPED: object | undefined = Platform.select({ web: { textOverflow: 'clip' } });

/**
 * By itself a browser makes no text narrower than its longest word, and a label gives way to the name beside it,
 * letter by letter.
 */
const AS_ON_PHONES = { minWidth: 0, maxWidth: '100%', flexShrink: 0 } as const;

const styles = StyleSheet.create({
  text: {
    /** Selects the platform's own font. */
    fontFamily: '',
    ...Platform.select({ web: AS_ON_PHONES }),
  },
});
