import { Colors, IconType, NavigationOptions } from 'app/kit';
import {
  entryScreens,
  HomeNavigator,
  HomeNoSwapMarketNavigator,
  ScheduleSettingsPage,
  ScheduleViewDatePickerTabs,
} from 'app/schedule/screens';
import { Logout } from 'app/session/auth/screens';
import { NewSelectCompany } from 'app/session/companies/screens';
import { comingPage, drawer, prefixed, stack } from 'app/session/navigation/screens';
import { ProfileSwitchingNavigator } from 'app/session/users/screens';
import { RevealHiddenData } from 'app/settings/screens';
import { Drawer } from './Drawer';
import { MainScreen } from './MainScreen';

const home = NavigationOptions('Home', 'home');
const schedules = NavigationOptions('Schedules', 'calendar');
const placeholder = () => null;

/**
 * The app's features, in the order of the drawer. Entries without a screen lead out of the app: no
 * navigation ever arrives at them.
 */
export const MainDrawerNavigator = drawer(
  {
    NewSelectCompany,
    ProfileSwitching: {
      screen: ProfileSwitchingNavigator,
      options: NavigationOptions('Profile', 'user'),
    },
    Home: { screen: HomeNavigator, options: home },
    HomeNoSwapMarket: { screen: HomeNoSwapMarketNavigator, options: home },
    Request: {
      screen: stack({ RequestHome: comingPage('Requests', 'calendar-plus-o') }),
      options: NavigationOptions('Requests', 'calendar-plus-o'),
    },
    Swap: {
      screen: stack({
        SwapHome: comingPage('Swaps', 'exchange'),
        SwapActionNeeded: comingPage('Swaps', 'exchange'),
      }),
      options: NavigationOptions('Swaps', 'exchange'),
    },
    NotificationCenter: {
      screen: stack({
        NotificationCenterHome: comingPage('Notification Center', 'comments'),
        NotificationCenterRevealHiddenData: RevealHiddenData,
      }),
      options: NavigationOptions('Notification Center', 'comments'),
    },
    Messaging: {
      screen: stack({
        MessageThreads: comingPage('Messaging', 'comments'),
        MessagingRevealHiddenData: RevealHiddenData,
      }),
      options: NavigationOptions('Messaging', 'comments'),
    },
    Schedule: {
      screen: stack({
        ScheduleHome: comingPage('Schedules', 'calendar'),
        ...prefixed('Schedule', entryScreens),
        ScheduleView: comingPage('Schedules', 'calendar'),
        ScheduleSettings: ScheduleSettingsPage,
        ScheduleViewDatePickerTabs,
        ScheduleEncounterDetails: comingPage('Schedules', 'calendar'),
        ScheduleRevealHiddenData: RevealHiddenData,
      }),
      options: schedules,
    },
    ScheduleNoSwapMarket: {
      screen: stack({
        ScheduleHome: comingPage('Schedules', 'calendar'),
        ...prefixed('Schedule', entryScreens),
        ScheduleNoSwapMarketRevealHiddenData: RevealHiddenData,
      }),
      options: schedules,
    },
    Daily: {
      screen: stack({ DailyHome: comingPage('Daily') }),
      options: NavigationOptions('Daily', 'clipboard-text', IconType.MaterialCommunity),
    },
    NewDaily: {
      screen: stack({ NewDailyHome: comingPage('Capacity') }),
      options: NavigationOptions('Capacity', 'clipboard-text', IconType.MaterialCommunity),
    },
    TimeClock: {
      screen: stack({ TimeClockHome: comingPage('Time', 'clock-o') }),
      options: NavigationOptions('Time', 'clock-o'),
    },
    Credentialing: {
      screen: stack({ Credentialing: comingPage('Credentialing') }),
      options: NavigationOptions('Credentialing', 'file-certificate', IconType.FontAwesome5Pro),
    },
    CalendarSync: {
      screen: stack({ CalendarSyncDefault: comingPage('Calendar Sync', 'refresh') }),
      options: NavigationOptions('Calendar Sync', 'refresh'),
    },
    CalendarSettings: {
      screen: stack({ CalendarSettings: comingPage('Calendar Settings') }),
      options: NavigationOptions(
        'Calendar Settings',
        'calendar-settings',
        IconType.SvgCalendarSettings,
      ),
    },
    FullSite: { screen: placeholder, options: NavigationOptions('Full Site', 'laptop') },
    DeveloperOptions: {
      screen: stack({ DeveloperOptionsHome: comingPage('Developer Options', 'code') }),
      options: NavigationOptions('Developer Options', 'code', IconType.Material),
    },
    HelpCenter: { screen: placeholder, options: NavigationOptions('Help Center', 'question') },
    CustomerPortal: {
      screen: placeholder,
      options: NavigationOptions('Customer Portal', 'question'),
    },
    CallSupportPhone: {
      screen: placeholder,
      options: NavigationOptions('Contact Support', 'phone'),
    },
    UserSettings: {
      screen: stack({
        UserSettings: comingPage('User Settings', 'gear'),
        BiometricsAndPinSecurity: comingPage('Biometrics and PIN Security'),
      }),
      options: NavigationOptions('User Settings', 'gear'),
    },
    SignOut: { screen: Logout, options: NavigationOptions('Sign Out', 'sign-out') },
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
