import { getToday } from 'app/foundation/dates';
import type { AppThunk } from 'app/foundation/state';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from './context';
import { getScheduleContextDate, getSelectedDateChangeTrigger } from './contextSelectors';

/** The day on which a schedule was last opened or came back into view. */
let lastVisit = getToday();

/**
 * Who left the schedule on today comes back to today, also on another day. Whoever was away from the app
 * until then doesn't find next week's shift where today's is looked for, unless they chose that day.
 */
export function followToday({ wasAway = false } = {}): AppThunk {
  return (dispatch, getState) => {
    const today = getToday();
    const wasLeftOnToday =
      getScheduleContextDate(getState()).isSameDayAs(lastVisit) ||
      // After a midnight that passed with the schedule open, "Today" chose a later day than the last visit's.
      getSelectedDateChangeTrigger(getState()) === ScheduleDateUpdateSource.SnapToToday;
    if (!today.isSameDayAs(lastVisit)) {
      if (wasLeftOnToday) dispatch(selectToday());
      else if (wasAway) dispatch(forgetScrolledDay());
    }
    lastVisit = today;
  };
}

/**
 * For another schedule. A day that was chosen counts there as well; one that a list was only scrolled to
 * doesn't: whoever looks for tonight's doctor would find next week's.
 */
export function forgetScrolledDay(): AppThunk {
  return (dispatch, getState) => {
    const source = getSelectedDateChangeTrigger(getState());
    if (source === ScheduleDateUpdateSource.ListView) dispatch(selectToday());
  };
}

const selectToday = () => setSelectedScheduleDate(getToday(), ScheduleDateUpdateSource.SnapToToday);
