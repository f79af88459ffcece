import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { BasicButton, DozaraText, HeaderMenuRefreshButton, NavigationOptions } from 'app/kit';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import { type ScreenContext, useNavEvents } from 'app/session/navigation';
import { drawer, Navigation, prefixed, stack, tabs } from 'app/session/navigation/screens';
import { setRoutes } from 'app/session/place';
import { useEffect } from 'react';
import { Drawer } from './Drawer';
import { MainScreen } from './MainScreen';

/** What the drawn screens went through, such as "SwapDetails opens". */
export const diary: string[] = [];

interface PageProps {
  route: { name: string; params?: object };
}

function Page({ route }: PageProps) {
  const { name, params } = route;
  const navigation = useNavigation();
  const note = (event: string) => diary.push(`${name} ${event}`);
  note('is drawn');

  useEffect(() => {
    diary.push(`${name} opens`);
    return () => {
      diary.push(`${name} closes`);
    };
  }, [name]);

  useNavEvents({
    onNavigationButtonAction: (action) => note(`gets ${action}`),
    onNavigationDidFocus: () => note('gains focus'),
    onNavigationDidLeaveFocus: () => note('loses focus'),
    ...(name.endsWith('History') && { onNavigationToCurrentTab: () => note('gets its tab') }),
  });

  return (
    <>
      <DozaraText testID="page">{`${name} ${JSON.stringify(params ?? {})}`}</DozaraText>
      <BasicButton onPress={navigation.goBack} title="Leave" />
    </>
  );
}

Page.navigationOptions = (context: ScreenContext) => ({
  ...NavigationOptions(context.route.name)(context),
  title: context.route.name,
  headerRight: () => <HeaderMenuRefreshButton />,
});

/** As most screens do, it relies on a company and on the company's answer. */
function CompanyPage({ route }: PageProps) {
  useNavItemsInfoOrThrow();
  return <Page route={route} />;
}
CompanyPage.navigationOptions = Page.navigationOptions;

function UnfinishedForm({ route }: PageProps) {
  usePreventRemove(true, () => {});
  return <Page route={route} />;
}

const createSwap = stack({ SwapSelectStaff: Page, SwapTwoWay: Page, SwapCreateSummary: Page });
const entryScreens = { ScheduleEntryDetails: Page, SendPage: CompanyPage, SwapCreate: createSwap };

const mainDrawer = drawer(
  {
    NewSelectCompany: Page,
    ProfileSwitching: Page,
    Home: stack({ HomeHome: Page, ...prefixed('Home', entryScreens), UnfinishedForm }),
    HomeNoSwapMarket: stack({ HomeHome: Page, ...prefixed('Home', entryScreens) }),
    Request: stack({
      RequestHome: tabs({ RequestActionNeeded: Page, RequestHistory: Page }),
      RequestBundleSummary: tabs({ RequestAssignments: Page, RequestLogs: Page }),
      GuidedRequestCreate: {
        screen: stack({ MakeGuidedRequest: Page, RequestConflictsSchedule: Page }),
        options: { animation: 'slide_from_bottom' },
      },
    }),
    Swap: stack({
      SwapHome: tabs({ SwapActionNeeded: Page, SwapPendingOthers: Page, SwapHistory: Page }),
      SwapDetails: Page,
      SwapTwoWay: Page,
      SwapCreate: createSwap,
    }),
    NotificationCenter: stack({ NotificationCenterHome: Page }),
    Schedule: stack({ ScheduleHome: Page, ScheduleSettings: Page }),
    ScheduleNoSwapMarket: stack({ ScheduleHome: Page, ScheduleSettings: Page }),
    TimeClock: stack({ TimeClockHome: Page }),
    HelpCenter: Page,
    SignOut: Page,
  },
  {
    layout: (props) => <MainScreen {...props} />,
    drawerContent: (props) => <Drawer {...props} />,
    screenOptions: { headerShown: false },
  },
);

const rootStack = stack({
  Launch: Page,
  Logout: Page,
  CreatePin: Page,
  NewSelectCompany: Page,
  HomeMain: mainDrawer,
  OIDCLogin: Page,
});

setRoutes(rootStack.routes);

/** Small, with the shapes that the features have: names listed twice, stacks and tabs in stacks. */
export function TestNavigator() {
  return <Navigation navigator={rootStack} />;
}
