import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';

export const ConflictAction = { warn: 2, block: 3 } as const;

const ConflictType = { unavailable: 5, overlaps: 7, sameTask: 45 } as const;

/** What speaks against a person taking a shift. */
export type Conflict = {
  conflictType: number;
  conflictAction: (typeof ConflictAction)[keyof typeof ConflictAction];
  conflictData: Record<string, unknown>;
  /** For answers that come with their words. */
  words: string;
};

/** `inReturn` is what they would give away for it. */
export function conflictsOf(
  { shiftsOn }: Rota,
  staff: StaffMember,
  shift: Shift,
  inReturn?: Shift,
): Conflict[] {
  const yesterday = dateOf(dayNumber(shift.date) - 1);
  const own = [...shiftsOn(yesterday), ...shiftsOn(shift.date)].filter(
    (one) => one.staff === staff && one !== inReturn && one !== shift,
  );
  const name = `${staff.firstName} ${staff.lastName}`;

  return own.flatMap((other): Conflict[] => {
    const isSameDay = other.date === shift.date;
    const conflictData = {
      staffMemberKey: staff.staffKey,
      taskKey: other.task.taskKey,
      date: `${other.date}T00:00:00`,
    };
    const conflict = (
      conflictType: number,
      conflictAction: Conflict['conflictAction'],
      words: string,
    ) => [{ conflictType, conflictAction, conflictData, words: `${name} ${words}.` }];

    const { block, warn } = ConflictAction;
    if (isSameDay && !other.task.isCredit) {
      return conflict(ConflictType.unavailable, block, `has ${other.task.name} on that day`);
    }
    if (isSameDay && other.task === shift.task) {
      return conflict(ConflictType.sameTask, block, `has ${other.task.name} already on that day`);
    }
    return areAtOnce(other, shift)
      ? conflict(ConflictType.overlaps, warn, `works ${other.task.name} at the same time`)
      : [];
  });
}

const areAtOnce = (one: Shift, other: Shift) =>
  one.start && one.end && other.start && other.end
    ? one.start < other.end && other.start < one.end
    : one.date === other.date;
