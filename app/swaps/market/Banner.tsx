import { appTheme, DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';

type BannerProps = { text: string; shouldDisplay?: boolean };

/** What a page is for, in one line above its list. */
export function Banner({ text, shouldDisplay = true }: BannerProps) {
  if (!shouldDisplay) return null;
  return (
    <View style={styles.banner}>
      <DozaraText>{text}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appTheme.colors.primary[100],
  },
});
