import { appTheme, DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { SvgRedTriangleIcon } from '../month/SvgRedTriangleIcon';

export const NeedsMetBanner = () => (
  <View style={styles.banner}>
    <DozaraText style={styles.text}>All staff needs have been met for this day.</DozaraText>
    <SvgRedTriangleIcon height={16} style={styles.corner} width={16} />
  </View>
);

export const NEEDS_MET_HEIGHT = 24;

const styles = StyleSheet.create({
  banner: {
    height: NEEDS_MET_HEIGHT,
    justifyContent: 'center',
    backgroundColor: appTheme.colors.danger[100],
  },
  text: { fontSize: 13, textAlign: 'center' },
  corner: { position: 'absolute', top: 0, right: 0 },
});
