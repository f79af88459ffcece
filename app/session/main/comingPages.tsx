import { DozaraText, NavigationOptions } from 'app/kit';
import { StyleSheet, View } from 'react-native';

type OptionsArguments = Parameters<typeof NavigationOptions>;

/** Stands where a feature will be: its entry in the drawer works, its page names it. */
export function comingPage(
  title: string,
  ...look: OptionsArguments extends [unknown?, ...infer Rest] ? Rest : never
) {
  function ComingPage() {
    return (
      <View style={styles.page}>
        <DozaraText role="heading" style={styles.title}>
          {title}
        </DozaraText>
      </View>
    );
  }
  return { screen: ComingPage, options: NavigationOptions(title, ...look) };
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  title: { fontSize: 20, textAlign: 'center' },
});
