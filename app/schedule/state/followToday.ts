import { getNow, getToday } from 'app/foundation/dates';
import type { AppThunk } from 'app/foundation/state';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from './context';
import { getScheduleContextDate, getSelectedDateChangeTrigger } from './contextSelectors';

const { CalendarViewSwipe, HorizontalDatePickerScroll, ListView, SnapToToday } =
  ScheduleDateUpdateSource;

/** These pass through the days without choosing one. */
const SCROLLED = new Set<ScheduleDateUpdateSource | undefined>([
  ListView,
  HorizontalDatePickerScroll,
  CalendarViewSwipe,
]);

/** When a schedule was last opened or came back into view. */
let lastVisit = getNow();

/**
 * Who left the schedule on today comes back to today, also on another day. Whoever was away from the app
 * until then doesn't find next week's shift where today's is looked for, unless they chose that day.
 */
export function followToday({ wasAway = false } = {}): AppThunk {
  return (dispatch, getState) => {
    const source = getSelectedDateChangeTrigger(getState());
    const wasLeftOnToday =
      getScheduleContextDate(getState()).isSameDayAs(lastVisit) ||
      // After a midnight that passed with the schedule open, "Today" chose a later day than the last visit's.
      source === SnapToToday;
    // They may have left the app from another page, and found their way here only now.
    const hasLeftApp = wasAway || getState().auth.lastBackgroundTime.isAfter(lastVisit);
    const isOutdated = wasLeftOnToday || (hasLeftApp && SCROLLED.has(source));
    const now = getNow();
    if (isOutdated && !now.isSameDayAs(lastVisit)) dispatch(selectToday());
    lastVisit = now;
  };
}

/**
 * For another schedule. A day that was chosen counts there as well, and so does a week or month that one
 * turned to; a day that a list was only scrolled to doesn't: whoever looks for tonight's doctor would find
 * next week's.
 */
export function forgetScrolledDay(): AppThunk {
  return (dispatch, getState) => {
    if (getSelectedDateChangeTrigger(getState()) === ListView) dispatch(selectToday());
  };
}

const selectToday = () => setSelectedScheduleDate(getToday(), SnapToToday);
