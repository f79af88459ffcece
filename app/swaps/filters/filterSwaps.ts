import { ConflictAction, type ConflictReason } from 'app/conflicts/state';
import type { AllowedSwapStaff, FilterKeys, TwoWaySwaps } from '../state';
import { createFilterTest } from './createFilterTest';

/** All days stay, also those that nothing is left of. */
export function filterTwoWaySwapAssignments(
  days: TwoWaySwaps['days'],
  keys: FilterKeys,
  areBlockedIncluded: boolean,
): TwoWaySwaps['days'] {
  const isLeft = createFilterTest(keys);
  return new Map(
    [...days].map(([day, rows]) => [
      day,
      rows.filter(
        ({ StaffMember, Task, AssignmentConflictReasons }) =>
          isLeft({ staffMemberKey: StaffMember.StaffMemberKey, taskKey: Task.TaskKey }) &&
          (areBlockedIncluded || !isBlocked(AssignmentConflictReasons)),
      ),
    ]),
  );
}

/**
 * Goes by the tasks that each already has on that day. Somebody's rows stay or go together: with one of them
 * left out, a double shift would look like a single one.
 */
export function filterSkilledStaff(
  staff: readonly AllowedSwapStaff[],
  keys: FilterKeys,
  areBlockedIncluded: boolean,
): AllowedSwapStaff[] {
  const isLeft = createFilterTest(keys);
  const left = new Set<string>();
  const blocked = new Set<string>();
  for (const { StaffMemberKey, ScheduleEntry, AssignmentConflictReason } of staff) {
    if (isLeft({ staffMemberKey: StaffMemberKey, taskKey: ScheduleEntry?.Task?.TaskKey })) {
      left.add(StaffMemberKey);
    }
    if (!areBlockedIncluded && isBlocked(AssignmentConflictReason)) blocked.add(StaffMemberKey);
  }
  return staff.filter(({ StaffMemberKey: key }) => left.has(key) && !blocked.has(key));
}

/** The service would refuse it. */
const isBlocked = (reasons: readonly ConflictReason[] | null | undefined) =>
  reasons?.some((reason) => reason.ConflictAction === ConflictAction.Block) ?? false;
