import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';
import type { StoredRequest } from './requestBook.ts';

const FIRST_REQUESTED_KEY = 800_000_000;

/** From now on the person has it on that day. */
export function putOnSchedule(rota: Rota, request: StoredRequest) {
  const { staff, task, date, start, end, notes } = request;
  const number = rota.requestBook.requests.indexOf(request);
  const shift = planShift({
    shiftKey: keyOf('shift', FIRST_REQUESTED_KEY + number),
    ...{ date, staff, task, note: notes.join('\n') || undefined },
  });
  replaceShifts(rota, staff, date, [{ ...shift, start, end }]);
}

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
