import { appTheme, DozaraText, hitSlop, TouchButton } from 'app/kit';
import { StyleSheet } from 'react-native';

interface RecipientCounterProps {
  count: number;
  /** Without it there is nothing to open. */
  onPress?: () => void;
}

export const RecipientCounter = ({ count, onPress }: RecipientCounterProps) => (
  <TouchButton disabled={!onPress} hitSlop={hitSlop} onPress={onPress} style={styles.counter}>
    <DozaraText style={styles.text}>{`Recipients (${count})`}</DozaraText>
  </TouchButton>
);

const { primary } = appTheme.colors.strong;

const styles = StyleSheet.create({
  counter: {
    justifyContent: 'center',
    minHeight: 32,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: primary,
    backgroundColor: appTheme.colors.white,
  },
  text: { color: primary, fontWeight: 'bold' },
});
