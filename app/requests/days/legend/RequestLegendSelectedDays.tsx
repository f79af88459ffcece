import { Colors, DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';

/** How a chosen day looks. */
export function RequestLegendSelectedDays() {
  return (
    <View style={styles.row}>
      <View aria-hidden>
        <View style={styles.number}>
          <DozaraText style={styles.numberText}>1</DozaraText>
        </View>
        <View style={styles.day} />
      </View>
      <DozaraText style={styles.text}>Select 1 or multiple days.</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  number: { width: 50, height: 16, alignItems: 'center', backgroundColor: Colors.Blue },
  numberText: { color: Colors.White, fontSize: 12, lineHeight: 16 },
  day: {
    width: 50,
    height: 40,
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: Colors.Blue,
    backgroundColor: Colors.White,
  },
  text: { flexShrink: 1, paddingBottom: 10, fontSize: 16 },
});
