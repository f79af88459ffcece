import type { StaffMember } from '../hospital/staff.ts';
import type { Task } from '../hospital/tasks.ts';
import { isOpenOrApproved, type RequestBook } from './requestBook.ts';

/** Requests for one day each, by the task's short name. */
const DAYS_PER_YEAR: Record<string, number> = { VAC: 15, EDU: 5 };

const NO_LIMIT = 'n/a';

function countInYear(book: RequestBook, staff: StaffMember, task: Task, date: string): number {
  const year = date.slice(0, 4);
  return book.requests.filter(
    (request) =>
      request.staff === staff &&
      request.task === task &&
      request.date.startsWith(year) &&
      isOpenOrApproved(request),
  ).length;
}

export function isLimitReached(book: RequestBook, staff: StaffMember, task: Task, date: string) {
  const most = DAYS_PER_YEAR[task.abbreviation] ?? Number.POSITIVE_INFINITY;
  return countInYear(book, staff, task, date) >= most;
}

/** As the app lists them: how much of each is taken, and how much is left. */
export function limitsOf(book: RequestBook, staff: StaffMember, tasks: Task[], today: string) {
  const year = today.slice(0, 4);
  return tasks.flatMap((task) => {
    const most = DAYS_PER_YEAR[task.abbreviation];
    if (most === undefined) return [];
    const taken = countInYear(book, staff, task, today);
    return [
      {
        RequestLimitKey: task.taskKey,
        RequestLimitName: task.name,
        DateRange: `1/1/${year} - 12/31/${year}`,
        RequestCountCurrent: taken,
        RequestCountMax: most,
        RequestCountRemaining: most - taken,
        RequestTotalCurrent: taken,
        RequestTotalMax: NO_LIMIT,
        RequestTotalRemaining: NO_LIMIT,
      },
    ];
  });
}
