import {
  type BottomTabBarProps,
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  type DrawerNavigationOptions,
} from '@react-navigation/drawer';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { RouteKey } from 'app/foundation/navEvents';
import { isMotionReduced } from 'app/kit';
import { close, type NavState, type RouteTree } from 'app/session/place';
import {
  type ComponentProps,
  type ComponentType,
  createElement,
  type ReactElement,
  type ReactNode,
  useContext,
} from 'react';
import { Platform } from 'react-native';
import { isSwipeHeld, useHeldSwipe } from './back/heldSwipe';
import { drawStackHeader } from './header/AppHeader';
import { TopTabs, TopTabsBar } from './header/TopTabs';

/** Says nothing of what the screen returns: the type of a route name would else depend on itself. */
export type Screen = ((props: never) => void) & { navigationOptions?: Options };

declare const routeNames: unique symbol;

/**
 * A navigator of React Navigation that knows the names it lists, and those of the navigators in it. It
 * is made when it is first drawn.
 */
export interface Navigator<Names extends string = string> {
  getComponent: () => ComponentType;
  routes: RouteTree;
  [routeNames]?: Names;
}

export type RouteNameOf<Tree> = Tree extends Navigator<infer Names> ? Names : never;

export type ScreenOptions = NativeStackNavigationOptions &
  Pick<DrawerNavigationOptions, 'drawerLabel' | 'drawerIcon'>;

export interface ScreenContext {
  navigation: NavigationProp<ParamListBase>;
  route: { key: string; name: string; params?: object };
}

type Options = ScreenOptions | ((context: ScreenContext) => ScreenOptions);
type Item = Screen | Navigator | Registration;
interface Registration<It = Screen | Navigator> {
  screen: It;
  /** Laid over the screen's own. */
  options?: Options;
  /** No picture may be taken of it. */
  isNeverCaptured?: boolean;
}
type Items = { [name: string]: Item };

type NamesIn<Screens extends Items> =
  (keyof Screens & string) | { [Name in keyof Screens]: NamesOfItem<Screens[Name]> }[keyof Screens];
type NamesOfItem<It> = It extends { screen: infer Inner } ? RouteNameOf<Inner> : RouteNameOf<It>;

/** Screens upon one another, each under its own header. */
export function stack<const Screens extends Items>(screens: Screens): Navigator<NamesIn<Screens>> {
  return createNavigator('stack', screens, () =>
    createNativeStackNavigator({
      screens: withOptions(screens),
      screenOptions: { header: drawStackHeader },
      screenLayout: drawKeyedScreen,
    } as never),
  );
}

interface TabsConfig {
  /** In place of a plain bar with the titles of the screens. */
  tabBar?: ComponentProps<typeof TopTabsBar>['tabBar'];
}

/** Screens side by side under one header, that of the tab in view, and a bar to choose from. */
export function tabs<const Screens extends Items>(
  screens: Screens,
  { tabBar }: TabsConfig = {},
): Navigator<NamesIn<Screens>> {
  const screenOptions = (): BottomTabNavigationOptions => ({
    headerShown: false,
    tabBarPosition: 'top',
    animation: isMotionReduced() ? 'none' : 'shift',
  });
  return createNavigator('tab', screens, () =>
    createBottomTabNavigator({
      screens: withOptions(screens),
      screenOptions,
      screenLayout: drawKeyedScreen,
      backBehavior: 'none',
      layout: TopTabs,
      tabBar: (props: BottomTabBarProps) => <TopTabsBar {...props} tabBar={tabBar} />,
    } as never),
  );
}

interface DrawerConfig {
  layout: (props: { children: ReactElement }) => ReactElement;
  drawerContent: (props: DrawerContentComponentProps) => ReactNode;
  screenOptions: DrawerNavigationOptions;
}

/** The app's features, one of them in view, and a menu that slides in to choose from. */
export function drawer<const Screens extends Items>(
  screens: Screens,
  { screenOptions, ...config }: DrawerConfig,
): Navigator<NamesIn<Screens>> {
  return createNavigator('drawer', screens, () =>
    createDrawerNavigator({
      ...config,
      screens: withOptions(screens),
      screenLayout: drawKeyedScreen,
      backBehavior: 'none',
      screenOptions: ({ navigation }: { navigation: { getState: () => NavState } }) => ({
        ...screenOptions,
        // The same swipe goes back in a stack.
        swipeEnabled: Platform.OS !== 'web' && !close(navigation.getState()),
      }),
    } as never),
  );
}

/** For a screen with patient data or messages: the phone takes no picture of it. */
export function neverCaptured(item: Screen | Registration<Screen>): Registration<Screen> {
  const registration = 'screen' in item ? item : { screen: item };
  return { ...registration, isNeverCaptured: true };
}

type Prefixed<Prefix extends string, Screens> = {
  [Name in keyof Screens & string as `${Prefix}${Name}`]: Screens[Name];
};

/** Screens that several stacks lend carry the name of their stack in front of their own. */
export function prefixed<const Prefix extends string, const Screens extends Items>(
  prefix: Prefix,
  screens: Screens,
): Prefixed<Prefix, Screens> {
  const entries = Object.entries(screens).map(([name, item]) => [`${prefix}${name}`, item]);
  return Object.fromEntries(entries);
}

interface KeyedScreenProps extends ScreenContext {
  options: ScreenOptions;
  children: ReactElement;
}

const drawKeyedScreen = (props: KeyedScreenProps) => <KeyedScreen {...props} />;

function KeyedScreen({ route, navigation, options, children }: KeyedScreenProps) {
  const stackAround = options.gestureEnabled === false ? navigation.getParent() : undefined;
  // An iPhone hands it the swipe that this screen refuses, and it would close with all of its pages.
  useHeldSwipe(stackAround?.getState().type === 'stack', useContext(RouteKey), stackAround);
  return <RouteKey.Provider value={route.key}>{children}</RouteKey.Provider>;
}

function createNavigator(
  type: RouteTree['type'],
  screens: Items,
  create: () => Pick<Navigator, 'getComponent'>,
): Navigator<never> {
  const entries = Object.entries(screens);
  const below = entries.map(([name, item]) => [name, navigatorOf(item)?.routes ?? null]);
  const routes: RouteTree = {
    type,
    screens: Object.fromEntries(below),
    neverCaptured: entries
      .filter(([, item]) => registrationOf(item).isNeverCaptured)
      .map(([name]) => name),
  };
  let navigator: Pick<Navigator, 'getComponent'> | undefined;
  function getComponent() {
    navigator ??= create();
    return navigator.getComponent();
  }
  return { getComponent, routes };
}

/** The innermost navigator draws the header, with the options that its screens carry. */
function withOptions(screens: Items): { [name: string]: Registration } {
  const entries = Object.entries(screens).map(([name, item]): [string, Registration] => {
    const { screen, options } = registrationOf(item);
    if (!('routes' in screen)) {
      return [name, { screen, options: merge(screen.navigationOptions, options) }];
    }
    const drawNavigator = () => createElement(screen.getComponent());
    return [name, { screen: drawNavigator, options: merge(options, { headerShown: false }) }];
  });
  return Object.fromEntries(entries);
}

function merge(own: Options = {}, above: Options = {}): Options {
  const read = (options: Options, context: ScreenContext) =>
    typeof options === 'function' ? options(context) : options;
  return (context) => ({
    ...read(own, context),
    ...read(above, context),
    ...(isSwipeHeld(context.route.key) && { gestureEnabled: false }),
  });
}

function registrationOf(item: Item): Registration {
  return 'screen' in item ? item : { screen: item };
}

function navigatorOf(item: Item): Navigator | undefined {
  const { screen } = registrationOf(item);
  return 'routes' in screen ? screen : undefined;
}
