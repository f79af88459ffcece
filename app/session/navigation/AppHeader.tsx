import { Header, type HeaderOptions } from '@react-navigation/elements';
import { RouteKey } from 'app/foundation/navEvents';
import { Colors } from 'app/kit';

interface AppHeaderProps {
  options: HeaderOptions & { title?: string };
  route: { key: string };
}

/** The one header of the app. Its buttons talk to the screen that it stands above. */
export function AppHeader({ options, route }: AppHeaderProps) {
  return (
    <RouteKey.Provider value={route.key}>
      <Header
        headerShadowVisible={false}
        headerStyle={{ backgroundColor: Colors.Blue }}
        headerTintColor={Colors.White}
        {...options}
        title={options.title ?? ''}
      />
    </RouteKey.Provider>
  );
}
