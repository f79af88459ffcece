import { entryApi } from 'app/schedule/state';
import { askAfresh } from 'app/session/server';
import type { AssignmentArgs } from '../api';
import type { SwappedEntry } from '../state';

/** All that the service finds an assignment by. */
export const assignmentArgs = (
  { Task, StaffMember, Date: date, ScheduleKey = '' }: SwappedEntry,
  companyKey: string,
): AssignmentArgs => ({
  companyKey,
  taskKey: Task.TaskKey,
  staffMemberKey: StaffMember?.StaffMemberKey ?? '',
  date,
  scheduleEntryKey: ScheduleKey,
});

/** How the assignment is after a change, for `changeRecord`. */
export const readAssignment = (entry: SwappedEntry) => (companyKey: string) =>
  askAfresh(entryApi.endpoints.scheduleEntryDetails, assignmentArgs(entry, companyKey));
