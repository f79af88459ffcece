/** A navigator: the names it lists, each with the navigator standing there or, for a screen, null. */
export interface RouteTree {
  type: 'stack' | 'tab' | 'drawer';
  screens: { [name: string]: RouteTree | null };
  /** Those of the names whose screens no picture may show. */
  neverCaptured?: string[];
}

export interface NavRoute {
  key: string;
  name: string;
  params?: object;
  /** Absent on a screen, and on a navigator that was never opened. */
  state?: NavState;
}

/** As React Navigation keeps it, complete: its navigators take it over as it is. */
export interface NavState {
  stale: false;
  type: RouteTree['type'];
  key: string;
  index: number;
  routeNames: string[];
  routes: NavRoute[];
  [toolkitField: string]: unknown;
}

export interface Move {
  name: string;
  params?: object;
  /** Makes the keys of the routes that this move opens unique. */
  id: string;
  /** Opens a new instance even where a stack already holds one. */
  isPush?: boolean;
  /** Only in an item of the drawer that isn't in view. */
  isBehind?: boolean;
  /** What the drawer offers this user, the item to open on first. */
  drawerItems: string[];
}

/**
 * The state after a navigation, or nothing when no navigator accepts it. The screen in view is asked
 * first, innermost navigator outwards; then what each navigator holds or could open.
 */
export function go(tree: RouteTree, state: NavState, move: Move): NavState | undefined {
  const isStack = tree.type === 'stack';

  function within(route: NavRoute): NavRoute | undefined {
    const below = tree.screens[route.name];
    if (!below || !knows(below, move.name)) return undefined;
    const next = go(below, route.state ?? initialState(below, route.key, move), move);
    return next && { ...route, state: next };
  }

  const inView = within(focusedRoute(state));
  if (inView) return show(state, state.index, inView);

  if (lists(tree, move.name) && !(move.isPush && !isStack)) {
    const held = move.isPush ? -1 : state.routes.findLastIndex(({ name }) => name === move.name);
    const route = state.routes[held] ?? { key: `${move.name}-${move.id}`, name: move.name };
    return show(state, held, give(tree, open(tree, route, move), move));
  }

  for (const other of othersInOrder(state, move.drawerItems)) {
    const route = within(other);
    if (route) return show(state, state.routes.indexOf(other), route);
  }
  if (!isStack) return undefined;
  for (const name of Object.keys(tree.screens)) {
    const route = within({ key: `${name}-${move.id}`, name });
    if (route) return show(state, -1, route);
  }
  return undefined;
}

/** The state after a move into another item of the drawer, with the one in view left there; nothing if that one moves. */
export function keepInView(state: NavState, next: NavState): NavState | undefined {
  if (state.type === 'drawer') {
    const { index, history } = state;
    return next.index === index ? undefined : { ...next, index, history };
  }
  const [route, after] = [focusedRoute(state), focusedRoute(next)];
  if (route.key !== after.key || !route.state || !after.state) return undefined;
  const below = keepInView(route.state, after.state);
  return below && { ...next, routes: replace(next.routes, next.index, { ...after, state: below }) };
}

/** A stack's routes from the top down; a drawer's items with those on offer first. */
function othersInOrder(state: NavState, drawerItems: string[]): NavRoute[] {
  const others = state.routes.filter((_route, index) => index !== state.index);
  if (state.type === 'stack') return others.reverse();
  const isOffered = ({ name }: NavRoute) => drawerItems.includes(name);
  return [...others.filter(isOffered), ...others.filter((route) => !isOffered(route))];
}

/** The stack's whole history gives way to the one route. */
export function reset(
  tree: RouteTree,
  state: NavState,
  move: Move,
  isRoot: boolean,
): NavState | undefined {
  const route = focusedRoute(state);
  const below = tree.screens[route.name];
  if (!isRoot && below && route.state) {
    const next = reset(below, route.state, move, isRoot);
    if (next) return show(state, state.index, { ...route, state: next });
  }
  if (tree.type !== 'stack') return undefined;
  const emptied = { ...state, index: -1, routes: [] };
  return go(tree, emptied, move);
}

/** Closes screens of the innermost stack that holds more than one; nothing when none does. */
export function close(state: NavState, count = 1): NavState | undefined {
  const route = focusedRoute(state);
  const below = route.state && close(route.state, count);
  if (below) return show(state, state.index, { ...route, state: below });
  if (state.type !== 'stack' || state.index === 0) return undefined;
  return show(state, Math.max(0, state.index - count));
}

/** Closes the screen with this key and those above it. Another drawer item keeps the focus. */
export function closeRoute(state: NavState, key: string): NavState | undefined {
  const index = state.routes.findIndex((route) => holds(route, key));
  const route = state.routes[index];
  if (!route) return undefined;
  const below = route.state && closeRoute(route.state, key);
  if (state.type !== 'stack') {
    return below && { ...state, routes: replace(state.routes, index, { ...route, state: below }) };
  }
  if (below) return show(state, index, { ...route, state: below });
  return index > 0 ? show(state, index - 1) : undefined;
}

/** The routes in view, from the outermost navigator's to the screen. */
export function path(state: NavState): NavRoute[] {
  const route = focusedRoute(state);
  return route.state ? [route, ...path(route.state)] : [route];
}

export function current(state: NavState): NavRoute {
  return path(state).at(-1) as NavRoute;
}

function focusedRoute(state: NavState): NavRoute {
  return state.routes[state.index] ?? { key: '', name: '' };
}

function holds(route: NavRoute, key: string): boolean {
  return route.key === key || !!route.state?.routes.some((below) => holds(below, key));
}

/** Index -1 puts the route on top of the stack. Closes an open drawer, an entry of its history. */
function show(state: NavState, at: number, route = state.routes[at]): NavState {
  if (!route) return state;
  if (state.type === 'stack') {
    const routes = [...state.routes.slice(0, at < 0 ? undefined : at), route];
    return { ...state, index: routes.length - 1, routes };
  }
  const routes = replace(state.routes, at, route);
  return { ...state, index: at, routes, history: [{ type: 'route', key: route.key }] };
}

function replace(routes: NavRoute[], at: number, route: NavRoute): NavRoute[] {
  return routes.map((other, index) => (index === at ? route : other));
}

function initialState(tree: RouteTree, key: string, move: Move): NavState {
  const names = Object.keys(tree.screens);
  const first = move.drawerItems.find((name) => tree.type === 'drawer' && lists(tree, name));
  const routes = names.map((name) => ({ key: `${name}-${key}`, name }));
  const index = first ? names.indexOf(first) : 0;
  const state: NavState = {
    stale: false,
    key,
    type: tree.type,
    index: 0,
    routeNames: names,
    routes,
    ...(tree.type === 'stack' ? { preloadedRoutes: [] } : { preloadedRouteKeys: [] }),
    ...(tree.type === 'drawer' && { default: 'closed' }),
  };
  return show(state, index, open(tree, routes[index] as NavRoute, move));
}

function open(tree: RouteTree, route: NavRoute, move: Move): NavRoute {
  const below = tree.screens[route.name];
  if (!below || route.state) return route;
  return { ...route, state: initialState(below, route.key, move) };
}

/**
 * Parameters are for screens, never for a route that holds a navigator: React Navigation reads
 * meanings of its own into `screen`, `state`, `initial` and `path` there.
 */
function give(tree: RouteTree, route: NavRoute, move: Move): NavRoute {
  if (!move.params) return route;
  const below = tree.screens[route.name];
  if (!below) return { ...route, params: { ...route.params, ...move.params } };
  const { state } = open(tree, route, move);
  if (!state || below.type === 'drawer') return route;
  const isFor = (index: number) => below.type === 'tab' || index === 0;
  const routes = state.routes.map((it, index) => (isFor(index) ? give(below, it, move) : it));
  return { ...route, state: { ...state, routes } };
}

function lists(tree: RouteTree, name: string): boolean {
  return name in tree.screens;
}

const namesByTree = new WeakMap<RouteTree, Set<string>>();

export function knows(tree: RouteTree, name: string): boolean {
  const names = namesByTree.get(tree) ?? new Set(namesBelow(tree));
  namesByTree.set(tree, names);
  return names.has(name);
}

export function hasPrivateScreen({ screens, neverCaptured }: RouteTree, name: string): boolean {
  if (neverCaptured?.includes(name)) return true;
  return Object.values(screens).some((below) => below && hasPrivateScreen(below, name));
}

function namesBelow({ screens }: RouteTree): string[] {
  return Object.entries(screens).flatMap(([name, below]) => [
    name,
    ...(below ? namesBelow(below) : []),
  ]);
}
