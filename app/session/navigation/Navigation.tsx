import {
  NavigationContainer,
  type NavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native';
import { triggerNavButtonEvent } from 'app/foundation/navEvents';
import { type RootState, useThunkDispatch } from 'app/foundation/state';
import { useBackPress } from 'app/platform/device/useBackPress';
import { back, current, isSecurityRoute, type NavState } from 'app/session/place';
import { createElement, useEffect, useMemo, useRef, useState } from 'react';
import { connect } from 'react-redux';
import { type Navigators, navigatorsChanged, navigatorsDrawn } from './middleware';
import type { Navigator } from './navigators';
import { useTapsCaughtOnceDrawn } from './otherPage';
import { useKeptFocus } from './useKeptFocus';

interface NavigationProps {
  navigator: Navigator;
  nav: NavState;
}

function DrawnNavigation({ navigator, nav }: NavigationProps) {
  const dispatch = useThunkDispatch();
  const container = useRef<NavigationContainerRef<ParamListBase>>(null);
  const [initialState] = useState(nav);

  useEffect(
    function joinStore() {
      const navigators = container.current;
      if (!navigators) return undefined;
      dispatch(navigatorsDrawn(navigators as unknown as Navigators));
      const stopListening = navigators.addListener('state', () => dispatch(navigatorsChanged()));
      return () => {
        stopListening();
        dispatch(navigatorsDrawn(undefined));
      };
    },
    [dispatch],
  );

  useTapsCaughtOnceDrawn(nav);
  useKeptFocus(current(nav).key);
  useBackPress(
    true,
    function goBack() {
      const { key, name } = current(nav);
      // A security screen decides itself where its arrow leads; the app lies right below it.
      if (isSecurityRoute(name)) triggerNavButtonEvent(key, 'BACK');
      else dispatch(back());
    },
    { isPage: true },
  );

  // The navigators hear of a move by `resetRoot`: drawing them once more from here would only take time.
  return useMemo(
    () => (
      <NavigationContainer
        documentTitle={WITHOUT_TITLE}
        initialState={initialState}
        linking={WITHOUT_LINKS}
        onUnhandledAction={ignoreAction}
        ref={container}
      >
        {createElement(navigator.getComponent())}
      </NavigationContainer>
    ),
    [initialState, navigator],
  );
}

/** The page's title and the toolkit's warnings would show what a screen was opened with. */
const WITHOUT_TITLE = { enabled: false };
const WITHOUT_LINKS = { enabled: false, prefixes: [] };
function ignoreAction() {}

/**
 * Connected by `connect` and not by a hook, for what it does below it: screens hear of a new state
 * only after those that are gone with it have been removed. Signing out would crash them.
 */
export const Navigation = connect(({ nav }: RootState) => ({ nav }))(DrawnNavigation);
