import { type Style, styleAt } from './colours.ts';
import { keyOf } from './keys.ts';

type Location = { locationKey: string; name: string };

export type Task = {
  taskKey: string;
  name: string;
  abbreviation: string;
  /** Short name of the ward; absences belong to none. */
  unit?: string;
  style: Style;
  /** "HH:mm" on the company's clock, absent for whole days. An end before the start is on the next day. */
  start?: string;
  end?: string;
  /** Counts as work. */
  isCredit: boolean;
  locations: Location[];
};

const UNITS = [
  ['Intensive Care', 'ICU'],
  ['Emergency', 'ED'],
  ['Operating Rooms', 'OR'],
  ['Pediatrics', 'PED'],
  ['Cardiology', 'CAR'],
  ['Maternity', 'MAT'],
  ['Oncology', 'ONC'],
  ['Neurology', 'NEU'],
  ['Recovery', 'PACU'],
  ['Endoscopy', 'END'],
] as const;

const KINDS = [
  ['Day', 'D', '07:00', '19:00'],
  ['Night', 'N', '19:00', '07:00'],
  ['Late', 'L', '11:00', '23:00'],
  ['On Call', 'OC', '17:00', '07:00'],
  // Begins in the hour that is missing or comes twice when clocks change.
  ['Early Relief', 'ER', '02:30', '08:30'],
] as const;

const ABSENCES = [
  ['Vacation', 'VAC'],
  ['Education', 'EDU'],
] as const;

export function createTasks(companyNumber: number, unitCount: number) {
  const firstKey = companyNumber * 1000;
  const work = UNITS.slice(0, unitCount).flatMap(([unit, unitShort], unitIndex) => {
    const locations = ['North', 'South'].map((side, index) => ({
      locationKey: keyOf('location', firstKey + unitIndex * 2 + index),
      name: `${unit} ${side}`,
    }));
    return KINDS.map(([kind, kindShort, start, end], kindIndex): Task => {
      const number = unitIndex * KINDS.length + kindIndex;
      return {
        taskKey: keyOf('task', firstKey + number),
        name: `${unit} ${kind}`,
        abbreviation: `${unitShort} ${kindShort}`,
        unit: unitShort,
        style: styleAt(number),
        start,
        end,
        isCredit: true,
        locations,
      };
    });
  });
  const absences = ABSENCES.map(
    ([name, abbreviation], index): Task => ({
      taskKey: keyOf('task', firstKey + 900 + index),
      name,
      abbreviation,
      style: styleAt(7),
      isCredit: false,
      locations: [],
    }),
  );
  /** Nobody has it on their schedule before they ask for it. */
  const leave: Task = {
    taskKey: keyOf('task', firstKey + 950),
    name: 'Family Leave',
    abbreviation: 'FML',
    style: styleAt(3),
    isCredit: false,
    locations: [],
  };
  return { work, absences, leave };
}
