import { RequestAvailabilityTypes } from 'app/foundation/sharedTypes';
import { Colors, DozaraText } from 'app/kit';
import { availabilityStyles, DayAvailabilityMark } from 'app/schedule';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type LegendProps = { isWaitlistEnabled: boolean; containerStyle?: StyleProp<ViewStyle> };

const { Waitlist, Conflict, Invalid } = RequestAvailabilityTypes;

/** What the colours of the days mean. */
export function RequestLegendLegendContent({ isWaitlistEnabled, containerStyle }: LegendProps) {
  return (
    <View style={[styles.rows, containerStyle]}>
      {isWaitlistEnabled && <Row text="Yellow days have a waitlist." type={Waitlist} />}
      <Row text="Red days are blocked." type={Conflict} />
      <Row text="Gray days are unavailable." type={Invalid} />
    </View>
  );
}

function Row({ type, text }: { type: RequestAvailabilityTypes; text: string }) {
  return (
    <View style={styles.row}>
      <View style={[styles.square, availabilityStyles[type], type === Invalid && styles.outlined]}>
        <DayAvailabilityMark type={type} />
      </View>
      <DozaraText style={styles.text}>{text}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  square: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  outlined: { borderWidth: 1, borderColor: Colors.Grey },
  text: { flexShrink: 1, fontSize: 16 },
});
