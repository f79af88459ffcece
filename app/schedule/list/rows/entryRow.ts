import { appTheme, Colors } from 'app/kit';
import { StyleSheet } from 'react-native';

/** Of every row in a schedule list, with a line above. */
export const { entryRow } = StyleSheet.create({
  entryRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: appTheme.colors.coolGray[200],
    backgroundColor: Colors.White,
  },
});
