import { dateOf, dayNumber } from '../hospital/days.ts';
import { keyOf } from '../hospital/keys.ts';
import type { EntryAnswer, Shift } from '../hospital/shifts.ts';
import { type Finder, found } from './finder.ts';

type NewShift = {
  /** "YYYY-MM-DD" */
  date: string;
  /** Name or short name; the first one of the company unless given. */
  task?: string;
  /** "HH:mm"; the task's own unless given. An end before the start is on the next day. */
  start?: string;
  end?: string;
  /** Further members in the words of the schedule's answer, such as `isStruck` or `itemType`. */
  item?: Record<string, unknown>;
  /** What the entry's own screen is told, in the words of that answer. */
  entry?: EntryAnswer;
};

const FIRST_ADDED_KEY = 900_000_000;

/** What a scheduler does to people's shifts while the app runs. */
export function createScheduleSteering({ account, rotaOf, staffOf }: Finder) {
  let added = 0;

  const isOf = (email: string) => {
    const { userKey } = account(email);
    return ({ staff }: Shift) => staff.userKey === userKey;
  };

  return {
    /** Gives the key of the new shift. */
    addShift(
      email: string,
      companyName: string,
      { date, item, entry, ...shift }: NewShift,
    ): string {
      const { tasks, shiftsOn } = rotaOf(companyName);
      const task = found(
        tasks.find(
          ({ name, abbreviation }) => !shift.task || [name, abbreviation].includes(shift.task),
        ),
        `task ${shift.task}`,
      );

      const { start = task.start, end = task.end } = shift;
      const endDate = start && end && end <= start ? dateOf(dayNumber(date) + 1) : date;
      const shiftKey = keyOf('shift', FIRST_ADDED_KEY + added++);
      shiftsOn(date).push({
        shiftKey,
        date,
        start: start && `${date}T${start}:00`,
        end: end && `${endDate}T${end}:00`,
        task,
        staff: staffOf(email, companyName),
        item,
        entry,
      });
      return shiftKey;
    },
    /** All that the person has on that day, in the words of the schedule's answer. */
    changeShifts(email: string, companyName: string, date: string, item: Record<string, unknown>) {
      for (const shift of rotaOf(companyName).shiftsOn(date).filter(isOf(email))) {
        shift.item = { ...shift.item, ...item };
      }
    },
    /** The same for the screen of each entry. */
    changeEntries(email: string, companyName: string, date: string, entry: EntryAnswer) {
      for (const shift of rotaOf(companyName).shiftsOn(date).filter(isOf(email))) {
        shift.entry = { ...shift.entry, ...entry };
      }
    },
    removeShifts(email: string, companyName: string, date: string) {
      const shifts = rotaOf(companyName).shiftsOn(date);
      const others = shifts.filter((shift) => !isOf(email)(shift));
      shifts.splice(0, shifts.length, ...others);
    },
  };
}
