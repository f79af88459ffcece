import { RouteKey } from 'app/foundation/navEvents';
import { useAppSelector } from 'app/foundation/state';
import { navigationSelectors } from 'app/session/place';
import { useContext } from 'react';

/**
 * A browser gives a page no size while another covers it. A list that measures its rows would then draw all
 * of them, thousands, to fill the screen.
 */
export function useIsLaidOut(): boolean {
  const routeKey = useContext(RouteKey);
  return useAppSelector((state) => navigationSelectors.getCurrentNavRoute(state)?.key === routeKey);
}
