import type { StaffDisplayFormat } from 'app/foundation/sharedTypes';
import type { ScheduleListAnswer } from './answers';
import type { ScheduleListItem } from './listItem';
import { type CompanyTimes, projectListItem } from './scheduleItemProjections';

export interface LoadedSchedule {
  /** By "YYYY-MM-DD"; days without entries are left out. */
  entriesByDay: ReadonlyMap<string, readonly ScheduleListItem[]>;
  staffDisplayFormat?: StaffDisplayFormat;
  isHideNoCreditEnabled: boolean;
  headerContent?: string;
  /** What was wrong with items that can't be shown, by their keys alone. */
  problems: string[];
}

export function readScheduleAnswer(
  answer: ScheduleListAnswer,
  company: CompanyTimes,
): LoadedSchedule {
  const staff = answer.staff ?? {};
  const tasks = answer.tasks ?? {};
  const entriesByDay = new Map<string, ScheduleListItem[]>();
  const problems: string[] = [];

  for (const item of answer.items ?? []) {
    try {
      const entry = projectListItem(item, company, staff, tasks);
      const day = entry.Date.slice(0, DAY_LENGTH);
      const entriesOfDay = entriesByDay.get(day);
      if (entriesOfDay) entriesOfDay.push(entry);
      else entriesByDay.set(day, [entry]);
    } catch (problem) {
      problems.push((problem as Error).message);
    }
  }

  return {
    entriesByDay,
    staffDisplayFormat: answer.organizationQuickLinkStaffDisplayFormat ?? undefined,
    isHideNoCreditEnabled: answer.isHideNoCreditEnabled ?? false,
    headerContent: answer.headerContent ?? undefined,
    problems,
  };
}

const DAY_LENGTH = 'YYYY-MM-DD'.length;
