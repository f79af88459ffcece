import { memo } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { appTheme } from '../theme/theme';

/** One day of a month, in the shape of its number over two entries. */
export const CalendarSkeleton = memo(function CalendarSkeleton() {
  const styles = calendarSkeletonStyle(appTheme);
  return (
    <View style={styles.whiteBackground}>
      <View style={styles.firstBox} />
      <View style={styles.middleBox} />
      <View style={styles.lastBox} />
    </View>
  );
});

/** Not kept: the cells are a seventh of a screen that can turn. */
export function calendarSkeletonStyle({ colors }: typeof appTheme) {
  const box = { height: 18, marginTop: 2, backgroundColor: colors.muted[200] };
  return StyleSheet.create({
    whiteBackground: {
      alignItems: 'center',
      width: Dimensions.get('window').width / 7,
      height: 58,
      paddingHorizontal: 4,
      backgroundColor: colors.white,
    },
    firstBox: { ...box, width: 18 },
    middleBox: { ...box, width: 46 },
    lastBox: { ...box, width: 46 },
    container: { flex: 1 },
    weekRowContainer: { flexDirection: 'row', flexGrow: 1 },
  });
}
