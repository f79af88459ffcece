import { Colors, DozaraText, lineBelow, Pressable } from 'app/kit';
import { StyleSheet } from 'react-native';

export function OptionRow({ value, onPress }: { value: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <DozaraText style={styles.value}>{value}</DozaraText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingVertical: 10,
    ...lineBelow,
    backgroundColor: Colors.White,
  },
  pressed: { backgroundColor: Colors.SmokeyWhite },
  value: { fontSize: 16 },
});
