import { RouteKey } from 'app/foundation/navEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { back } from 'app/session/place';
import { useCallback, useContext } from 'react';

/** Closes the screen that calls it, with all above it; nothing if the person has left it meanwhile. */
export function useCloseScreen(): () => void {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  return useCallback(() => void dispatch(back({ key: routeKey })), [dispatch, routeKey]);
}
