import { useNavigation } from '@react-navigation/native';
import {
  CenteredSpinner,
  Colors,
  FailedPage,
  type Loading,
  NavigationOptions,
  useModule,
} from 'app/kit';
import { type ComponentType, useLayoutEffect, useState } from 'react';
import { BackButton } from './header/BackButton';
import type { Screen, ScreenContext, ScreenOptions } from './navigators';

/** Whoever has the connection is asked to update (`offerNewReleases`). */
const NOT_FETCHED = "This page couldn't be loaded. Check your connection and try again.";

const loads: (() => Promise<unknown>)[] = [];

/** For tests: the first one to open a screen would have its time limit count the compiler's work. */
export const loadAllScreens = () => Promise.all(loads.map((load) => load()));

/**
 * A screen whose modules run when it is first opened. Phones have them at hand and draw the screen at
 * once, a browser may have to fetch them.
 */
export function lazy<Name extends string, Module extends { [It in Name]: Screen }>(
  load: () => Loading<Module>,
  name: Name,
): Screen {
  loads.push(load);
  let screen: Screen | undefined;

  function LazyScreen(props: object) {
    const navigation = useNavigation();
    const [hadHeader] = useState(screen !== undefined);
    const { module, hasFailed, retry } = useModule(load);
    screen ??= module?.[name];
    const isThere = screen !== undefined;

    useLayoutEffect(
      function drawHeader() {
        // The navigator asked for the options before the screen was there: now it asks again.
        if (isThere && !hadHeader) navigation.setOptions({});
      },
      [isThere, hadHeader, navigation],
    );

    if (hasFailed) {
      return <FailedPage message={NOT_FETCHED} onRetry={retry} />;
    }
    if (!screen) return <CenteredSpinner color={Colors.Blue} />;
    const Content = screen as ComponentType;
    return <Content {...props} />;
  }

  LazyScreen.navigationOptions = (context: ScreenContext): ScreenOptions => {
    return screen ? readOptions(screen, context) : optionsWhileFetching(context);
  };

  return LazyScreen;
}

const firstScreens: (() => Screen)[] = [];

/**
 * For what people see first: it comes with the app, also in a browser, and its modules run once
 * `read` is called. So `read` has to name the imported screen itself: `() => Home`.
 */
export function firstScreen(read: () => Screen): Screen {
  firstScreens.push(read);

  function FirstScreen(props: object) {
    const Content = read() as ComponentType;
    return <Content {...props} />;
  }
  FirstScreen.navigationOptions = (context: ScreenContext) => readOptions(read(), context);
  return FirstScreen;
}

/** Their modules needn't wait for the service to say who it is. */
export function runFirstScreens(): void {
  for (const read of firstScreens) read();
}

function readOptions({ navigationOptions = {} }: Screen, context: ScreenContext): ScreenOptions {
  return typeof navigationOptions === 'function' ? navigationOptions(context) : navigationOptions;
}

/** The button of nearly every header, so that nobody is held on a page that doesn't come. */
function optionsWhileFetching(context: ScreenContext): ScreenOptions {
  const [first] = context.navigation.getState().routes;
  const isFirst = first?.key === context.route.key;
  return { headerLeft: isFirst ? NavigationOptions()(context).headerLeft : () => <BackButton /> };
}
