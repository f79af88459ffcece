import { StyleSheet } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { readableWidth } from '../theme/readableWidth';
import { appTheme } from '../theme/theme';

/** Of a day: whoever took it for free might miss a shift. */
export const MAYBE_MORE = 'An assignment may be missing here';

/** In a list of names, for what came without. */
export const nameOrGap = (name: string | null | undefined) => name || "Can't be shown";

type UnreadableRowProps = { text?: string };

/** In the place of what can't be shown. */
export const UnreadableRow = ({ text = "Something here can't be shown." }: UnreadableRowProps) => (
  <DozaraText style={styles.text}>{text}</DozaraText>
);

const styles = StyleSheet.create({
  text: {
    ...readableWidth,
    padding: 12,
    // Also on the blue pages.
    backgroundColor: Colors.White,
    color: appTheme.colors.letters.danger,
    fontSize: 14,
    fontWeight: '600',
    lineHeight: 20,
  },
});
