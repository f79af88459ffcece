import { type RootState, useAppSelector } from 'app/foundation/state';
import { RouteKey } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { type PropsWithChildren, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { SchedulePageContext } from '../data/loading/keptSchedule';
import type { ScheduleState } from '../data/loading/scheduleState';

/**
 * For the schedule of a page: a covered one isn't drawn or loaded. When the page comes back, it shows at
 * once what it showed before, and loads it again.
 */
export function WhileInView({ children }: PropsWithChildren) {
  const { isInFront, isInView } = usePagePlace();
  const kept = useRef<ScheduleState>(undefined);
  const modeTakenFor = useRef<string>(undefined);
  const page = useMemo(() => ({ kept, modeTakenFor, isInFront }), [isInFront]);
  return (
    <SchedulePageContext.Provider value={page}>{isInView && children}</SchedulePageContext.Provider>
  );
}

/** How long a phone takes to slide a page over another; in the browser it is there at once. */
const SLIDE_MS = Platform.OS === 'web' ? 0 : 500;

/** A page must not vanish while the one above still slides in. */
function usePagePlace() {
  const routeKey = useContext(RouteKey);
  const isInFront = useAppSelector(
    (state) => navigationSelectors.getCurrentNavRoute(state)?.key === routeKey,
  );
  const isStackInView = useAppSelector((state) => isOnTheWay(state, routeKey));
  const [isCovered, setIsCovered] = useState(!isInFront);
  if (isInFront && isCovered) setIsCovered(false);

  useEffect(
    function waitForPageAbove() {
      if (isInFront) return undefined;
      const timer = setTimeout(() => setIsCovered(true), SLIDE_MS);
      return () => clearTimeout(timer);
    },
    [isInFront],
  );

  return { isInFront, isInView: isInFront || (isStackInView && !isCovered) };
}

/** Whether the page lies in the stack in view, below the page in front. */
function isOnTheWay(state: RootState, routeKey: string): boolean {
  let level: ReturnType<typeof navigationSelectors.getCurrentState> | undefined =
    navigationSelectors.getCurrentState(state);
  while (level) {
    if (level.type === 'stack' && level.routes.some(({ key }) => key === routeKey)) return true;
    level = level.routes[level.index]?.state;
  }
  return false;
}
