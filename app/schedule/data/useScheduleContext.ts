import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useLayoutEffect, useState } from 'react';
import { setScheduleContextType } from '../state/context';
import { getScheduleContextType } from '../state/contextSelectors';
import { followToday } from '../state/followToday';
import { type ScheduleViewType, ScheduleViewTypes } from '../state/scheduleViews';

/**
 * Schedule screens share one selected date and one search, which the screen in front takes over. False
 * until it has: before that, the date may be another screen's, or yesterday's.
 */
export function useScheduleContext(
  viewType: ScheduleViewType,
  scheduleFetchKey: string | undefined,
): boolean {
  const dispatch = useThunkDispatch();
  const contextType = useAppSelector(getScheduleContextType);
  const isOwn = viewType === ScheduleViewTypes.RealTime || contextType === scheduleFetchKey;
  const [isOnToday, setIsOnToday] = useState(false);

  useLayoutEffect(
    function takeOver() {
      if (isOwn) return;
      const shouldPreserveSelectedDate = viewType === ScheduleViewTypes.SwapSchedule;
      dispatch({ type: 'RESET_SCHEDULE_STATE', meta: { shouldPreserveSelectedDate } });
      dispatch(setScheduleContextType(scheduleFetchKey));
    },
    [isOwn, viewType, scheduleFetchKey, dispatch],
  );

  useLayoutEffect(
    function beginOnToday() {
      dispatch(followToday());
      setIsOnToday(true);
    },
    [dispatch],
  );

  return isOwn && isOnToday;
}
