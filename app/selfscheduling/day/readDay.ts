import { countBy } from 'es-toolkit/array';
import type { PlannedAssignment, PlannedAssignmentsDay, SelfSchedulingTask } from '../state';

export interface DayRow extends PlannedAssignment {
  key: string;
  task: SelfSchedulingTask;
  isHeld: boolean;
  /** Neither free nor fixed: it can be claimed, or given back. */
  isOnOffer: boolean;
  /** Only its times tell it from another one of the day. */
  isRepeated: boolean;
  /** Somebody else has it, or the day has had enough. */
  isDisabled: boolean;
}

/** What the page of a day shows of the service's answer. */
export function readDay({
  items,
  assignmentOptions,
  tasks,
  isHideStaffCount,
}: PlannedAssignmentsDay) {
  const planned = readRows(items ?? [], tasks);
  const options = readRows(assignmentOptions ?? [], tasks);
  const rows = [...planned, ...options];
  return {
    planned,
    options,
    hasRows: rows.length > 0,
    areAllNeedsMet: rows.length > 0 && (assignmentOptions ?? []).every(isTaken),
    isCountShown: !isHideStaffCount,
    isStatusShown: !isHideStaffCount || rows.some(({ isPending }) => isPending),
  };
}

/** Without its task, nobody would know what a row is. */
const readRows = (
  rows: readonly PlannedAssignment[],
  tasks: PlannedAssignmentsDay['tasks'],
): DayRow[] => {
  const ofTask = countBy(rows, ({ taskKey }) => taskKey);
  return rows.flatMap((row, index) => {
    const task = tasks[row.taskKey];
    if (!task) return [];
    const isHeld = Boolean(row.scheduleEntryKey);
    const isOnOffer = typeof row.denominator === 'number';
    return {
      ...row,
      // A task may be on offer more than once a day.
      key: `${row.taskKey} ${row.startDateTime} ${row.endDateTime} ${index}`,
      task,
      isHeld,
      isOnOffer,
      isRepeated: (ofTask[row.taskKey] ?? 0) > 1,
      isDisabled: isOnOffer && !isHeld && isTaken(row),
    };
  });
};

const isTaken = ({ numerator, denominator, isDisabledFromDailySumValidation }: PlannedAssignment) =>
  isDisabledFromDailySumValidation === true || numerator >= (denominator ?? 0);
