import { type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { hoursOf } from '../../hospital/shifts.ts';
import { olderItem } from '../../schedule/olderItem.ts';
import { olderStaffMember, pascalCase } from '../../schedule/records.ts';
import { scheduleList, staffRecord, taskRecord } from '../../schedule/scheduleItems.ts';
import { type Conflict, ConflictAction, conflictsOf } from '../../swaps/conflicts.ts';
import { splitShift } from '../../swaps/splitShift.ts';
import { type SwapRequest, submitSwaps } from '../../swaps/submitSwaps.ts';
import { swapper } from '../../swaps/swapper.ts';
import { viewsOfShift, viewsOfTask } from '../../swaps/swapRecords.ts';
import { Refusal } from '../../web/answer.ts';

/** What can be swapped, with whom and for what, and the swaps themselves. */
export const swapOffers: Endpoints = {
  'GET swap/entries': inCompany((question) => {
    const { company, rota, shiftsFrom, isOwn, isSwappable } = swapper(question);
    const shifts = shiftsFrom(question.query('StartDate'), question.query('EndDate'));
    return scheduleList(
      company,
      shifts.filter((shift) => isOwn(shift) && isSwappable(shift)),
      (shift) => ({ credit: hoursOf(shift), scheduleViews: viewsOfShift(rota, shift) }),
    );
  }),
  'GET swap/swapOptions': inCompany((question) => {
    const { rota, isOwn, isSwappable } = swapper(question);
    const shift = rota
      .shiftsOn(question.query('Date').slice(0, 10))
      .find(({ shiftKey }) => shiftKey === question.query('ScheduleEntryKey'));
    if (!shift) throw new Refusal(404);
    const isOffered = isOwn(shift) && isSwappable(shift);
    return {
      ShowChooseStaff: isOffered,
      ShowTwoWaySwap: isOffered,
      ShowSendToAvailableShifts: isOffered,
      IsValidationEnabledForSwapSelection: true,
    };
  }),
  'GET swapTasksScheduleViews': inCompany((question) => {
    const { rota } = swapper(question);
    const asked = question.query('TaskKeys').split(',');
    return {
      items: rota.tasks
        .filter(({ taskKey }) => asked.includes(taskKey))
        .map((task) => ({ taskKey: task.taskKey, scheduleViews: viewsOfTask(rota, task) })),
    };
  }),

  /** A row for each shift that a colleague has on the day on which they would begin, or one without. */
  'GET swap/skilledStaff': inCompany((question) => {
    const { company, rota, ownStaff, shiftNamed } = swapper(question);
    const shift = shiftNamed(question.query('ScheduleKey'));
    if (!shift) throw new Refusal(404);
    const part = { ...shift, start: question.optionalQuery('SplitDateTime') ?? shift.start };
    const others = rota.shiftsOn((part.start ?? shift.date).slice(0, 10));
    const colleagues = rota.staff.filter((staff) => staff !== shift.staff && staff !== ownStaff);
    return {
      Data: colleagues.flatMap((staff) => {
        const row = {
          ...olderStaffMember(staff),
          AssignmentConflictReason: conflictsOf(rota, staff, part).map(olderReason),
        };
        const own = others.filter((one) => one.staff === staff);
        if (!own.length) return [row];
        return own.map((one) => ({ ...row, ScheduleEntry: olderItem(company, one) }));
      }),
    };
  }),

  'GET swap/validate': inCompany((question) => {
    const { company, rota, ownStaff, shiftNamed, shiftsFrom, isSwappable } = swapper(question);
    const mine = shiftNamed(question.query('ScheduleEntryKey'));
    if (!mine || !ownStaff) throw new Refusal(404);
    const shifts = shiftsFrom(question.query('StartDate'), question.query('EndDate')).filter(
      (shift) => shift.staff !== mine.staff && isSwappable(shift),
    );
    const { items, tasks, staff } = scheduleList(company, shifts);
    // The reasons name tasks that may have no shift of their own here.
    for (const task of rota.tasks) tasks[task.taskKey] ??= taskRecord(task);
    return {
      items: items.map(({ key, staffKey, ...item }, index) => {
        const shift = shifts[index];
        if (!shift) return undefined;
        const conflicts = [
          ...conflictsOf(rota, mine.staff, shift, mine),
          ...conflictsOf(rota, shift.staff, mine, shift),
        ];
        return {
          ...item,
          scheduleEntryKey: key,
          staffMemberKey: staffKey,
          credit: hoursOf(shift),
          scheduleViews: viewsOfShift(rota, shift),
          assignmentConflictDisplay: displayOf(conflicts),
          assignmentConflictData: conflicts.map(({ words: _, ...reason }) => reason),
        };
      }),
      tasks,
      staffMembers: { ...staff, [ownStaff.staffKey]: staffRecord(ownStaff) },
    };
  }),

  'POST swap/submitSwapCart': inCompany((question) =>
    submitSwaps(
      question,
      question.body<SwapRequest[]>('SwapRequests'),
      question.optionalBody<boolean>('EscalateValidationWarnings') ?? false,
    ),
  ),
  'POST swap/submitSplitShift': inCompany(splitShift),
};

const olderReason = ({ words, conflictData, ...reason }: Conflict) => ({
  ...pascalCase(reason),
  Message: words,
  MessageData: pascalCase(conflictData),
});

const Display = { green: 0, yellow: 1, red: 2 } as const;

function displayOf(conflicts: Conflict[]) {
  if (!conflicts.length) return Display.green;
  const isBlocked = conflicts.some(({ conflictAction }) => conflictAction === ConflictAction.block);
  return isBlocked ? Display.red : Display.yellow;
}
