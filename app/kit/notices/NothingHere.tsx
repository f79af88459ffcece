import { StyleSheet } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';

/** In place of a list that would be empty. */
export const NothingHere = ({ text }: { text: string }) => (
  <DozaraText accessibilityLiveRegion="polite" style={styles.text}>
    {text}
  </DozaraText>
);

const styles = StyleSheet.create({
  text: {
    margin: 'auto',
    padding: 24,
    color: Colors.DarkGrey,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
  },
});
