import type { ScheduleListItem } from '../data/listItem';

/** Marks an entry that was just taken off the schedule, until the next answer; nothing clears it. */
export function setScheduleEntryToRemove(entry: ScheduleListItem | undefined) {
  return { type: 'SET_SCHEDULE_ENTRY_TO_REMOVE', payload: entry };
}

/** The search bar opens as soon as there is a schedule to search. */
export function setNewApiShowScheduleSearch(isAskedFor: boolean) {
  return { type: 'SET_NEW_API_SHOW_SCHEDULE_SEARCH', payload: isAskedFor };
}
