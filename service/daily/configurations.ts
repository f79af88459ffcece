import { styleAt } from '../hospital/colours.ts';
import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Task } from '../hospital/tasks.ts';

/** To schedules a room is a task like others. */
export type Room = Task & {
  roomKey: string;
  site: string;
  /** Some rooms have no phone, and nobody wrote down where they are. */
  phoneNumber?: string;
  floor?: string;
  roomNumber?: string;
};

/** One kind of day that a company plans by cases. */
export type Configuration = {
  configurationKey: string;
  name: string;
  pluralTerm: string;
  rooms: Room[];
  /** Where people have a place for the day with nothing booked in it. */
  commonRoom: Room;
};

/** So many people share a room. */
export const STAFF_PER_ROOM = 6;

export function createConfigurations({ staff }: Rota): Configuration[] {
  const count = Math.max(1, Math.floor(staff.length / STAFF_PER_ROOM));
  const numbers = Array.from({ length: count }, (_, index) => index + 1);
  return [
    {
      configurationKey: keyOf('dailyConfiguration', 1),
      name: 'OR',
      pluralTerm: 'Cases',
      rooms: numbers.map((number) =>
        createRoom(number, `Operating Room ${number}`, `OR ${number}`),
      ),
      commonRoom: createRoom(9001, 'Preparation', 'PREP'),
    },
    {
      configurationKey: keyOf('dailyConfiguration', 2),
      name: 'Clinic',
      pluralTerm: 'Visits',
      rooms: numbers.map((number) =>
        createRoom(5000 + number, `Consulting Room ${number}`, `CR ${number}`),
      ),
      commonRoom: createRoom(9002, 'Reception', 'REC'),
    },
  ];
}

function createRoom(number: number, name: string, abbreviation: string): Room {
  const isKnown = number % 3 !== 0;
  return {
    roomKey: keyOf('room', number),
    taskKey: keyOf('room', number),
    name,
    abbreviation,
    style: styleAt(number),
    isCredit: true,
    locations: [],
    site: number % 2 ? 'North' : 'South',
    phoneNumber: isKnown ? `555-01${String(number % 100).padStart(2, '0')}` : undefined,
    floor: isKnown ? '2' : undefined,
    roomNumber: isKnown ? `2.${number % 100}` : undefined,
  };
}
