import { Colors, DozaraIcon, DozaraText, IconType } from 'app/kit';
import { StyleSheet, View } from 'react-native';

/** Why something can't be done here. */
export function WarningBar({ text }: { text: string }) {
  return (
    <View style={styles.bar}>
      <DozaraIcon
        iconName="warning"
        iconSize="20px"
        iconType={IconType.Entypo}
        overrideColor={Colors.Yellow}
      />
      <DozaraText style={styles.text}>{text}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginTop: 15,
    paddingHorizontal: 20,
    paddingVertical: 10,
    backgroundColor: Colors.White,
  },
  text: { flexShrink: 1, color: '#666', fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
