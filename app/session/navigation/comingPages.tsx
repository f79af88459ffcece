import { useThunkDispatch } from 'app/foundation/state';
import { Colors, DozaraText, HeaderMenuBackButton, NavigationOptions } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { ScreenContext } from './navigators';
import { back } from './state/slice';

type OptionsArguments = Parameters<typeof NavigationOptions>;

/** Stands where a feature will be: its entry in the drawer works, its page names it. */
export function comingPage(
  title: string,
  ...look: OptionsArguments extends [unknown?, ...infer Rest] ? Rest : never
) {
  return { screen: createPage(title), options: NavigationOptions(title, ...look) };
}

/** The same for a page that others lead to: it leads back. */
export function comingDetails(title: string) {
  return {
    screen: createPage(title),
    options: (context: ScreenContext) => ({
      ...NavigationOptions(title)(context),
      headerLeft: BackButton,
    }),
  };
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

function BackButton() {
  const dispatch = useThunkDispatch();
  return <HeaderMenuBackButton onPress={() => dispatch(back())} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  title: { fontSize: 20, fontWeight: '600', textAlign: 'center' },
  notice: { color: Colors.DarkGrey, fontSize: 16, textAlign: 'center' },
});
