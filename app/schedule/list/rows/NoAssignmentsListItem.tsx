import { appTheme, DozaraText } from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SINGLE_LINE_ENTRY_HEIGHT } from './entryLayout';
import { entryRow } from './entryRow';

export const NoAssignmentsListItem = memo(function NoAssignmentsListItem() {
  return (
    <View style={[entryRow, styles.row]}>
      <DozaraText style={styles.text}>No Assignments</DozaraText>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { height: SINGLE_LINE_ENTRY_HEIGHT, paddingHorizontal: 12 },
  text: { color: appTheme.colors.coolGray[500], fontSize: 14, fontStyle: 'italic' },
});
