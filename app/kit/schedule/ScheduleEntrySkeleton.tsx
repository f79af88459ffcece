import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { range } from '../theme/helpers';
import { appTheme } from '../theme/theme';

const REPEATED_ROWS = 9;

/** In the shape of a day's header over one entry. */
export const ScheduleEntrySkeleton = memo(function ScheduleEntrySkeleton() {
  return (
    <View style={styles.row}>
      <View style={styles.header} />
      <View style={styles.entry}>
        <View style={styles.times}>
          <View style={styles.time} />
          <View style={styles.time} />
        </View>
        <View style={styles.divider} />
        <View style={styles.tasks}>
          <View style={styles.task} />
          <View style={styles.task} />
        </View>
      </View>
    </View>
  );
});

export const ScheduleEntryRepeatedSkeleton = memo(function ScheduleEntryRepeatedSkeleton() {
  return (
    <View>
      {range(REPEATED_ROWS).map((row) => (
        <ScheduleEntrySkeleton key={row} />
      ))}
    </View>
  );
});

const box = { backgroundColor: appTheme.colors.muted[200], borderRadius: 3 };

const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: 77,
    paddingTop: 12,
    paddingHorizontal: 12,
    backgroundColor: appTheme.colors.white,
  },
  header: { ...box, height: 17 },
  entry: { flexDirection: 'row' },
  times: { width: 58, height: 40, marginRight: 5, paddingTop: 12 },
  time: { ...box, height: 12, marginTop: 2 },
  divider: { width: 1, height: 40, margin: 5, backgroundColor: appTheme.colors.muted[200] },
  tasks: { flexDirection: 'row', gap: 5, paddingTop: 12 },
  task: { ...box, width: 97, height: 24 },
});
