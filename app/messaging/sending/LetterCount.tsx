import { appTheme, DozaraText, useHeard } from 'app/kit';
import { StyleSheet } from 'react-native';

/** The service takes no longer message. */
export const MOST_LETTERS = 1000;
const NEARLY_FULL = 900;

/** Whoever pastes a long text learns that its end is cut off. */
export function LetterCount({ text }: { text: string }) {
  const isNearlyFull = text.length >= NEARLY_FULL;
  const heard = useHeard('news', isNearlyFull && `At most ${MOST_LETTERS} letters`);
  return (
    <DozaraText {...heard} style={styles.count}>
      {isNearlyFull && `${text.length}/${MOST_LETTERS}`}
    </DozaraText>
  );
}

const styles = StyleSheet.create({ count: { color: appTheme.colors.muted[600], fontSize: 13 } });
