import type { Task } from '../hospital/tasks.ts';
import { olderStaffMember, pascalCase } from '../schedule/records.ts';
import { styleRecord } from '../schedule/scheduleItems.ts';
import { bundleOf, type RequestBook, RequestType, type StoredRequest } from './requestBook.ts';

/** A request in a list of the newer calls, which name staff and tasks by their keys. */
export const requestItem = (request: StoredRequest, book: RequestBook) => ({
  requestKey: request.requestKey,
  requestBundleKey: request.bundleKey,
  submittedTimestampLocal: request.submitted,
  staffKey: request.staff.staffKey,
  taskKey: request.task.taskKey,
  date: `${request.date}T00:00:00`,
  startDateTimeLocalDisplay: request.start,
  endDateTimeLocalDisplay: request.end,
  displayName: null,
  requestType: request.type,
  requestStatus: request.status,
  isPendingRejection: bundleOf(book, request)?.isPendingRejection ?? false,
  hasNote: request.notes.length > 0,
  isCredit: true,
  isWaitlist: request.type === RequestType.waitlist,
  isConflict: request.isConflict,
  willSplit: false,
  requestTriggeringSplit: false,
  isReturnedToSubmitter: bundleOf(book, request)?.isReturned ?? false,
});

/** The same in a list of the older calls, which hold all records themselves. */
export function olderRequestItem(request: StoredRequest, book: RequestBook) {
  const { staffKey: _, taskKey: __, ...item } = requestItem(request, book);
  return {
    ...pascalCase(item),
    StartDateTimeLocal: request.start,
    EndDateTimeLocal: request.end,
    StaffMember: olderStaffMember(request.staff),
    Task: olderTask(request.task, request),
  };
}

export const olderTask = (task: Task, { start, end }: { start?: string; end?: string } = {}) => ({
  TaskKey: task.taskKey,
  Name: task.name,
  Abbreviation: task.abbreviation,
  ShowStartTime: start !== undefined,
  ShowEndTime: end !== undefined,
  Style: pascalCase(styleRecord(task.style)),
});
