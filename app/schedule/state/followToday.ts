import type { AppThunk } from 'app/foundation/state';
import { getToday } from 'app/foundation/today';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from './context';
import { getScheduleContextDate } from './contextSelectors';

/** The day on which a schedule was last opened or came back into view. */
let lastVisit = getToday();

/** Who left the schedule on today comes back to today, also on another day. */
export function followToday(): AppThunk {
  return (dispatch, getState) => {
    const today = getToday();
    const wasLeftOnToday = getScheduleContextDate(getState()).isSameDayAs(lastVisit);
    if (wasLeftOnToday && !today.isSameDayAs(lastVisit)) {
      dispatch(setSelectedScheduleDate(today, ScheduleDateUpdateSource.SnapToToday));
    }
    lastVisit = today;
  };
}
