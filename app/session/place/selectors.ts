import type { RootState } from 'app/foundation/state';
import { type NavRoute, type NavState, path } from './routes';
import { withoutSecurity } from './securityGate';

const getCurrentState = (state: RootState): NavState => state.nav;

/** The screen in view. */
function getCurrentRoute(nav: NavState | undefined): NavRoute | undefined {
  return nav?.routes[nav.index] && path(nav).at(-1);
}

const getCurrentNavRoute = (state: RootState) => getCurrentRoute(state.nav);

/** Every screen that is open, on whatever tab. */
const getOpenRoutes = ({ nav }: RootState): NavRoute[] => openIn(nav);

const openIn = ({ routes }: NavState): NavRoute[] =>
  routes.flatMap((route) => (route.state ? openIn(route.state) : route));

/** The one that is in view again once the person has proved who they are. */
const getNavRouteBehindLock = ({ nav }: Pick<RootState, 'nav'>) =>
  getCurrentRoute(withoutSecurity(nav));

/** Whether this screen, or the navigator around it, is in view: also again, once the person has proved who they are. */
const isInView = ({ nav }: RootState, name: string) =>
  path(withoutSecurity(nav)).some((route) => route.name === name);

const getCurrentRouteName = (state: RootState) => getCurrentNavRoute(state)?.name;

/** The drawer item in view; outside the drawer, the screen itself. */
function getSelectedDrawerRouteName({ nav }: RootState): string | undefined {
  let level = nav;
  for (const route of path(nav)) {
    if (level.type === 'drawer' || !route.state) return route.name;
    level = route.state;
  }
  return undefined;
}

/** It lies over the page. An entry of its navigator's history tells, as React Navigation keeps it. */
const isMenuOpen = ({ nav }: RootState): boolean =>
  path(nav).some(({ state }) =>
    (state?.history as { type: string }[] | undefined)?.some(({ type }) => type === 'drawer'),
  );

export const navigationSelectors = {
  getCurrentState,
  getCurrentNavRoute,
  getOpenRoutes,
  getNavRouteBehindLock,
  getCurrentRouteName,
  isInView,
  getSelectedDrawerRouteName,
  isMenuOpen,
};

/** The parameters of a screen's own route; an empty record when it was opened without any. */
export function getNavParameters<Params extends object>(
  route: { params?: unknown } | undefined,
): Partial<Params> {
  return (route?.params ?? {}) as Partial<Params>;
}
