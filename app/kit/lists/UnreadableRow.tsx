import { DozaraText } from 'app/kit/text/DozaraText';
import { appTheme } from 'app/kit/theme/theme';
import { StyleSheet } from 'react-native';

/** In the place of a row that can't be drawn. */
export const UnreadableRow = () => (
  <DozaraText style={styles.text}>Something here can't be shown.</DozaraText>
);

const styles = StyleSheet.create({
  text: {
    padding: 12,
    color: appTheme.colors.strong.danger,
    fontSize: 14,
    fontWeight: '600',
    lineHeight: 20,
  },
});
