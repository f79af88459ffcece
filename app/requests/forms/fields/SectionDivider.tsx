import { appTheme, DozaraText, lineBelow, readableWidth } from 'app/kit';
import { StyleSheet, View } from 'react-native';

/** A heading between the fields of a form, or above a list. */
export function SectionDivider({ name }: { name: string }) {
  return (
    <View style={styles.band}>
      <DozaraText accessibilityRole="header" style={styles.name}>
        {name}
      </DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    ...readableWidth,
    paddingHorizontal: 20,
    paddingVertical: 6,
    ...lineBelow,
    backgroundColor: appTheme.colors.coolGray[300],
  },
  name: { fontSize: 14, fontWeight: '600' },
});
