import { Platform, StyleSheet } from 'react-native';

/** As people with iPhones know it. Elsewhere a title follows the button before it. */
export const IS_TITLE_CENTERED = Platform.OS === 'ios';

/** For a title of a header that is more than one text. */
export const titleStyles = StyleSheet.create({
  lines: { alignItems: IS_TITLE_CENTERED ? 'center' : 'stretch' },
  line: { marginLeft: IS_TITLE_CENTERED ? 0 : 10 },
});
