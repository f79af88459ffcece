import { RouteKey } from 'app/foundation/navEvents';
import { useAppSelector } from 'app/foundation/state';
import { useContext } from 'react';
import { navigationSelectors } from './state';

/**
 * A browser gives a page no size while another covers it. A list that measures its rows would then draw all
 * of them, thousands, to fill the screen.
 */
export function useIsLaidOut(): boolean {
  const routeKey = useContext(RouteKey);
  return useAppSelector((state) => navigationSelectors.getCurrentNavRoute(state)?.key === routeKey);
}
