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
