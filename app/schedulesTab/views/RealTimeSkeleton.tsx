import { appTheme, RealTimeScheduleEntrySkeleton, range } from 'app/kit';
import { StyleSheet, View } from 'react-native';

const ROWS = 15;

/** Stands where the first answer will. */
export function RealTimeSkeleton() {
  return (
    <View aria-busy style={styles.rows} testID="RealTimeSkeleton">
      {range(ROWS).map((row) => (
        <View key={row} style={styles.row}>
          <RealTimeScheduleEntrySkeleton />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { flex: 1, overflow: 'hidden' },
  row: { borderBottomWidth: 1, borderBottomColor: appTheme.colors.muted[200] },
});
