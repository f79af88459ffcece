import { getLocalDateOnly } from 'app/foundation/dates';
import type { ScheduleListItem } from '../data/listItem';

const WEEKS = 6;
export const DATE_LINE_HEIGHT = 18;
export const LABEL_HEIGHT = 20;

export type EntriesByDay = ReadonlyMap<string, readonly ScheduleListItem[]>;

export function groupEntriesByDay(entries: readonly ScheduleListItem[]): EntriesByDay {
  const days = new Map<string, ScheduleListItem[]>();
  for (const entry of entries) {
    const day = getLocalDateOnly(entry.Date);
    const others = days.get(day);
    if (others) others.push(entry);
    else days.set(day, [entry]);
  }
  return days;
}

/** On each day of a calendar that is so high. */
export function countEntriesThatFit(calendarHeight: number): number {
  const dayHeight = Math.floor(calendarHeight / WEEKS);
  return Math.max(0, Math.floor((dayHeight - DATE_LINE_HEIGHT) / LABEL_HEIGHT));
}

/** Where not all entries fit, the last place tells that there are more. */
export function countEntriesToShow(count: number, room: number): number {
  return count > room ? Math.max(0, room - 1) : count;
}
