import { Header, type HeaderOptions } from '@react-navigation/elements';
import { RouteKey } from 'app/foundation/navEvents';
import { Colors } from 'app/kit';
import { StyleSheet } from 'react-native';

interface AppHeaderProps {
  options: HeaderOptions & { title?: string };
  route: { key: string };
}

/** The one header of the app. Its buttons talk to the screen that it stands above. */
export function AppHeader({ options, route }: AppHeaderProps) {
  return (
    <RouteKey.Provider value={route.key}>
      <Header
        headerLeftContainerStyle={styles.buttons}
        headerRightContainerStyle={styles.buttons}
        headerShadowVisible={false}
        headerStyle={{ backgroundColor: Colors.Blue }}
        headerTintColor={Colors.White}
        headerTitleContainerStyle={styles.title}
        {...options}
        title={options.title ?? ''}
      />
    </RouteKey.Provider>
  );
}

const styles = StyleSheet.create({
  /** The library keeps room for one button on the right: three would lie over the title. */
  buttons: { flexBasis: 'auto', flexShrink: 0 },
  title: { flexShrink: 1 },
});
