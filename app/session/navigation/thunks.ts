import { nanoid, type UnknownAction } from '@reduxjs/toolkit';
import { isHeard, send } from 'app/foundation/navEvents';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompany } from 'app/session/companies';
import { getRouteNamesToShow, isSwapMarketEnabled } from 'app/session/navItems';
import {
  back,
  closed,
  firstDrawerItem,
  type Move,
  moved,
  navigationSelectors,
  restarted,
} from 'app/session/place';
import type { Known, RouteName } from './destinations';
import { handleRoute } from './handleRoute';

type Navigation = AppThunk<Promise<UnknownAction | undefined>>;

type Navigate<Options = unknown> = <Name extends RouteName, Given extends object>(
  name: Name,
  options?: Options & { params?: Known<Name, Given> },
) => Navigation;

/** Returns to the route where it is open, else opens it, wherever it is registered. */
export const navigate: Navigate = (name, options) => moveTo(name, options, moved);

/** Opens a new instance of the route on top of the stack that lists it. */
export const push: Navigate = (name, options) =>
  moveTo(name, options, (move) => moved({ ...move, isPush: true }));

/** For whoever does something else: they find the route once they go to its item of the drawer. */
export const openBehind: Navigate = (name, options) =>
  moveTo(name, options, (move) => moved({ ...move, isBehind: true }));

interface ResetOptions {
  /** Null starts the whole app anew on the route; without it, the stack in view starts anew. */
  key?: null;
}

/** Replaces a stack's whole history by the one route. */
export const reset: Navigate<ResetOptions> = (name, options) =>
  moveTo(name, options, (move) => restarted({ ...move, isRoot: options?.key === null }));

/** Runs up to the dispatch without a pause, so navigations apply in the order of their calls. */
function moveTo(
  name: RouteName,
  { params }: { params?: object } = {},
  toAction: (move: Move) => UnknownAction,
): Navigation {
  return async (dispatch, getState) => {
    const state = getState();
    const route = handleRoute(state, name);
    if (route === undefined) return undefined;

    const offered = getSelectedCompany(state) ? getRouteNamesToShow(state) : null;
    const first = firstDrawerItem(offered, isSwapMarketEnabled(state));
    const drawerItems = [first, ...(offered ?? [])];
    return dispatch(toAction({ name: route, params, id: nanoid(8), drawerItems }));
  };
}

export function pop(count = 1): AppThunk<Promise<UnknownAction>> {
  return async (dispatch) => dispatch(closed({ count }));
}

export function popToTop(): AppThunk<Promise<UnknownAction>> {
  return pop(Number.MAX_SAFE_INTEGER);
}

/** The lit tab goes back, and asks what "Back" asks, unless the screen has something else to do. */
export function didPressCurrentTab(): AppThunk {
  return (dispatch, getState) => {
    const { key = '' } = navigationSelectors.getCurrentNavRoute(getState()) ?? {};
    if (isHeard(key, 'onNavigationToCurrentTab')) send(key, 'onNavigationToCurrentTab');
    else dispatch(back());
  };
}
