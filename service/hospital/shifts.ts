import { dateOf, dayNumber, mondayOf } from './days.ts';
import { keyOf } from './keys.ts';
import type { StaffMember } from './staff.ts';
import type { Task } from './tasks.ts';

/**
 * Times are texts of the company's wall clock, never instants: a night from 19:00 to 07:00 stays one
 * when the clocks change, although it then lasts 11 or 13 hours.
 */
export type Shift = {
  shiftKey: string;
  date: string;
  start?: string;
  end?: string;
  task: Task;
  staff: StaffMember;
  locationKey?: string;
  note?: string;
  /** What the schedule's answer says of it instead, in the answer's own words. */
  item?: Record<string, unknown>;
  /** The same for the answer about this entry alone. */
  entry?: EntryAnswer;
};

/** By the clock on the wall; it's what people are paid for, too. */
export const hoursOf = ({ start, end }: Shift) =>
  start && end ? (Date.parse(`${end}Z`) - Date.parse(`${start}Z`)) / 3_600_000 : 0;

/** Its staff member and its task may be given in part. */
export type EntryAnswer = Record<string, unknown> & { staffMember?: object; task?: object };

/** The shifts that begin on a day given as "YYYY-MM-DD"; what a feature changes in the list stays changed. */
export type ShiftsOn = (date: string) => Shift[];

const NOTES = ['Orientation of a new colleague', 'Bring the keys of the pharmacy', 'Charge nurse'];

const DAYS_WORKED_PER_WEEK = 4;
const OPEN_SHIFTS_PER_DAY = 2;

type Plan = {
  companyNumber: number;
  /** Any day of the week that the plan is laid around. */
  today: number;
  weeksBefore: number;
  weeksAfter: number;
  staff: StaffMember[];
  openShift: StaffMember;
  work: Task[];
  absences: Task[];
};

/**
 * Every shift follows from its date, so that a day looks the same whenever the service is started, and
 * is made only when first asked for.
 */
export function createShifts(plan: Plan): ShiftsOn {
  const first = dateOf(mondayOf(plan.today) - plan.weeksBefore * 7);
  const end = dateOf(mondayOf(plan.today) + plan.weeksAfter * 7);
  const days = new Map<string, Shift[]>();

  return function shiftsOn(date) {
    const known = days.get(date);
    if (known) return known;
    const shifts = date >= first && date < end ? shiftsOfDay(plan, dayNumber(date)) : [];
    days.set(date, shifts);
    return shifts;
  };
}

function shiftsOfDay({ companyNumber, staff, openShift, work, absences }: Plan, day: number) {
  const week = Math.floor(mondayOf(day) / 7);
  const date = dateOf(day);
  const nextDate = dateOf(day + 1);
  const shifts: Shift[] = [];

  const add = (member: StaffMember, task: Task | undefined) => {
    if (!task) return;
    const { start, end, locations } = task;
    shifts.push({
      shiftKey: keyOf('shift', (companyNumber * 100_000 + day) * 10_000 + shifts.length),
      date,
      start: start && `${date}T${start}:00`,
      end: start && end && `${end > start ? date : nextDate}T${end}:00`,
      task,
      staff: member,
      locationKey: locations[member.order % 2]?.locationKey,
      note: (day + member.order) % 11 === 0 ? NOTES[day % NOTES.length] : undefined,
    });
  };

  for (const member of staff) {
    if ((day + member.order + week * 3) % 7 >= DAYS_WORKED_PER_WEEK) continue;
    const isAway = (member.order * 13 + week * 5) % 23 === 0;
    const tasks = isAway ? absences : work;
    // The same task for two weeks, as people know it from real rotas.
    add(member, tasks[(member.order * 7 + Math.floor(week / 2)) % tasks.length]);
  }
  for (let index = 0; index < OPEN_SHIFTS_PER_DAY; index++) {
    add(openShift, work[(day + index * 3) % work.length]);
  }
  return shifts;
}
