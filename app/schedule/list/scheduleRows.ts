import { type DozaraDate, getLocalDateOnly } from 'app/foundation/dates';
import { Log } from 'app/foundation/log';
import type { ScheduleListItem } from '../data/listItem';

/** `day` is "YYYY-MM-DD" in all of them. */
export type ScheduleRow =
  | { kind: 'day'; key: string; day: string; title: string }
  | { kind: 'free'; key: string; day: string }
  | { kind: 'incomplete'; key: string; day: string }
  | { kind: 'entry'; key: string; day: string; entry: ScheduleListItem };

type Entries = readonly ScheduleListItem[];

interface DayRows {
  header: ScheduleRow;
  entries: Entries;
  isIncomplete: boolean;
  rows: readonly ScheduleRow[];
}

export interface ScheduleRows {
  rows: readonly ScheduleRow[];
  /** Where the days begin, in order. */
  headerIndices: number[];
  days: ReadonlyMap<string, DayRows>;
}

export interface ScheduleRowsInput {
  entries: Entries;
  startDay: DozaraDate;
  endDay: DozaraDate;
  /** A day that was never loaded is left out: drawn without entries it would look free. */
  isLoaded: (day: string) => boolean;
  /** Without all of its entries, a day is neither free nor searched. */
  isIncomplete: (day: string) => boolean;
  isSearching: boolean;
  /** Without headers, and with the people whose shift began the day before. */
  isRealTime: boolean;
}

export const NO_ROWS: ScheduleRows = { rows: [], headerIndices: [], days: new Map() };

/** Days that are as they were keep their rows, so that nothing of them is drawn again. */
export function buildScheduleRows(input: ScheduleRowsInput, previous = NO_ROWS): ScheduleRows {
  const { startDay, endDay, isLoaded, isSearching, isRealTime } = input;
  const groups = groupByDay(input.entries);
  const rows: ScheduleRow[] = [];
  const headerIndices: number[] = [];
  const days = new Map<string, DayRows>();

  const firstDay = isRealTime ? startDay.subDays(1) : startDay;
  for (let date = firstDay; date.isSameDayOrBefore(endDay); date = date.addDays(1)) {
    const day = date.formatAsYearMonthDay();
    const entries = groups.get(day) ?? [];
    // While somebody is on since yesterday, a day without others isn't free.
    const isOnlyWithEntries =
      isSearching || date.isBefore(startDay) || (isRealTime && rows.length > 0);
    const isIncomplete = input.isIncomplete(day);
    const hasRows = entries.length > 0 || isIncomplete;
    if (isOnlyWithEntries ? !hasRows : !isLoaded(day)) continue;

    const dayRows = keepOrBuild(previous.days.get(day), date, { day, entries, isIncomplete });
    days.set(day, dayRows);
    if (!isRealTime) {
      headerIndices.push(rows.length);
      rows.push(dayRows.header);
    }
    for (const row of dayRows.rows) rows.push(row);
  }
  return { rows, headerIndices, days };
}

type DayContent = Pick<DayRows, 'entries' | 'isIncomplete'> & { day: string };

function keepOrBuild(
  previous: DayRows | undefined,
  date: DozaraDate,
  content: DayContent,
): DayRows {
  const { day, entries, isIncomplete } = content;
  if (previous?.isIncomplete === isIncomplete && hasSameElements(previous.entries, entries)) {
    return previous;
  }
  const header =
    previous?.header ?? ({ kind: 'day', key: day, day, title: date.formatAsLongDate() } as const);
  return { header, entries, isIncomplete, rows: buildDay(content) };
}

/** The place within the day tells rows apart: entries of one day may share every key that they have. */
function buildDay({ day, entries, isIncomplete }: DayContent): ScheduleRow[] {
  const rows = entries.map(
    (entry, place): ScheduleRow => ({ kind: 'entry', key: `${day} ${place}`, day, entry }),
  );
  if (isIncomplete) rows.push({ kind: 'incomplete', key: `${day} incomplete`, day });
  return rows.length > 0 ? rows : [{ kind: 'free', key: `${day} free`, day }];
}

function hasSameElements(a: Entries, b: Entries): boolean {
  return a.length === b.length && a.every((entry, index) => entry === b[index]);
}

function groupByDay(entries: Entries): Map<string, ScheduleListItem[]> {
  const groups = new Map<string, ScheduleListItem[]>();
  let day: string | undefined;
  let group: ScheduleListItem[] = [];
  for (const entry of entries) {
    if (!entry.Date) {
      Log.warn(`Schedule entry without a date, of type ${entry.ScheduleEntryType}`);
      continue;
    }
    // Entries come day by day.
    if (day === undefined || !entry.Date.startsWith(day)) {
      day = getLocalDateOnly(entry.Date);
      group = groups.get(day) ?? [];
      groups.set(day, group);
    }
    group.push(entry);
  }
  return groups;
}

/** Where the day begins; none when it isn't shown. */
export function findDay(
  { rows, headerIndices }: ScheduleRows,
  date: DozaraDate,
): number | undefined {
  const day = date.formatAsYearMonthDay();
  return headerIndices.find((index) => rows[index]?.day === day);
}

/** Where that day or the next one in the list begins: a search leaves only some. */
export function findDayFrom(
  { rows, headerIndices }: ScheduleRows,
  date: DozaraDate,
): number | undefined {
  const firstDay = date.formatAsYearMonthDay();
  return headerIndices.find((index) => (rows[index]?.day ?? '') >= firstDay);
}
