import type { Style } from '../hospital/colours.ts';
import type { Company } from '../hospital/companies.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';
import type { Task } from '../hospital/tasks.ts';

/** A shift as schedules list it. Tests may have given it other words, such as `isStruck`. */
export function itemOf({ companyKey, timeFormat }: Company, shift: Shift, more?: object) {
  return {
    // An entry; 1 is a case, 2 an encounter, 3 a room, 4 a swap, 5 a quick link's entry, 6 a request,
    // 7 a task without staff.
    itemType: 0,
    key: shift.shiftKey,
    companyKey,
    date: `${shift.date}T00:00:00`,
    startTime: shift.start,
    endTime: shift.end,
    taskKey: shift.task.taskKey,
    staffKey: shift.staff.staffKey,
    isCredit: shift.task.isCredit,
    timeDisplayFormat: timeFormat === 'H:mm' ? 1 : 0,
    isTagged: false,
    isStruck: false,
    hasNote: shift.note !== undefined,
    isSwapMarket: false,
    ...more,
    ...shift.item,
  };
}

/** Staff and tasks stand in the answer once, and the items name them. */
export function scheduleList(
  company: Company,
  shifts: Shift[],
  moreFor?: (shift: Shift) => object,
) {
  const staff: Record<string, object> = {};
  const tasks: Record<string, object> = {};
  for (const shift of shifts) {
    staff[shift.staff.staffKey] ??= staffRecord(shift.staff);
    tasks[shift.task.taskKey] ??= taskRecord(shift.task);
  }
  const items = shifts.map((shift) => itemOf(company, shift, moreFor?.(shift)));
  return { items, staff, tasks, isHideNoCreditEnabled: false };
}

export const staffRecord = ({ userKey: _, style, ...member }: StaffMember) => ({
  ...member,
  style: styleRecord(style),
});

export const taskRecord = ({ taskKey, name, abbreviation, style }: Task) => ({
  taskKey,
  name,
  abbreviation,
  style: styleRecord(style),
});

export const styleRecord = ({ foreground, background }: Style) => ({
  colorForegroundHex: foreground,
  colorBackgroundHex: background,
});
