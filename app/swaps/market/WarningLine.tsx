import { Colors, DozaraIcon, DozaraText, FontAwesome5ProIconNames, IconType } from 'app/kit';
import { StyleSheet, View } from 'react-native';

/** What the person should know before they send something. */
export function WarningLine({ text }: { text: string }) {
  return (
    <View style={styles.line}>
      <DozaraIcon
        iconName={FontAwesome5ProIconNames.Warning}
        iconSize="xs"
        iconType={IconType.FontAwesome5Pro}
        overrideColor={Colors.Black}
      />
      <DozaraText style={styles.text}>{text}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1, fontWeight: 'bold' },
});
