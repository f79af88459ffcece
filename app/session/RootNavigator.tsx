import { Splash } from 'app/kit';
import { Logout, OIDCLogin } from 'app/session/auth/screens';
import { NewSelectCompany } from 'app/session/companies/screens';
import { comingPage, MainDrawerNavigator } from 'app/session/main/screens';
import { Navigation, type RouteNameOf, setRoutes, stack } from 'app/session/navigation/screens';

const isFixed = { gestureEnabled: false };
const isBare = { headerShown: false };

const rootStack = stack({
  Launch: { screen: Splash, options: isBare },
  Logout: { screen: Logout, options: isBare },
  EnhancedSecurityPicker: { screen: comingPage('Security').screen, options: isFixed },
  CreatePin: { screen: comingPage('Create PIN').screen, options: isFixed },
  ConfirmPin: comingPage('Confirm PIN'),
  NewSelectCompany: { screen: NewSelectCompany, options: isBare },
  CreateNewPin: comingPage('Create PIN'),
  ConfirmNewPin: comingPage('Confirm PIN'),
  HomeMain: MainDrawerNavigator,
  OIDCLogin: { screen: OIDCLogin, options: isBare },
  EnhancedSecurityInfoEntry: {
    screen: comingPage('Enter PIN').screen,
    options: { ...isBare, ...isFixed },
  },
});

export type RouteNames = RouteNameOf<typeof rootStack>;

setRoutes(rootStack.routes);

export function RootNavigator() {
  return <Navigation navigator={rootStack} />;
}
