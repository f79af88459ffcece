import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';
import type { Task } from '../hospital/tasks.ts';
import { type Period, type Place, periodBookOf, placeName } from './periodBook.ts';

/** On these days of every month everybody is there already. */
const FULL_DAYS = ['06', '20'];
/** On this one the money is spent, however many are missing. */
const BARRED_DAY = '24';

const FEWEST_THERE = 2;

/** What a period has to give on one day: a row for each task of its ward. */
export const placesOn = (rota: Rota, today: string, { unit }: Pick<Period, 'unit'>, date: string) =>
  rota.tasks.filter((task) => task.unit === unit).map((task) => placeOf(rota, today, task, date));

export function placeOf(rota: Rota, today: string, task: Task, date: string) {
  const holders = rota.shiftsOn(date).filter((one) => one.task === task && !one.staff.isOpenShift);
  const { places } = periodBookOf(rota, today);
  const name = placeName(date, task.taskKey);
  // Whoever comes or goes later changes nothing about what the ward needs.
  const place = places.get(name) ?? firstPlace(date, rota.tasks.indexOf(task), holders.length);
  places.set(name, place);
  return {
    task,
    place,
    holders,
    taken: holders.length + place.agencyStaff,
    isBarred: date.endsWith(BARRED_DAY),
  };
}

export type PlaceRow = ReturnType<typeof placeOf>;

function firstPlace(date: string, taskIndex: number, holderCount: number): Place {
  const agencyStaff = Math.max(0, FEWEST_THERE - holderCount);
  const missing = FULL_DAYS.includes(date.slice(-2)) ? 0 : (dayNumber(date) + taskIndex) % 4;
  return { agencyStaff, needed: holderCount + agencyStaff + missing };
}

export const hasRoom = ({ taken, place, isBarred }: PlaceRow) => !isBarred && taken < place.needed;

export const daysOf = ({ start, end }: Pick<Period, 'start' | 'end'>) =>
  Array.from({ length: dayNumber(end) - dayNumber(start) + 1 }, (_, index) =>
    dateOf(dayNumber(start) + index),
  );

/** All that a person has in the days of a period, whoever planned it. */
export const ownShifts = (
  rota: Rota,
  period: Pick<Period, 'start' | 'end'>,
  staff: StaffMember | undefined,
): Shift[] =>
  staff
    ? daysOf(period)
        .flatMap(rota.shiftsOn)
        .filter((one) => one.staff === staff)
    : [];

/** On calls are only asked for. */
export const needsApproval = ({ name }: Task) => name.endsWith('On Call');
