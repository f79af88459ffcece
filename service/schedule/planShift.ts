import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';

/** What the person had on that day looks for somebody else. */
export function replaceShifts(
  { shiftsOn, openShift }: Rota,
  staff: StaffMember,
  date: string,
  replacements: Shift[],
) {
  const shifts = shiftsOn(date);
  for (const shift of shifts) if (shift.staff === staff) shift.staff = openShift;
  shifts.push(...replacements);
}

/** At the task's usual times and place. */
export function planShift(
  shift: Pick<Shift, 'shiftKey' | 'date' | 'staff' | 'task' | 'note'>,
): Shift {
  const { date, task } = shift;
  return {
    ...shift,
    ...timesOn(date, task.start, task.end),
    locationKey: task.locations[0]?.locationKey,
  };
}

/** "7:00" on a day becomes a text of the wall clock; an end before the start is on the next day. */
export function timesOn(date: string, start?: string, end?: string) {
  if (!start || !end) return {};
  const text = (day: string, time: string) => `${day}T${time.padStart(5, '0')}:00`;
  const isNextDay = end.padStart(5, '0') <= start.padStart(5, '0');
  return {
    start: text(date, start),
    end: text(isNextDay ? dateOf(dayNumber(date) + 1) : date, end),
  };
}
