import type { NavRoute, NavState } from './routes';

const SECURITY_ROUTES = [
  'EnhancedSecurityInfoEntry',
  'EnhancedSecurityPicker',
  'CreatePin',
  'ConfirmPin',
];

/** Nothing but a passed check, or a sign-out, leads away from these. */
export function isSecurityRoute(routeName = ''): boolean {
  return SECURITY_ROUTES.includes(routeName);
}

type Change = (nav: NavState) => NavState | undefined;

const WAYS_OUT = ['Logout', 'OIDCLogin'];

/**
 * While a security screen stands in front, everything else moves behind it. So neither a late answer
 * nor a link, a notification or an alert's button leads past it.
 */
export function moveBehindSecurity(state: NavState, move: Change, name = ''): NavState | undefined {
  const { behind, inFront } = splitAtSecurity(state);
  const isFree = inFront.length === 0 || isSecurityRoute(name) || WAYS_OUT.includes(name);
  if (isFree) return move(state);
  const next = move(behind);
  return next && withRoutes(next, [...next.routes, ...inFront]);
}

/** One screen back, but never from the first security screen into the app. */
export function backWithinSecurity(state: NavState, goBack: Change): NavState | undefined {
  return splitAtSecurity(state).inFront.length === 1 ? undefined : goBack(state);
}

export function withoutSecurity(state: NavState): NavState {
  const { behind, inFront } = splitAtSecurity(state);
  return inFront.length === 0 ? state : behind;
}

function splitAtSecurity(state: NavState): { behind: NavState; inFront: NavRoute[] } {
  const first = state.routes.findIndex(({ name }) => isSecurityRoute(name));
  if (first === -1) return { behind: state, inFront: [] };
  return {
    behind: withRoutes(state, state.routes.slice(0, first)),
    inFront: state.routes.slice(first),
  };
}

function withRoutes(state: NavState, routes: NavRoute[]): NavState {
  return { ...state, routes, index: routes.length - 1 };
}
