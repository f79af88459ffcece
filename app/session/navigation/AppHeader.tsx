import { Header, type HeaderOptions } from '@react-navigation/elements';
import { RouteKey } from 'app/foundation/navEvents';
import { Colors } from 'app/kit';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { NavState } from './state/routes';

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

interface StackHeaderProps extends AppHeaderProps {
  navigation: { getState: () => NavState };
}

/** For a stack, which asks for the headers of all its pages whenever any of them opens or closes. */
export function drawStackHeader({ navigation, ...header }: StackHeaderProps) {
  const { index, routes } = navigation.getState();
  return <StackHeader {...header} isOnTop={routes[index]?.key === header.route.key} />;
}

/** That of a page which is being covered, or is so already, waits until the page is on top again. */
const StackHeader = memo(
  ({ isOnTop: _, ...header }: AppHeaderProps & { isOnTop: boolean }) => <AppHeader {...header} />,
  (_before, after) => !after.isOnTop,
);

const styles = StyleSheet.create({
  /** The library keeps room for one button on the right: three would lie over the title. */
  buttons: { flexBasis: 'auto', flexShrink: 0 },
  title: { flexShrink: 1 },
});
