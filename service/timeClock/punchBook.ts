import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';
import type { Task } from '../hospital/tasks.ts';

/** Where people may clock in. */
export type ClockPlace = {
  locationKey: string;
  locationName: string;
  latitude: number;
  longitude: number;
};

/** What a punch says, and what can be put right about it. */
export type PunchFacts = {
  task?: Task;
  place?: ClockPlace;
  /** Moments in UTC. */
  start?: string;
  end?: string;
  clockInNote?: string;
  clockOutNote?: string;
  note?: string;
  reasonCodeKey?: number;
  mealBreakOverrideKey?: number;
  attestationMessageKey?: number;
  isStruck: boolean;
};

export type Punch = PunchFacts & {
  punchKey: number;
  staff: StaffMember;
  shift?: Shift;
  /** As it was clocked, whatever was put right since. */
  clockedStart?: string;
  clockedEnd?: string;
  created: string;
  /** What the service holds against it, where it keeps a punch that it should have refused. */
  errors?: string[];
};

/** What somebody wants to have put right, or added, and an administrator has yet to approve. */
export type PunchRequest = PunchFacts & {
  requestKey: number;
  punchKey?: number;
  staff: StaffMember;
  shift?: Shift;
  created: string;
};

/** How a company has its time clock. */
export type ClockRules = {
  timeTasks: Task[];
  places: ClockPlace[];
  isAttested: boolean;
  attestationMessage: string;
  mealBreakOverrides: { key: number; label: string }[];
  reasonCodes: { key: number; code: string }[];
  isReasonCodeRequired: boolean;
  /** From so many minutes before or after a shift's start or end on, a note is wanted. */
  noteAfterMinutes: number;
};

type PunchBook = { punches: Punch[]; requests: PunchRequest[]; rules: ClockRules };

export const ATTESTATION_MESSAGE_KEY = 31;

const FIRST_PUNCH_KEY = 7001;
const FIRST_REQUEST_KEY = 9001;

const books = new WeakMap<Rota, PunchBook>();

/** All that one company's time clock knows. */
export function punchesOf(rota: Rota, hasChoice: boolean): PunchBook {
  const known = books.get(rota);
  if (known) return known;
  const book: PunchBook = { punches: [], requests: [], rules: createRules(hasChoice) };
  books.set(rota, book);
  return book;
}

export function addPunch(
  { punches }: PunchBook,
  punch: Pick<Punch, 'staff' | 'created'> & Partial<Punch>,
): Punch {
  const stored = { isStruck: false, ...punch, punchKey: FIRST_PUNCH_KEY + punches.length };
  punches.push(stored);
  return stored;
}

let lastRequestKey = FIRST_REQUEST_KEY;

export function addPunchRequest(
  { requests }: PunchBook,
  request: Omit<PunchRequest, 'requestKey'>,
): PunchRequest {
  const stored = { ...request, requestKey: lastRequestKey++ };
  requests.push(stored);
  return stored;
}

/** One with something held against it counts as none. */
export const openPunchOf = ({ punches }: PunchBook, staff: StaffMember | undefined) =>
  punches.findLast((one) => one.staff === staff && one.start && !one.end && !one.isStruck);

const TIME_TASKS = ['Regular', 'Training', 'Called In'];
const PLACES = ['Main Entrance', 'East Wing', 'Parking Deck'];

/** About a kilometre apart; the first one stands here. */
const FIRST_PLACE = { latitude: 40.7128, longitude: -74.006 };

export const timeTaskNamed = (name: string): Task => {
  const number = TIME_TASKS.indexOf(name) + 1;
  return {
    taskKey: keyOf('timeTask', number),
    name,
    abbreviation: name,
    style: {
      foreground: '#FFFFFF',
      background: ['#4A5568', '#1C5D99', '#2E7D32', '#8E3B8A'][number] ?? '#4A5568',
    },
    isCredit: false,
    locations: [],
  };
};

export const placeNamed = (name: string): ClockPlace => {
  const number = PLACES.indexOf(name);
  return {
    locationKey: keyOf('clockPlace', number + 1),
    locationName: name,
    latitude: FIRST_PLACE.latitude + number * 0.01,
    longitude: FIRST_PLACE.longitude,
  };
};

const createRules = (hasChoice: boolean): ClockRules => ({
  timeTasks: TIME_TASKS.slice(0, hasChoice ? 2 : 1).map(timeTaskNamed),
  places: PLACES.slice(0, hasChoice ? 3 : 1).map(placeNamed),
  isAttested: hasChoice,
  attestationMessage: 'I took my meal break, and these hours are the hours I worked.',
  mealBreakOverrides: ['Patient Emergency', 'No Relief Available', 'Break Was Interrupted'].map(
    (label, index) => ({ key: index + 1, label }),
  ),
  reasonCodes: ['Forgot to Clock', 'Badge Reader Down', 'Stayed for Handover'].map(
    (code, index) => ({ key: index + 1, code }),
  ),
  isReasonCodeRequired: false,
  noteAfterMinutes: 30,
});
