import { getLocalDateOnly } from 'app/foundation/dates';
import type { StaffDisplayFormat } from 'app/foundation/sharedTypes';
import { groupBy } from 'es-toolkit/array';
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
  /** What was wrong with items that can't be shown, by their keys alone. */
  problems: string[];
}

/** Throws for an answer that doesn't say what the days hold: they would all look free. */
export function readScheduleAnswer(
  answer: ScheduleListAnswer | MarketScheduleAnswer | null,
  company: CompanyTimes,
): LoadedSchedule {
  if (answer && 'Data' in answer) return readMarketSchedule(answer.Data);
  return readListAnswer(answer, company);
}

function readMarketSchedule(entries: readonly ScheduleListItem[]): LoadedSchedule {
  const days = groupBy(deduplicateScheduleEntries(entries), ({ Date: date }) =>
    getLocalDateOnly(date),
  );
  return {
    entriesByDay: new Map(Object.entries(days)),
    isHideNoCreditEnabled: false,
    problems: [],
  };
}

function readListAnswer(answer: ScheduleListAnswer | null, company: CompanyTimes): LoadedSchedule {
  if (!answer?.items) throw new Error('The service answered without a schedule');
  const staff = answer.staff ?? {};
  const tasks = answer.tasks ?? {};
  const entriesByDay = new Map<string, ScheduleListItem[]>();
  const problems: string[] = [];

  const firstByKey = new Map<string, ScheduleListItemDto>();
  const allOfSharedKeys = new Map<string, ScheduleListItemDto[]>();
  for (const item of answer.items) {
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
      else entriesByDay.set(day, [entry]);
    } catch (problem) {
      problems.push((problem as Error).message);
    }
  }

  if (problems.length > 0 && entriesByDay.size === 0) throw new Error(problems[0]);

  return {
    entriesByDay,
    staffDisplayFormat: answer.organizationQuickLinkStaffDisplayFormat ?? undefined,
    isHideNoCreditEnabled: answer.isHideNoCreditEnabled ?? false,
    headerContent: answer.headerContent ?? undefined,
    problems,
  };
}

/** The service may tell the same entry twice. Two people can share one. */
function isSameEntry(one: ScheduleListItemDto, other: ScheduleListItemDto): boolean {
  return (
    one.itemType === other.itemType &&
    one.date === other.date &&
    one.staffKey === other.staffKey &&
    one.taskKey === other.taskKey
  );
}
