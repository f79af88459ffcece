import { isDefined } from 'app/foundation/records';
import type { NavRoute, NavState } from './routes';

/** A way through several pages, such as the one from a shift to a swap. */
export interface Flow {
  /** Of pages that belong to it, on whatever tabs they are open. */
  keys: readonly string[];
  /** Where such a way begins, without the name of the stack. Left out: it has no other pages. */
  beginnings?: readonly string[];
}

/**
 * Closes the flow from its beginning, wherever the person is by now. What they look at stays, unless it
 * belongs to it. Undefined: nothing is left open.
 */
export function endFlow(
  state: NavState,
  { keys, beginnings = [] }: Flow,
  isInView = true,
): NavState | undefined {
  const left = state.routes.map(function withoutFlow(route, at): NavRoute | undefined {
    if (!route.state) return keys.includes(route.key) ? undefined : route;
    const below = endFlow(route.state, { keys, beginnings }, isInView && at === state.index);
    return below === route.state ? route : below && { ...route, state: below };
  });
  if (left.every((route, at) => route === state.routes[at])) return state;
  if (state.type !== 'stack') {
    return { ...state, routes: state.routes.map((route, at) => left[at] ?? route) };
  }

  const end = left.indexOf(undefined);
  if (end < 0) return { ...state, routes: left as NavRoute[] };
  const beginning = state.routes.findLastIndex(
    (route, at) => at <= end && beginnings.some((name) => firstPageOf(route).endsWith(name)),
  );
  const kept = left.slice(0, beginning < 0 ? end : beginning);
  if (isInView) kept.push(left.at(-1));
  const routes = kept.filter(isDefined);
  return routes.length ? { ...state, index: routes.length - 1, routes } : undefined;
}

/** A stack that opens on a beginning is one: what lies below it is another way. */
const firstPageOf = ({ name, state }: NavRoute): string =>
  state?.type === 'stack' && state.routes[0] ? firstPageOf(state.routes[0]) : name;
