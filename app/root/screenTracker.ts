import type { Middleware } from '@reduxjs/toolkit';
import { Log } from 'app/foundation/log';
import type { RootState } from 'app/foundation/state';
import { navigationSelectors } from 'app/session/place';
import { AndroidScreenshots } from './screenshots';

const DozaraAnalytics = {
  nav(newScene: string, previousScene?: string): void {
    Log.leaveBreadcrumb('Navigation', { type: 'navigation', newScene, previousScene });
  },
};

/**
 * Looks at the screen itself and not at the kind of action: a screen with patient data can be reached
 * or left by any of them, also by the navigators' own.
 */
export const screenTracker: Middleware<unknown, RootState> = (store) => {
  let currentScene = navigationSelectors.getCurrentRouteName(store.getState());

  return (next) => (action) => {
    const result = next(action);
    const state = store.getState();
    const newScene = navigationSelectors.getCurrentRouteName(state);
    if (newScene && newScene !== currentScene) {
      const previousScene = currentScene;
      currentScene = newScene;
      AndroidScreenshots.toggleScreenshotsForCurrentRoute(newScene, state);
      DozaraAnalytics.nav(newScene, previousScene);
    }
    return result;
  };
};
