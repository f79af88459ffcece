import { combineReducers } from '@reduxjs/toolkit';
import { isEqual } from 'es-toolkit/predicate';
import { initialScheduleAppState } from './appState';
import { scheduleAppStateReducer } from './appStateReducer';
import { createScheduleContext, type ScheduleContext, scheduleContextReducer } from './context';
import { initialSchedulePeriods, schedulePeriodsReducer } from './periods';
import { initialScheduleSearch, scheduleSearchReducer } from './search';

declare module 'app/foundation/state' {
  interface RootState {
    schedules: SchedulesState;
  }
}

export const schedulesReducer = combineReducers({
  appState: scheduleAppStateReducer,
  search: scheduleSearchReducer,
  context: scheduleContextReducer,
  schedulePeriods: schedulePeriodsReducer,
});

export type SchedulesState = ReturnType<typeof schedulesReducer>;

interface ResetScheduleMeta {
  shouldPreserveContext?: boolean;
  shouldPreserveSelectedDate?: boolean;
}

/** Another schedule comes on screen: what is loaded stays until its entries arrive. */
export function resetScheduleState(
  { appState, context, schedulePeriods, search }: SchedulesState,
  meta: unknown,
): SchedulesState {
  const { shouldPreserveContext, shouldPreserveSelectedDate } = (meta ?? {}) as ResetScheduleMeta;
  const { selectedDate, scheduleContextType } = context;
  return {
    appState,
    search: { ...initialScheduleSearch, owner: search.owner },
    context: {
      ...restartContext(context),
      ...((shouldPreserveContext || shouldPreserveSelectedDate) && { selectedDate }),
      ...(shouldPreserveContext && { scheduleContextType }),
    },
    schedulePeriods: { ...schedulePeriods },
  };
}

/** The user takes on another profile: only the way of looking at schedules stays. */
export function restartScheduleState({ context }: SchedulesState): SchedulesState {
  return {
    appState: initialScheduleAppState,
    search: initialScheduleSearch,
    context: restartContext(context),
    schedulePeriods: initialSchedulePeriods,
  };
}

/** As for another profile. */
export function leaveCompanySchedules(schedules: SchedulesState): SchedulesState {
  const { selectedTimeZone, dismissedOpenSchedulingPeriodKeys } = schedules.appState;
  const { appState, ...others } = restartScheduleState(schedules);
  return {
    ...others,
    appState: { ...appState, selectedTimeZone, dismissedOpenSchedulingPeriodKeys },
  };
}

function restartContext(context: ScheduleContext): ScheduleContext {
  const { scheduleMode, scheduleViewType, homeTabScheduleMode, homeChoices } = context;
  const anew = createScheduleContext();
  return {
    ...anew,
    // Another object would draw all that shows the date again.
    selectedDate: isEqual(anew.selectedDate, context.selectedDate)
      ? context.selectedDate
      : anew.selectedDate,
    scheduleMode,
    scheduleViewType,
    homeTabScheduleMode,
    ...(homeChoices && { homeChoices }),
  };
}
