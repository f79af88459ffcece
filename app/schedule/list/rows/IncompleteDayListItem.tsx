import { MAYBE_MORE, UnreadableRow } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { SINGLE_LINE_ENTRY_HEIGHT } from './entryLayout';
import { entryRow } from './entryRow';

/** For a day of which not everything could be read. */
export const IncompleteDayListItem = () => (
  <View style={[entryRow, styles.row]}>
    <UnreadableRow text={`${MAYBE_MORE}. Check with your scheduler.`} />
  </View>
);

const styles = StyleSheet.create({ row: { minHeight: SINGLE_LINE_ENTRY_HEIGHT } });
