const WEEKS = 6;
export const DATE_LINE_HEIGHT = 18;
export const LABEL_HEIGHT = 20;

/** On each day of a calendar that is so high. */
export function countEntriesThatFit(calendarHeight: number): number {
  const dayHeight = Math.floor(calendarHeight / WEEKS);
  return Math.max(0, Math.floor((dayHeight - DATE_LINE_HEIGHT) / LABEL_HEIGHT));
}

/** Where not all entries fit, the last place tells that there are more. */
export function countEntriesToShow(count: number, room: number): number {
  return count > room ? Math.max(0, room - 1) : count;
}
