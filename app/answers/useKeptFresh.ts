import { RESUME_COMPLETE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { navigationSelectors, RouteKey, useNavEvents } from 'app/session/navigation';
import { useContext } from 'react';
import type { Query } from './Answered';

const FRESH_MS = 60_000;

/** Others decide while nobody looks: what is older is asked for again once it comes into view. */
export function useKeptFresh({ fulfilledTimeStamp, refetch }: Query<unknown>): void {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);

  function refreshIfOld() {
    if (fulfilledTimeStamp && Date.now() - fulfilledTimeStamp > FRESH_MS) refetch();
  }
  useNavEvents({ onNavigationDidFocus: refreshIfOld });
  useEventListener(RESUME_COMPLETE_EVENT, function catchUp() {
    dispatch((_dispatch, getState) => {
      const inView = navigationSelectors.getCurrentNavRoute(getState());
      if (inView?.key === routeKey) refreshIfOld();
    });
  });
}
