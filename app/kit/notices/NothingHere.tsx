import { StyleSheet } from 'react-native';
import { HeardText } from '../text/HeardText';
import { Colors } from '../theme/colors';

/** In place of a list that would be empty. */
export const NothingHere = ({ text }: { text: string }) => (
  <HeardText style={styles.text}>{text}</HeardText>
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
