import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { StoredRequest } from './requestBook.ts';

const FIRST_REQUESTED_KEY = 800_000_000;

/** From now on the person has it on that day. The shifts that it takes the place of look for somebody else. */
export function putOnSchedule({ shiftsOn, openShift, requestBook }: Rota, request: StoredRequest) {
  const { staff, task, date, start, end } = request;
  const shifts = shiftsOn(date);
  for (const shift of shifts) if (shift.staff === staff) shift.staff = openShift;
  shifts.push({
    shiftKey: keyOf('shift', FIRST_REQUESTED_KEY + requestBook.requests.indexOf(request)),
    date,
    start,
    end,
    task,
    staff,
    locationKey: task.locations[0]?.locationKey,
    note: request.notes.join('\n') || undefined,
  });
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
