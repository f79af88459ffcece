import { type CompanyDateConventions, writeDate } from 'app/foundation/dates';
import { projectListTaskFromDto, type Task } from 'app/schedule/state';
import { groupBy } from 'es-toolkit/array';
import type { ScheduleChangeEntry, ScheduleChangesNotificationEntries } from './api';

type Changes = ScheduleChangesNotificationEntries;
type Company = CompanyDateConventions;

interface ChangedDay {
  date: string;
  title: string;
  data: ScheduleChangeEntry[];
}

/** A day stands where it comes first, with all that it holds. */
export function getGroupedData(entries: ScheduleChangeEntry[], company: Company): ChangedDay[] {
  return Object.entries(groupBy(entries, ({ date }) => date)).map(([date, data]) => ({
    date,
    title: writeDate(date, (day) => day.formatAsLongMonthDayAndYearForCompany(company)),
    data,
  }));
}

/** Nothing for a day without assignments, nor for a task that the answer doesn't have. */
export function projectListItemTask(
  { taskKey, startTime, endTime, displayName }: ScheduleChangeEntry,
  tasks: Changes['tasks'],
): Task | undefined {
  const task = taskKey ? tasks?.[taskKey] : undefined;
  return task && projectListTaskFromDto(task, startTime, endTime, displayName);
}

const MONTHS_KEPT = 14;

export function describeChanges(
  { snapshot, calendarMonthsToKeep }: Changes,
  company: Company,
): { title: string; summary: string } {
  const count = snapshot?.scheduleEntryCount ?? 0;
  if (!snapshot || count <= 0) {
    const months = calendarMonthsToKeep ?? MONTHS_KEPT;
    return {
      title: 'Schedule Change',
      summary: `Unable to view Schedule Changes older than ${months} months.`,
    };
  }
  const firstDay = writeDate(snapshot.firstEntryDate, (day) =>
    day.formatAsLongDayMonthAbbrevDayNumberYear(company),
  );
  const others = count - 1;
  const alongWith = others > 0 ? ` along with ${others} other ${getDayOrDaysString(others)}` : '';
  return {
    title: `Schedule Change: ${count} ${getDayOrDaysString(count, true)}`,
    summary: `${firstDay} was updated on your schedule${alongWith}. See below for a list of updated days in your schedule.`,
  };
}

/** The days that were changed as well, but are too many to be listed. */
export function describeFurtherDays({ snapshot }: Changes, company: Company): string | undefined {
  const count = snapshot?.numberAdditionalDaysAfterMaxToShow ?? 0;
  if (count <= 0) return undefined;
  const lastDay = writeDate(snapshot?.lastEntryDate, (day) =>
    day.formatAsShortDateForCompany(company),
  );
  return `+${count} updated ${getDayOrDaysString(count)} through ${lastDay}.`;
}

const getDayOrDaysString = (count: number, isCapitalised = false) =>
  `${isCapitalised ? 'Day' : 'day'}${getPluralSuffix(count)}`;

const getPluralSuffix = (count: number) => (count === 1 ? '' : 's');
