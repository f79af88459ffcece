import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import type { StaffMember } from '../hospital/staff.ts';

/** How the notice of somebody's assignments stands, as the app is told. */
export const Confirmation = { unconfirmed: 1, confirmed: 2, outdated: 3, declined: 4 } as const;

type Status = (typeof Confirmation)[keyof typeof Confirmation];

/** A person was told what they do on a day. */
export type SentAssignments = {
  key: number;
  date: string;
  staff: StaffMember;
  status: Status;
  /** On the company's wall clock. */
  sent: string;
};

type Book = { sent: SentAssignments[]; begun: Set<string> };

const books = new WeakMap<Rota, Book>();

function bookOf(rota: Rota): Book {
  const book = books.get(rota) ?? { sent: [], begun: new Set() };
  books.set(rota, book);
  return book;
}

const { unconfirmed, confirmed, declined } = Confirmation;

/** Who was told first, by their place among the staff: at Northfield General the fourth is Priya Nair. */
const FIRST_TOLD: [place: number, status: Status][] = [
  [4, unconfirmed],
  [9, confirmed],
  [10, unconfirmed],
  [13, declined],
  [15, unconfirmed],
];

/** Nobody was told of days that are still to come. */
export function sentFor(rota: Rota, date: string, today: string): SentAssignments[] {
  const book = bookOf(rota);
  if (!book.begun.has(date) && date <= today) {
    book.begun.add(date);
    const evening = dateOf(dayNumber(date) - 1);
    FIRST_TOLD.forEach(([place, status], index) => {
      const staff = rota.staff[place - 1];
      if (staff) sendAssignments(rota, { date, staff, status, sent: `${evening}T17:0${index}:00` });
    });
  }
  return book.sent.filter((one) => one.date === date);
}

export function sendAssignments(rota: Rota, facts: Omit<SentAssignments, 'key'>): SentAssignments {
  const { sent } = bookOf(rota);
  const one = { ...facts, key: sent.length + 1 };
  sent.push(one);
  return one;
}

export const sentTo = (rota: Rota, staff: StaffMember, today: string) =>
  bookOf(rota).sent.filter((one) => one.staff === staff && one.date >= today);

export const sentUnder = (rota: Rota, key: number) =>
  bookOf(rota).sent.find((one) => one.key === key);
