import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { endFlow, type Flow } from './flows';
import {
  close,
  closeRoute,
  go,
  hasPrivateScreen,
  keepInView,
  knows,
  type Move,
  type NavState,
  type RouteTree,
  reset,
} from './routes';
import { backWithinSecurity, moveBehindSecurity, withoutSecurity } from './securityGate';

declare module 'app/foundation/state' {
  interface RootState {
    nav: NavState;
  }
}

export const moved = createAction<Move>('nav/moved');
export const restarted = createAction<Move & { isRoot: boolean }>('nav/restarted');
export const closed = createAction<{ count: number }>('nav/closed');
/** The navigators changed their state by themselves: a swipe back, the drawer. */
export const followed = createAction<NavState>('nav/followed');

/** One screen back; with a key, back from that route. */
export const back = createAction('nav/back', (options: { key?: string } = {}) => ({
  payload: { key: options.key },
}));

/** Something that went over several pages is done: it closes as a whole, and pulls nobody out of anything else. */
export const flowEnded = createAction<Flow>('nav/flowEnded');

/** The person has proved who they are: what lies behind the security screens is in view again. */
export const leaveSecurityScreens = createAction('nav/leaveSecurityScreens');

/** A constant: the store may be made before any screen is loaded. */
const LAUNCH: NavState = {
  stale: false,
  type: 'stack',
  key: 'root',
  index: 0,
  routeNames: ['Launch'],
  routes: [{ key: 'Launch', name: 'Launch' }],
  preloadedRoutes: [],
};

let knownRoutes: RouteTree | undefined;

/** For the root navigator, which alone reaches every screen. */
export function setRoutes(routes: RouteTree): void {
  knownRoutes = routes;
}

export function isRegistered(name: string): boolean {
  return !knownRoutes || knows(knownRoutes, name);
}

/** Whether the phone may take no picture while this screen is in view. */
export function isNeverCaptured(name: string): boolean {
  return knownRoutes !== undefined && hasPrivateScreen(knownRoutes, name);
}

/** For the navigators, which take a state over only if it lists their own routes. */
export function withAllRoutes(nav: NavState): NavState {
  return knownRoutes ? { ...nav, routeNames: Object.keys(knownRoutes.screens) } : nav;
}

export function navReducer(state: NavState = LAUNCH, action: UnknownAction): NavState {
  return nextState(state, action) ?? state;
}

function nextState(state: NavState, action: UnknownAction): NavState | undefined {
  if (moved.match(action)) {
    const move = action.payload;
    return moveBehindSecurity(state, (nav) => follow(nav, move), move.name);
  }
  if (restarted.match(action)) {
    const move = action.payload;
    const restart = (nav: NavState) => reset(routesFor(move), nav, move, move.isRoot);
    return moveBehindSecurity(state, restart, move.name);
  }
  if (closed.match(action)) {
    return moveBehindSecurity(state, (nav) => close(nav, action.payload.count));
  }
  if (back.match(action)) {
    const { key } = action.payload;
    // A screen whose work is done closes behind the lock, too: open, it would ask to be sent again.
    if (key) return moveBehindSecurity(state, (nav) => closeRoute(nav, key));
    return backWithinSecurity(state, close);
  }
  if (flowEnded.match(action)) {
    return moveBehindSecurity(state, (nav) => endFlow(nav, action.payload));
  }
  if (leaveSecurityScreens.match(action)) return withoutSecurity(state);
  if (followed.match(action)) return action.payload;
  return undefined;
}

function follow(nav: NavState, move: Move): NavState | undefined {
  const next = go(routesFor(move), nav, move);
  return next && move.isBehind ? keepInView(nav, next) : next;
}

/** Where no navigator is loaded, as in a test of the store alone, every name is a screen of the root. */
function routesFor({ name }: Move): RouteTree {
  return knownRoutes ?? { type: 'stack', screens: { [name]: null } };
}
