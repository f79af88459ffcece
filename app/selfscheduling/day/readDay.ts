import type { WithGaps } from 'app/foundation/records';
import { countBy } from 'es-toolkit/array';
import { readNamed } from '../answers/readNamed';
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
  const { items: planned, missing: missingPlanned } = readRows(items, tasks);
  const { items: options, missing: missingOptions } = readRows(assignmentOptions, tasks);
  const rows = [...planned, ...options];
  const missing = missingPlanned + missingOptions;
  return {
    planned,
    options,
    hasRows: rows.length > 0,
    /** So many more can't be shown. */
    missing,
    areAllNeedsMet: rows.length > 0 && missingOptions === 0 && options.every(isTaken),
    isCountShown: !isHideStaffCount,
    isStatusShown: !isHideStaffCount || rows.some(({ isPending }) => isPending),
  };
}

function readRows(
  rows: PlannedAssignmentsDay['items'],
  tasks: PlannedAssignmentsDay['tasks'],
): WithGaps<DayRow> {
  const { items: named, missing } = readNamed(rows, tasks);
  const ofTask = countBy(named, ({ taskKey }) => taskKey);
  const items = named.map((row, index) => {
    const isHeld = Boolean(row.scheduleEntryKey);
    const isOnOffer = typeof row.denominator === 'number';
    return {
      ...row,
      // A task may be on offer more than once a day.
      key: `${row.taskKey} ${row.startDateTime} ${row.endDateTime} ${index}`,
      isHeld,
      isOnOffer,
      isRepeated: (ofTask[row.taskKey] ?? 0) > 1,
      isDisabled: isOnOffer && !isHeld && isTaken(row),
    };
  });
  return { items, missing };
}

const isTaken = ({ numerator, denominator, isDisabledFromDailySumValidation }: PlannedAssignment) =>
  isDisabledFromDailySumValidation === true || numerator >= (denominator ?? 0);
