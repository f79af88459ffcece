import { Pulse } from 'app/platform/screen/Pulse';
import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { appTheme } from '../theme/theme';

/** In the shape of a row of the real-time schedule: its times, a divider and two tasks. */
export const RealTimeScheduleEntrySkeleton = memo(function RealTimeScheduleEntrySkeleton() {
  return (
    <View style={styles.row}>
      <View style={styles.times}>
        <Placeholder style={styles.startTime} />
        <Placeholder style={styles.endTime} />
      </View>
      <View style={styles.separator}>
        <Placeholder style={styles.line} />
      </View>
      <View style={[styles.task, styles.wide]}>
        <Placeholder style={styles.fill} />
      </View>
      <View style={[styles.task, styles.narrow]}>
        <Placeholder style={styles.fill} />
      </View>
    </View>
  );
});

function Placeholder({ style }: { style: ViewStyle }) {
  return <Pulse style={[styles.placeholder, style]} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    width: '100%',
    height: 50,
    marginVertical: 2,
    paddingBottom: 3,
    paddingHorizontal: 12,
    backgroundColor: appTheme.colors.white,
  },
  placeholder: { backgroundColor: appTheme.colors.muted[200] },
  times: { width: 60, height: '100%', paddingVertical: 12 },
  startTime: { height: '50%', marginVertical: 2 },
  endTime: { height: '50%', marginBottom: 4 },
  separator: { alignItems: 'center', width: '5%', height: '93%', marginVertical: 4 },
  line: { width: '10%', height: '100%' },
  task: { height: '92%', marginTop: 4, paddingVertical: 12, paddingRight: 4 },
  wide: { width: '40%' },
  narrow: { width: '17%' },
  fill: { width: '100%', height: '100%', borderRadius: 3 },
});
