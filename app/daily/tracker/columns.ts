import { Colors, readableWidth } from 'app/kit';
import { StyleSheet } from 'react-native';

/** The names of the columns stand above their rows. */
export const columnStyles = StyleSheet.create({
  row: {
    ...readableWidth,
    minHeight: 45,
    flexDirection: 'row',
    alignItems: 'stretch',
    borderBottomWidth: 1,
    borderBottomColor: Colors.MediumLightGrey,
  },
  cell: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 4 },
  tick: { flex: 1, minWidth: 32, justifyContent: 'center' },
  sent: { flex: 3 },
  status: { flex: 4 },
  staff: { flex: 3 },
});
