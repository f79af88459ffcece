import { type Style, styleAt } from './colours.ts';
import { keyOf } from './keys.ts';
import type { Account } from './people.ts';

export type StaffMember = {
  staffKey: string;
  /** Of the person who can sign in as this staff member. */
  userKey?: string;
  firstName: string;
  lastName: string;
  abbreviation: string;
  /** Stands for whoever will take a shift that nobody has yet. */
  isOpenShift: boolean;
  style: Style;
  order: number;
};

// biome-ignore format: a list to skim
const FIRST = [
  'Ada', 'Ben', 'Clara', 'David', 'Elena', 'Felix', 'Gita', 'Hugo', 'Iris', 'Jonas', 'Kira', 'Liam',
  'Mona', 'Nils', 'Olga', 'Paul', 'Quinn', 'Rosa', 'Simon', 'Tara', 'Uma', 'Viktor', 'Wendy', 'Yusuf',
  'Zoe', 'Anders', 'Bianca', 'Carlos', 'Dina', 'Emil', 'Fatima', 'George',
];
// biome-ignore format: a list to skim
const LAST = [
  'Abbott', 'Berger', 'Castillo', 'Dalton', 'Eriksen', 'Farrell', 'Garnier', 'Hartley', 'Ibrahim',
  'Jansen', 'Keller', 'Lambert', 'Moreau', 'Novak', 'Okafor', 'Petrov', 'Quigley', 'Rossi', 'Sandoval',
  'Tanaka', 'Ulrich', 'Vargas', 'Walsh', 'Xu', 'Young', 'Zimmer', 'O’Connell', 'van der Berg',
  'Featherstonehaugh', 'Li', 'Martínez Ortega',
];

/** Those who can sign in come first, then invented colleagues. */
export function createStaff(companyNumber: number, people: Account[], count: number) {
  const names = [
    ...people.map(({ userKey, firstName, lastName }) => ({ userKey, firstName, lastName })),
    ...Array.from({ length: count }, (_, index) => ({
      userKey: undefined,
      firstName: FIRST[index % FIRST.length] ?? '',
      lastName: LAST[index % LAST.length] ?? '',
    })),
  ].slice(0, count);

  const createMember = (
    name: Pick<StaffMember, 'userKey' | 'firstName' | 'lastName'>,
    order: number,
  ): StaffMember => ({
    ...name,
    staffKey: keyOf('staff', companyNumber * 10_000 + order),
    abbreviation: `${name.firstName[0]}${name.lastName.slice(0, 3)}`.toUpperCase(),
    isOpenShift: false,
    style: styleAt(order),
    order,
  });

  const openShift = {
    ...createMember({ firstName: 'Open', lastName: 'Shift' }, 0),
    abbreviation: 'OPEN',
    isOpenShift: true,
  };
  return { openShift, staff: names.map((name, index) => createMember(name, index + 1)) };
}
