import { appTheme, DozaraText } from 'app/kit';
import { StyleSheet } from 'react-native';

/** The service takes no longer message. */
export const MOST_LETTERS = 1000;
const NEARLY_FULL = 900;

/** Whoever pastes a long text sees that its end is cut off. */
export const LetterCount = ({ text }: { text: string }) => (
  <DozaraText accessibilityLiveRegion="polite" style={styles.count}>
    {text.length >= NEARLY_FULL && `${text.length}/${MOST_LETTERS}`}
  </DozaraText>
);

const styles = StyleSheet.create({ count: { color: appTheme.colors.muted[600], fontSize: 13 } });
