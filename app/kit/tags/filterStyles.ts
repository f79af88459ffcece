import { StyleSheet } from 'react-native';
import { Colors } from '../theme/colors';
import { getFontSizeForScreenSize } from '../theme/fontScaling';
import { lineBelow } from '../theme/lineBelow';
import { readableWidth } from '../theme/readableWidth';

/** Of pages that filter by tags. */
export const filterStyles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Colors.White },
  contentContainer: { flex: 1, flexDirection: 'row' },
  listContainer: { flex: 1 },
  itemContainer: { flex: 1, flexDirection: 'row', padding: 10 },
  itemCheckboxContainer: { flexDirection: 'row', alignItems: 'center' },
  itemSeparator: { ...lineBelow },
  tagContainer: { flexShrink: 1, marginHorizontal: 12 },
  tagText: { flexShrink: 1, color: Colors.Black, fontSize: getFontSizeForScreenSize(14) },
  sectionContainer: {
    ...readableWidth,
    paddingVertical: 4,
    paddingHorizontal: 10,
    backgroundColor: Colors.LightGrey,
  },
  sectionText: { fontWeight: '700' },
});
