import { useThunkDispatch } from 'app/foundation/state';
import { isOverlayHidden } from 'app/session/auth';
import { useWhenInFront } from 'app/session/navigation';
import { isCallUnderWay } from 'app/session/server';
import { type Dispatch, useCallback } from 'react';
import { isMonthAheadWanted } from './monthAhead';
import type { ScheduleEvent, ScheduleState } from './scheduleState';

/**
 * For a month that stands still to call: loads the next one, unless anybody waits for an answer or may not
 * see the page. Nothing once that was done.
 */
export function useMonthAhead(
  state: ScheduleState,
  send: Dispatch<ScheduleEvent>,
): (() => void) | undefined {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const load = useCallback(
    () =>
      whenInFront(() =>
        dispatch((_, getState) => {
          const isCovered = isOverlayHidden(getState());
          if (!isCovered && !isCallUnderWay()) send({ type: 'idle' });
        }),
      ),
    [dispatch, whenInFront, send],
  );
  return isMonthAheadWanted(state) ? load : undefined;
}
