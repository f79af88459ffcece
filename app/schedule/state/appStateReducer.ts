import type { UnknownAction } from '@reduxjs/toolkit';
import { initialScheduleAppState, type ScheduleAppState } from './appState';
import { reduceLoad } from './loads';

/** The actions that put their payload into one field. */
const fieldsByAction = new Map<unknown, keyof ScheduleAppState>([
  ['FETCH_DEFAULT_TIME_ZONE_FULFILLED', 'selectedTimeZone'],
  ['SET_DEFAULT_TIME_ZONE_FULFILLED', 'selectedTimeZone'],
  ['SET_NEW_API_SHOW_SCHEDULE_SEARCH', 'newApiShowScheduleSearch'],
  ['SET_SELF_SCHEDULING_PERIODS', 'selfSchedulingPeriods'],
  ['SET_DISMISSED_OPEN_SCHEDULING_PERIOD_KEYS', 'dismissedOpenSchedulingPeriodKeys'],
  ['SET_SCHEDULE_ENTRY_TO_REMOVE', 'scheduleEntryToRemove'],
]);

// biome-ignore lint/suspicious/noExplicitAny: each action type has its own payload and meta
type AppStateAction = UnknownAction & { payload?: any; meta?: any };

export function scheduleAppStateReducer(
  state: ScheduleAppState = initialScheduleAppState,
  action: AppStateAction,
): ScheduleAppState {
  const { type, payload } = action;
  const field = fieldsByAction.get(type);
  return field ? { ...state, [field]: payload } : reduceLoad(state, action);
}
