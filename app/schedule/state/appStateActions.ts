import { eventEmitter, SCHEDULE_CHANGED_EVENT } from 'app/foundation/appEvents';
import type { AppThunk } from 'app/foundation/state';
import { noteOwnChange } from 'app/session/server';
import type { RemovedEntry, SelfSchedulingPeriod } from './appState';

/** Marks an entry that was just taken off the schedule, until the next answer; nothing clears it. */
export function setScheduleEntryToRemove(entry: RemovedEntry | undefined) {
  return { type: 'SET_SCHEDULE_ENTRY_TO_REMOVE', payload: entry };
}

/** The search bar opens as soon as there is a schedule to search. */
export function setNewApiShowScheduleSearch(isAskedFor: boolean) {
  return { type: 'SET_NEW_API_SHOW_SCHEDULE_SEARCH', payload: isAskedFor };
}

/**
 * After a change that the service made to a schedule: those that are open load again. Lists that are asked for again come
 * after it, or else they would count as older than the change.
 */
export const setScheduleNeedsRefresh = (): AppThunk => () => {
  // Those that are covered hear it as they come back.
  noteOwnChange();
  void eventEmitter.emit(SCHEDULE_CHANGED_EVENT);
};

export function setSelfSchedulingPeriods(periods: SelfSchedulingPeriod[] = []) {
  return { type: 'SET_SELF_SCHEDULING_PERIODS', payload: periods };
}

/** Their opening is no longer news. */
export function setDismissedOpenSchedulingPeriodKeys(periodKeys: ReadonlySet<string>) {
  return { type: 'SET_DISMISSED_OPEN_SCHEDULING_PERIOD_KEYS', payload: periodKeys };
}
