import { Splash } from 'app/kit';
import { Logout, NewSelectCompany, OIDCLogin } from 'app/session/entrance/screens';
import { Navigation, type RouteNameOf, stack } from 'app/session/navigation/screens';
import { setRoutes } from 'app/session/place';
import { securityScreens } from 'app/settings/screens';
import { MainDrawerNavigator } from './MainDrawerNavigator';

const { EnhancedSecurityPicker, EnhancedSecurityInfoEntry, CreatePin, ...pinScreens } =
  securityScreens;

const isBare = { headerShown: false };
/** No gesture leads away, and nothing of the app shows while such a screen slides in. */
const inFront = { gestureEnabled: false, animation: 'none' } as const;

const rootStack = stack({
  Launch: Splash,
  Logout: { screen: Logout, options: isBare },
  EnhancedSecurityPicker: { screen: EnhancedSecurityPicker, options: { ...isBare, ...inFront } },
  CreatePin: { screen: CreatePin, options: inFront },
  ...pinScreens,
  NewSelectCompany: { screen: NewSelectCompany, options: isBare },
  HomeMain: MainDrawerNavigator,
  OIDCLogin,
  EnhancedSecurityInfoEntry: {
    screen: EnhancedSecurityInfoEntry,
    options: { ...isBare, ...inFront },
  },
});

type Names = RouteNameOf<typeof rootStack>;

declare module 'app/session/place' {
  interface Registered {
    /** Were one screen's type too wide, any text would pass as a name. Then none does, and that is seen. */
    name: string extends Names ? never : Names;
  }
}

setRoutes(rootStack.routes);

export function RootNavigator() {
  return <Navigation navigator={rootStack} />;
}
