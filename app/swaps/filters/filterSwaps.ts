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

/** Goes by the task that each already has on that day. */
export function filterSkilledStaff(
  staff: readonly AllowedSwapStaff[],
  keys: FilterKeys,
  areBlockedIncluded: boolean,
): AllowedSwapStaff[] {
  const isLeft = createFilterTest(keys);
  return staff.filter(
    ({ StaffMemberKey, ScheduleEntry, AssignmentConflictReason }) =>
      isLeft({ staffMemberKey: StaffMemberKey, taskKey: ScheduleEntry?.Task.TaskKey }) &&
      (areBlockedIncluded || !isBlocked(AssignmentConflictReason)),
  );
}

/** The service would refuse it. */
const isBlocked = (reasons: readonly ConflictReason[] | null | undefined) =>
  reasons?.some((reason) => reason.ConflictAction === ConflictAction.Block) ?? false;
