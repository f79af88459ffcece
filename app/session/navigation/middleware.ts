import { createAction, type Middleware } from '@reduxjs/toolkit';
import { send } from 'app/foundation/navEvents';
import {
  back,
  current,
  flowEnded,
  followed,
  leaveSecurityScreens,
  moved,
  type NavState,
  restarted,
  withAllRoutes,
} from 'app/session/place';
import { isBackHeld } from './back/heldBack';
import { catchTapsOnOtherPage, closeMessagesOfLastPage } from './otherPage';

/** What the middleware needs of React Navigation's container. */
export interface Navigators {
  getState: () => unknown;
  resetRoot: (state: object) => void;
}

/** The drawn navigators come and go; while there are none, the store alone knows the place. */
export const navigatorsDrawn = createAction<Navigators | undefined>('nav/navigatorsDrawn');
/** The navigators report that their state is another one. */
export const navigatorsChanged = createAction('nav/navigatorsChanged');

/**
 * Keeps store and navigators on the same place. The store decides: it hands each new state over at
 * once, and first takes in whatever the navigators changed by themselves.
 */
export const navigationMiddleware: Middleware<unknown, { nav: NavState }> = (store) => {
  let navigators: Navigators | undefined;
  let drawn: NavState | undefined;
  let kept: unknown;

  function draw(nav: NavState) {
    if (!navigators || nav === drawn) return;
    drawn = nav;
    navigators.resetRoot(withAllRoutes(nav));
    const isRefused = navigators.getState() === kept;
    kept = navigators.getState();
    if (isRefused) follow();
  }

  function takeOver() {
    if (!navigators || navigators.getState() === kept) return;
    kept = navigators.getState();
    follow();
  }

  function follow() {
    drawn = kept as NavState;
    store.dispatch(followed(drawn));
  }

  return (next) => (action) => {
    if (navigatorsDrawn.match(action)) {
      navigators = action.payload;
      drawn = undefined;
      draw(store.getState().nav);
      return undefined;
    }
    if (!followed.match(action)) takeOver();
    if (navigatorsChanged.match(action)) return undefined;

    const before = store.getState().nav;
    const isPlainBack = back.match(action) && !action.payload.key;
    if (isPlainBack && isBackHeld(current(before).key)) return undefined;
    const result = next(action);
    const after = store.getState().nav;
    if (after !== before) {
      draw(after);
      catchTapsOnOtherPage(before, after);
      closeMessagesOfLastPage(before, after);
      if (movesFocus(action)) tellFocus(before, store.getState().nav);
    }
    return result;
  };
};

function movesFocus(action: unknown): boolean {
  return [moved, restarted, back, flowEnded, followed, leaveSecurityScreens].some(({ match }) =>
    match(action),
  );
}

function tellFocus(before: NavState, after: NavState): void {
  const left = current(before).key;
  const shown = current(after).key;
  if (left === shown) return;
  send(left, 'onNavigationDidLeaveFocus');
  send(shown, 'onNavigationDidFocus', Date.now());
}
