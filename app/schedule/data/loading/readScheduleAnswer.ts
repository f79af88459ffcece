import { getLocalDateOnly, groupByDay } from 'app/foundation/dates';
import type { StaffDisplayFormat } from 'app/foundation/sharedTypes';
import { partition } from 'es-toolkit/array';
import { deduplicateScheduleEntries } from '../../state/scheduleEntries';
import type { MarketScheduleAnswer, ScheduleListAnswer, ScheduleListItemDto } from '../answers';
import type { ScheduleListItem } from '../listItem';
import { type CompanyTimes, projectListItem } from '../scheduleItemProjections';

export interface LoadedSchedule {
  /** By "YYYY-MM-DD"; days without entries are left out. */
  entriesByDay: ReadonlyMap<string, readonly ScheduleListItem[]>;
  staffDisplayFormat?: StaffDisplayFormat;
  isHideNoCreditEnabled: boolean;
  headerContent?: string;
  problems: ScheduleProblem[];
}

/** An item that can't be shown. */
interface ScheduleProblem {
  /** "YYYY-MM-DD", where that much can be read. */
  day?: string;
  /** Names nothing but keys. */
  reason: string;
}

/** Throws for an answer that doesn't say what the days hold: they would all look free. */
export function readScheduleAnswer(
  answer: ScheduleListAnswer | MarketScheduleAnswer | null,
  company: CompanyTimes,
): LoadedSchedule {
  if (answer && 'Data' in answer) return readMarketSchedule(answer.Data);
  return readListAnswer(answer, company);
}

function readMarketSchedule(entries: MarketScheduleAnswer['Data']): LoadedSchedule {
  const isReadable = (entry: ScheduleListItem | null) => Boolean(dayOf(entry?.Date) && entry?.Task);
  const [readable, damaged] = partition(entries, isReadable);
  return {
    entriesByDay: groupByDay(deduplicateScheduleEntries(readable as ScheduleListItem[])),
    isHideNoCreditEnabled: false,
    problems: damaged.map((entry) => ({
      day: dayOf(entry?.Date),
      reason: `No day or task for entry ${entry?.ScheduleKey}`,
    })),
  };
}

function readListAnswer(answer: ScheduleListAnswer | null, company: CompanyTimes): LoadedSchedule {
  if (!answer?.items) throw new Error('The service answered without a schedule');
  const staff = answer.staff ?? {};
  const tasks = answer.tasks ?? {};
  const entriesByDay = new Map<string, ScheduleListItem[]>();
  const problems: ScheduleProblem[] = [];

  const firstByKey = new Map<string, ScheduleListItemDto>();
  const allOfSharedKeys = new Map<string, ScheduleListItemDto[]>();
  for (const item of answer.items) {
    if (!item) {
      problems.push({ reason: 'An item is missing' });
      continue;
    }
    const first = firstByKey.get(item.key);
    if (first) {
      const told = allOfSharedKeys.get(item.key) ?? [first];
      if (told.some((one) => isSameEntry(one, item))) continue;
      allOfSharedKeys.set(item.key, [...told, item]);
    } else if (item.key) firstByKey.set(item.key, item);
    try {
      const entry = projectListItem(item, company, staff, tasks);
      const day = getLocalDateOnly(entry.Date);
      const entriesOfDay = entriesByDay.get(day);
      if (entriesOfDay) entriesOfDay.push(entry);
      else if (dayOf(day)) entriesByDay.set(day, [entry]);
      else throw new Error(`No day for entry ${item.key}`);
    } catch (problem) {
      problems.push({ day: dayOf(item.date), reason: (problem as Error).message });
    }
  }

  const isWhole = answer.staff && answer.tasks;
  if (problems[0] && entriesByDay.size === 0 && !isWhole) throw new Error(problems[0].reason);

  return {
    entriesByDay,
    staffDisplayFormat: answer.organizationQuickLinkStaffDisplayFormat ?? undefined,
    isHideNoCreditEnabled: answer.isHideNoCreditEnabled ?? false,
    headerContent: answer.headerContent ?? undefined,
    problems,
  };
}

const DAY = /^\d{4}-\d\d-\d\d/;

const dayOf = (date: unknown) =>
  typeof date === 'string' && DAY.test(date) ? getLocalDateOnly(date) : undefined;

/** The service may tell the same entry twice. Two people can share one. */
function isSameEntry(one: ScheduleListItemDto, other: ScheduleListItemDto): boolean {
  return (
    one.itemType === other.itemType &&
    one.date === other.date &&
    one.staffKey === other.staffKey &&
    one.taskKey === other.taskKey
  );
}
