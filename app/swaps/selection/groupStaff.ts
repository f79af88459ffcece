import type { StaffMember } from 'app/schedule/state';
import type { AllowedSwapStaff } from '../state';

export interface Colleague {
  staff: StaffMember;
  /** What they already work on that day. */
  entries: NonNullable<AllowedSwapStaff['ScheduleEntry']>[];
}

/** One for each person, in the order of the rows: who works twice on that day has two. */
export function groupStaff(rows: readonly AllowedSwapStaff[]): Colleague[] {
  const colleagues = new Map<string, Colleague>();
  for (const { ScheduleEntry, AssignmentConflictReason: _, ...staff } of rows) {
    const colleague = colleagues.get(staff.StaffMemberKey) ?? { staff, entries: [] };
    colleagues.set(staff.StaffMemberKey, colleague);
    if (ScheduleEntry) colleague.entries.push(ScheduleEntry);
  }
  return [...colleagues.values()];
}
