import { StyleSheet } from 'react-native';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { appTheme } from '../theme/theme';
import { hitSlop } from '../theme/uiConstants';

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
  number: { color: appTheme.colors.letters.primary },
});
