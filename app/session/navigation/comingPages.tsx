import { Colors, DozaraText, NavigationOptions } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { detailsOptions } from './detailsOptions';

type OptionsArguments = Parameters<typeof NavigationOptions>;

/**
 * Stands where a screen will be, so that its name compiles and can be opened. No button leads to it:
 * `isRouteName` counts only what is there.
 */
export function comingPage(
  title: string,
  ...look: OptionsArguments extends [unknown?, ...infer Rest] ? Rest : never
) {
  return { screen: createPage(title), options: NavigationOptions(title, ...look), isComing: true };
}

/** The same for a page that others lead to: it leads back. */
export function comingDetails(title: string) {
  return { screen: createPage(title), options: detailsOptions(title), isComing: true };
}

function createPage(title: string) {
  return function ComingPage() {
    return (
      <View style={styles.page}>
        <DozaraText role="heading" style={styles.title}>
          {title}
        </DozaraText>
        <DozaraText style={styles.notice}>This page isn’t available yet.</DozaraText>
      </View>
    );
  };
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  title: { fontSize: 20, fontWeight: '600', textAlign: 'center' },
  notice: { color: Colors.DarkGrey, fontSize: 16, textAlign: 'center' },
});
