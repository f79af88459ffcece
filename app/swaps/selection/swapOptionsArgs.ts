import type { SwapOptionsArgs } from '../api';
import type { SwappedEntry } from '../state';

export const swapOptionsArgs = (
  { Task, StaffMember, Date: date, ScheduleKey = '' }: SwappedEntry,
  companyKey: string,
): SwapOptionsArgs => ({
  companyKey,
  taskKey: Task.TaskKey,
  staffMemberKey: StaffMember?.StaffMemberKey ?? '',
  date,
  scheduleEntryKey: ScheduleKey,
});
