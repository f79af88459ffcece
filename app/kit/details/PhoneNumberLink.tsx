import { DozaraText } from 'app/kit/text/DozaraText';
import { Colors } from 'app/kit/theme/colors';
import { hitSlop } from 'app/kit/theme/uiConstants';
import { Pressable, StyleSheet } from 'react-native';

export function PhoneNumberLink({ number, onPress }: { number: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityLabel={`Call ${number}`}
      accessibilityRole="button"
      hitSlop={hitSlop}
      onPress={onPress}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <DozaraText style={styles.number}>{number}</DozaraText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { flexShrink: 1 },
  pressed: { opacity: 0.6 },
  number: { color: Colors.Blue },
});
