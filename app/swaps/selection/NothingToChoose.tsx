import { Colors, DozaraText } from 'app/kit';
import { StyleSheet } from 'react-native';

/** In place of a list that would be empty. */
export const NothingToChoose = ({ text }: { text: string }) => (
  <DozaraText style={styles.text}>{text}</DozaraText>
);

const styles = StyleSheet.create({
  text: { padding: 24, color: Colors.DisabledDarkerGrey, fontSize: 16, textAlign: 'center' },
});
