/*
 * Makes the shared schedule state belong to the schedule in front, and tells its caller when that
 * is done. Two owners are compared with the store, one for the date context and one for the
 * search; where they differ, a layout effect resets the shared part and writes the new owner,
 * which ends the effect's own condition. A third effect brings the date up to today once after
 * mounting.
 */
import { RouteKey } from 'app/foundation/navEvents';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useContext, useLayoutEffect, useState } from 'react';
import { setNewApiShowScheduleSearch } from '../../state/appStateActions';
import { setScheduleContextType } from '../../state/context';
import { getScheduleContextType } from '../../state/contextSelectors';
import { followToday, forgetScrolledDay } from '../../state/followToday';
import { resetIsSpecificDateContext } from '../../state/periods';
import { ScheduleViewTypes } from '../../state/scheduleViews';
import { getSearchOwner, searchInSchedule } from '../../state/search';
import type { ScheduleDataOptions } from '../scheduleData';
import { SchedulePageContext } from './keptSchedule';

/**
 * Schedule screens share one selected date and one search, which the schedule in front takes over. False
 * until it has: before that, the date may be another screen's, or yesterday's, and the search that of
 * another schedule.
 */
export function useScheduleContext({
  viewType,
  scheduleFetchKey,
  scheduleViewKey,
  quickLinkParams,
}: ScheduleDataOptions): boolean {
  const dispatch = useThunkDispatch();
  // Without a page context around it, a schedule counts as in front.
  const isInFront = useContext(SchedulePageContext)?.isInFront ?? true;
  const contextType = useAppSelector(getScheduleContextType);
  // A real-time schedule counts as owner whatever the store says, so it never resets the context
  // here.
  const isOwn = viewType === ScheduleViewTypes.RealTime || contextType === scheduleFetchKey;
  // A schedule that is closed and opened again begins anew.
  const page = useContext(RouteKey);
  // A link's key goes before that of a view. Page "p1" with "home-1" and neither key gives
  // "p1,home-1,".
  const searchOwner = [page, scheduleFetchKey, quickLinkParams?.linkKey ?? scheduleViewKey].join();
  const isSearchOwn = useAppSelector(getSearchOwner) === searchOwner;
  const isDateTakenAlong = viewType === ScheduleViewTypes.SwapSchedule;
  const [isOnToday, setIsOnToday] = useState(false);

  useLayoutEffect(
    function takeOver() {
      // Only the schedule in front may write; two mounted ones would otherwise take the context
      // from each other in turn.
      if (isOwn || !isInFront) return;
      const meta = { shouldPreserveSelectedDate: isDateTakenAlong };
      dispatch({ type: 'RESET_SCHEDULE_STATE', meta });
      dispatch(setScheduleContextType(scheduleFetchKey));
    },
    [isOwn, isInFront, isDateTakenAlong, scheduleFetchKey, dispatch],
  );

  useLayoutEffect(
    function beginAnew() {
      if (isSearchOwn || !isInFront) return;
      dispatch(searchInSchedule(searchOwner));
      dispatch(setNewApiShowScheduleSearch(false));
      dispatch(resetIsSpecificDateContext());
      if (!isDateTakenAlong) dispatch(forgetScrolledDay());
    },
    [isSearchOwn, isInFront, searchOwner, isDateTakenAlong, dispatch],
  );

  useLayoutEffect(
    function beginOnToday() {
      dispatch(followToday());
      // Setting state in a layout effect renders again before the browser or device paints, so the
      // wait for this flag isn't drawn as a separate frame.
      setIsOnToday(true);
    },
    [dispatch],
  );

  return isOwn && isSearchOwn && isOnToday;
}
