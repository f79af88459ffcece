import type { UnknownAction } from '@reduxjs/toolkit';
import { PromiseStateType } from 'app/foundation/sharedTypes';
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
  if (field) return { ...state, [field]: payload };

  switch (type) {
    case 'SET_SCHEDULE_NEEDS_REFRESH_FULFILLED':
      return { ...state, scheduleNeedsRefresh: true };
    // A null id belongs to no request, so an answer still on its way changes nothing.
    case 'RESET_SEND_PAGE':
      return {
        ...state,
        submitSendPageStatus: PromiseStateType.Inactive,
        submitSendPageRequestId: null,
      };

    default:
      return reduceLoad(state, action);
  }
}
