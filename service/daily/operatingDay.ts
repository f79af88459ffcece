import { styleAt } from '../hospital/colours.ts';
import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { StaffMember } from '../hospital/staff.ts';
import {
  type Configuration,
  createConfigurations,
  type Room,
  STAFF_PER_ROOM,
} from './configurations.ts';

export const ROLES = {
  surgeon: { name: 'Surgeon', abbreviation: 'SURG', icon: 'fa-user-md', order: 1 },
  anesthesia: { name: 'Anesthesia', abbreviation: 'ANES', icon: undefined, order: 2 },
  nurse: { name: 'Circulating Nurse', abbreviation: 'RN', icon: 'fa-user-nurse', order: 3 },
  scrub: { name: 'Scrub Nurse', abbreviation: 'SCR', icon: undefined, order: 4 },
  visitor: { name: 'Visitor', abbreviation: 'VIS', icon: undefined, order: 5 },
} as const;

export type Role = keyof typeof ROLES;

type TeamMember = { role: Role; staff: StaffMember; isPublished: boolean };

export type DailyCase = {
  encounterKey: string;
  /** Under which older parts of the app know the same case. */
  dailyCaseKey: string;
  date: string;
  configuration: Configuration;
  room: Room;
  /** On the company's wall clock. */
  start?: string;
  end?: string;
  team: TeamMember[];
  procedure: string;
  patient: string;
  isCancelled: boolean;
  isStruck: boolean;
};

/** A room for the day, with nothing booked in it. */
type RoomAssignment = {
  roomAssignmentKey: string;
  date: string;
  configuration: Configuration;
  room: Room;
  staff: StaffMember;
  isPublished: boolean;
};

type OperatingDay = { cases: DailyCase[]; roomAssignments: RoomAssignment[]; lastNumber: number };

type DailyBook = { configurations: Configuration[]; days: Map<string, OperatingDay> };

const books = new WeakMap<Rota, DailyBook>();

export function dailyBookOf(rota: Rota): DailyBook {
  const book = books.get(rota) ?? { configurations: createConfigurations(rota), days: new Map() };
  books.set(rota, book);
  return book;
}

/** Works here for a day, and isn't among the company's staff. */
export const VISITOR: StaffMember = {
  staffKey: keyOf('staff', 999_999),
  firstName: 'Robin',
  lastName: 'Ames',
  abbreviation: 'RAME',
  isOpenShift: false,
  style: styleAt(6),
  order: 9999,
};

const VISITING: TeamMember = { role: 'visitor', staff: VISITOR, isPublished: false };

/** The first room has one long case, and one through the night. */
const LONG_HOURS = [
  ['07:00', '15:30'],
  ['22:00', '06:00'],
];
const HOURS = [
  ['07:30', '09:45'],
  ['10:15', '13:00'],
  ['13:30', undefined],
];
const VISIT_HOURS = [['16:00', '16:45']];

const PROCEDURES = ['Knee arthroscopy', 'Hip replacement', 'Hernia repair', 'Gallbladder removal'];
const VISITS = ['First consultation', 'Wound check', 'Follow-up'];
const PATIENTS = ['Harriet Bell', 'Otto Lindgren', 'Marisol Vega', 'Desmond Clay', 'Yuki Arai'];

/** Every day follows from its date; what is changed in it stays changed. */
export function operatingDay(rota: Rota, date: string): OperatingDay {
  const { days, configurations } = dailyBookOf(rota);
  const known = days.get(date);
  if (known) return known;
  const day: OperatingDay = { cases: [], roomAssignments: [], lastNumber: 0 };
  days.set(date, day);
  for (const configuration of configurations) {
    const isOperating = configuration.commonRoom.abbreviation === 'PREP';
    configuration.rooms.forEach((room, index) => {
      const first = index * STAFF_PER_ROOM;
      const people = rota.staff.slice(first, first + STAFF_PER_ROOM);
      if (isOperating) addOperations(rota, date, configuration, room, people, index);
      else if (!isWeekend(date)) {
        addCase(rota, {
          ...{ date, configuration, room, team: teamOf(people).slice(0, 1) },
          ...hoursOn(date, VISIT_HOURS[0]),
          procedure: pick(VISITS, dayNumber(date) + index),
        });
      }
    });
  }
  return day;
}

function addOperations(
  rota: Rota,
  date: string,
  configuration: Configuration,
  room: Room,
  people: StaffMember[],
  index: number,
) {
  // On weekends only the first room is open.
  if (isWeekend(date) && index > 0) return;
  const hours = index === 0 ? LONG_HOURS : HOURS;
  const number = dayNumber(date) + index;
  const team = teamOf(people);
  hours.forEach((times, place) => {
    const isDraft = (number + place) % 4 === 0;
    const published = isDraft ? team.map((one) => ({ ...one, isPublished: false })) : team;
    addCase(rota, {
      ...{ date, configuration, room },
      ...hoursOn(date, times),
      team: place === 1 ? [...published, VISITING] : published,
      procedure: pick(PROCEDURES, number + place),
    });
  });
  // The surgeon, and somebody without a case.
  for (const staff of [people[3], people[4]]) {
    if (staff) addRoomAssignment(rota, { date, configuration, staff, isPublished: true });
  }
}

const teamOf = ([anesthesia, nurse, scrub, surgeon]: StaffMember[]): TeamMember[] =>
  Object.entries({ surgeon, anesthesia, nurse, scrub }).flatMap(([role, staff]) =>
    staff ? [{ role: role as Role, staff, isPublished: true }] : [],
  );

/** An end before the start is on the next day. */
export function hoursOn(date: string, [start, end]: (string | undefined)[] = []) {
  const endDate = start && end && end <= start ? dateOf(dayNumber(date) + 1) : date;
  return { start: start && `${date}T${start}:00`, end: end && `${endDate}T${end}:00` };
}

type NewCase = Pick<DailyCase, 'date' | 'configuration' | 'room' | 'team'> & Partial<DailyCase>;

export function addCase(rota: Rota, facts: NewCase): DailyCase {
  const day = operatingDay(rota, facts.date);
  const number = nextNumber(rota, day, facts.date);
  const added: DailyCase = {
    encounterKey: keyOf('encounter', number),
    dailyCaseKey: keyOf('dailyCase', number),
    procedure: pick(PROCEDURES, number),
    patient: pick(PATIENTS, number),
    isCancelled: false,
    isStruck: false,
    ...facts,
  };
  day.cases.push(added);
  return added;
}

function addRoomAssignment(
  rota: Rota,
  facts: Omit<RoomAssignment, 'roomAssignmentKey' | 'room'>,
): RoomAssignment {
  const day = operatingDay(rota, facts.date);
  const roomAssignmentKey = keyOf('roomAssignment', nextNumber(rota, day, facts.date));
  const added = { ...facts, room: facts.configuration.commonRoom, roomAssignmentKey };
  day.roomAssignments.push(added);
  return added;
}

const CASES_PER_DAY = 10_000;
const DAYS = 100_000;

/** Tells the company and the day as well: no key is used twice, and each finds its record by itself. */
function nextNumber({ openShift }: Rota, day: OperatingDay, date: string): number {
  const company = Number(openShift.staffKey.slice(-12)) / 10_000;
  return (company * DAYS + dayNumber(date)) * CASES_PER_DAY + ++day.lastNumber;
}

export function dayOfKey(rota: Rota, key: string): OperatingDay | undefined {
  const day = Math.floor(Number(key.slice(-12)) / CASES_PER_DAY) % DAYS;
  return Number.isNaN(day) ? undefined : operatingDay(rota, dateOf(day));
}

/** By either of its keys. */
export const caseByKey = (rota: Rota, key: string) =>
  dayOfKey(rota, key)?.cases.find((one) => [one.encounterKey, one.dailyCaseKey].includes(key));

/** Day 0 was a Thursday. */
const isWeekend = (date: string) => [2, 3].includes(dayNumber(date) % 7);

const pick = (list: string[], index: number) => list[index % list.length] ?? '';
