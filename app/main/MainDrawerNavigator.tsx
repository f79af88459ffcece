import { environmentIsProd } from 'app/foundation/config';
import { Colors, type IconName, NavigationOptions } from 'app/kit';
import { NewSelectCompany, ProfileSwitchingNavigator, SignOut } from 'app/session/entrance/screens';
import { drawer } from 'app/session/navigation/screens';
import { Drawer } from './Drawer';
import { MainScreen } from './MainScreen';
import { CalendarSettings, CalendarSync } from './navigators/calendars';
import { Daily, NewDaily } from './navigators/daily';
import { Home, HomeNoSwapMarket } from './navigators/home';
import { Messaging } from './navigators/messaging';
import { NotificationCenter } from './navigators/notificationCenter';
import { Request } from './navigators/requests';
import { Schedule, ScheduleNoSwapMarket } from './navigators/schedules';
import { Credentialing, DeveloperOptions, UserSettings } from './navigators/settings';
import { Swap } from './navigators/swaps';
import { TimeClock } from './navigators/timeClock';

/** Leads out of the app: no navigation ever arrives here. */
const wayOut = (label: string, icon: IconName) => ({
  screen: () => null,
  options: NavigationOptions(label, icon),
});

/** No name and no link leads to them in production: they aren't there. */
const developerItems = (environmentIsProd() ? {} : { DeveloperOptions }) as {
  DeveloperOptions: typeof DeveloperOptions;
};

/** The app's features, in the order of the drawer. */
export const MainDrawerNavigator = drawer(
  {
    NewSelectCompany,
    ProfileSwitching: {
      screen: ProfileSwitchingNavigator,
      options: NavigationOptions('Profile', 'user'),
    },
    Home,
    HomeNoSwapMarket,
    Request,
    Swap,
    NotificationCenter,
    Messaging,
    Schedule,
    ScheduleNoSwapMarket,
    Daily,
    NewDaily,
    TimeClock,
    Credentialing,
    CalendarSync,
    CalendarSettings,
    FullSite: wayOut('Full Site', 'laptop'),
    ...developerItems,
    HelpCenter: wayOut('Help Center', 'question'),
    CustomerPortal: wayOut('Customer Portal', 'question'),
    CallSupportPhone: wayOut('Contact Support', 'phone'),
    UserSettings,
    SignOut: { screen: SignOut, options: NavigationOptions('Sign Out', 'sign-out') },
  },
  {
    layout: (props) => <MainScreen {...props} />,
    drawerContent: (props) => <Drawer {...props} />,
    screenOptions: {
      headerShown: false,
      drawerType: 'front',
      drawerStyle: { width: 250, backgroundColor: Colors.Blue },
      overlayColor: Colors.FadedLightBlack,
    },
  },
);
