import { appTheme, DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { SINGLE_LINE_ENTRY_HEIGHT } from './entryLayout';
import { entryRow } from './entryRow';

export const MAYBE_MORE = 'An assignment may be missing here';

/** For a day of which not everything could be read: whoever took it for free might miss a shift. */
export const IncompleteDayListItem = () => (
  <View style={[entryRow, styles.row]}>
    <DozaraText style={styles.text}>{`${MAYBE_MORE}. Check with your scheduler.`}</DozaraText>
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: SINGLE_LINE_ENTRY_HEIGHT, paddingHorizontal: 12, paddingVertical: 6 },
  text: { flexShrink: 1, color: appTheme.colors.strong.danger, fontSize: 14, fontWeight: '600' },
});
