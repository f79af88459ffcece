import { RouteKey } from 'app/foundation/navEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { navigationSelectors } from 'app/session/place';
import { useCallback, useContext } from 'react';

/**
 * Does something if this screen is in front: the second of two taps isn't, nor is an answer that comes late.
 * `orLocked`: also if only the lock is before it. What opens a screen then opens it behind the lock.
 */
export function useWhenInFront({ orLocked = false } = {}): (act: () => void) => void {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  return useCallback(
    (act) =>
      dispatch((_dispatch, getState) => {
        const { getCurrentNavRoute, getNavRouteBehindLock } = navigationSelectors;
        const inFront = (orLocked ? getNavRouteBehindLock : getCurrentNavRoute)(getState());
        if (inFront?.key === routeKey) act();
      }),
    [dispatch, routeKey, orLocked],
  );
}
