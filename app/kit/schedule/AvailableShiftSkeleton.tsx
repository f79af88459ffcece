import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { range } from '../theme/helpers';
import { appTheme } from '../theme/theme';

const REPEATED_ROWS = 9;

/** In the shape of a shift on offer: when, what and from whom. */
export const AvailableShiftSkeleton = memo(function AvailableShiftSkeleton() {
  return (
    <View style={styles.row}>
      <View style={styles.lines}>
        <View style={[styles.box, styles.date]} />
        <View style={[styles.box, styles.date]} />
      </View>
      <View style={styles.divider} />
      <View style={styles.lines}>
        <View style={styles.line}>
          <View style={[styles.box, styles.icon]} />
          <View style={[styles.box, styles.label]} />
        </View>
        <View style={styles.line}>
          <View style={[styles.box, styles.word]} />
          <View style={[styles.box, styles.label]} />
        </View>
      </View>
    </View>
  );
});

export const SwapMarketRepeatedSkeleton = memo(function SwapMarketRepeatedSkeleton() {
  return (
    <View>
      {range(REPEATED_ROWS).map((row) => (
        <AvailableShiftSkeleton key={row} />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    width: 250,
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 12,
    backgroundColor: appTheme.colors.white,
  },
  lines: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  divider: { width: 1, height: 56, backgroundColor: appTheme.colors.muted[200] },
  box: { height: 14, borderRadius: 3, backgroundColor: appTheme.colors.muted[200] },
  date: { width: 72 },
  icon: { width: 16 },
  label: { width: 70, height: 22 },
  word: { width: 36 },
});
