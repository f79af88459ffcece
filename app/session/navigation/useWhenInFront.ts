import { RouteKey } from 'app/foundation/navEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { useCallback, useContext } from 'react';
import { navigationSelectors } from './state';

/** Does something if this screen is in front: the second of two taps isn't, nor is an answer that comes late. */
export function useWhenInFront(): (act: () => void) => void {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  return useCallback(
    (act) =>
      dispatch((_dispatch, getState) => {
        if (navigationSelectors.getCurrentNavRoute(getState())?.key === routeKey) act();
      }),
    [dispatch, routeKey],
  );
}
