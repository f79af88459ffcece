import { parseTimeString } from 'app/foundation/dates';
import {
  type PersonalCalendarEvent,
  type PersonalCalendarSection,
  SelfSchedulingType,
} from '../state';
import type { DayEntry, SelfSchedulingCalendarEntry } from './types';

export type ColoredEvent = PersonalCalendarEvent & { Color?: string };
export type DayLabel = SelfSchedulingCalendarEntry | ColoredEvent;

interface DayLabels {
  /** What isn't hidden with its calendar. */
  all: readonly DayEntry[];
  /** Those that there is room for. */
  labels: readonly DayLabel[];
}

/** Most days of a period are free. */
const NO_LABELS: DayLabels = { all: [], labels: [] };

/** Of what a day holds, the entries that its cell shows: whole days first, and some of each kind. */
export function chooseDayLabels(
  entries: readonly DayEntry[],
  calendars?: readonly PersonalCalendarSection[],
): DayLabels {
  if (entries.length === 0) return NO_LABELS;
  const shown = entries.filter((entry) => isShown(entry, calendars));
  const events = choosePersonalEvents(shown, calendars);
  const own = shown
    .filter((entry) => entry.Type === SelfSchedulingType.DozaraEvent)
    .sort((a, b) => compareTimes(a, b) ?? 0);

  const [first, second] = events.length === 0 ? own : [events[0], own[0] ?? events[1]];
  const labels = [first, second, thirdLabel(events, own)].filter((label) => label !== undefined);
  return { all: shown, labels };
}

/** Those of the calendars that are shown, in their colours: whole days first, then as they begin. */
export const choosePersonalEvents = (
  entries: readonly DayEntry[],
  calendars?: readonly PersonalCalendarSection[],
): ColoredEvent[] =>
  addPersonalCalendarColorToPersonalEvents(
    entries
      .filter((entry) => entry.Type === SelfSchedulingType.PersonalCalendarEvent)
      .filter((event) => isShown(event, calendars)),
    calendars,
  ).sort(
    (a, b) =>
      compareTimes(a, b) ??
      compareMinutes(a.EndDateTime, b.EndDateTime) ??
      a.Title.localeCompare(b.Title),
  );

/** Without times a label is low enough for a third one. */
function thirdLabel(
  events: readonly ColoredEvent[],
  own: readonly SelfSchedulingCalendarEntry[],
): DayLabel | undefined {
  const wholeDayEvents = events.filter(isUntimed).length;
  const wholeDayShifts = own.filter(isUntimed).length;
  if (own.length === 0) return wholeDayEvents >= 2 ? events[2] : undefined;
  if (events.length === 0) return wholeDayShifts > 2 ? own[2] : undefined;
  return wholeDayShifts >= 2 && wholeDayEvents >= 1 ? own[1] : undefined;
}

/** An event of no known calendar can't be hidden by any. */
function isShown(entry: DayEntry, calendars: readonly PersonalCalendarSection[] = []): boolean {
  if (!('CalendarId' in entry) || !entry.CalendarId) return true;
  return calendars.some(({ data }) =>
    data.some(({ id, isChecked }) => id === entry.CalendarId && isChecked),
  );
}

function addPersonalCalendarColorToPersonalEvents(
  events: readonly PersonalCalendarEvent[],
  calendars: readonly PersonalCalendarSection[] = [],
): ColoredEvent[] {
  const items = calendars.flatMap(({ data }) => data);
  return events.map((event) => ({
    ...event,
    Color: items.find(({ id }) => id === event.CalendarId)?.color,
  }));
}

type Timed = Pick<DayEntry, 'StartDateTime' | 'EndDateTime'>;

const isUntimed = (entry: Timed) => !entry.StartDateTime && !entry.EndDateTime;

/** Undefined: their times don't tell which comes first. */
function compareTimes(a: Timed, b: Timed): number | undefined {
  if (isUntimed(a) !== isUntimed(b)) return isUntimed(a) ? -1 : 1;
  return compareMinutes(a.StartDateTime, b.StartDateTime);
}

const compareMinutes = (a: string | null, b: string | null) =>
  (a && b && minutesOf(a) - minutesOf(b)) || undefined;

function minutesOf(time: string): number {
  const { hrs = 0, min = 0 } = parseTimeString(time.slice(time.indexOf('T') + 1)) ?? {};
  return hrs * 60 + min;
}
