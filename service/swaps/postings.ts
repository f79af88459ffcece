import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';
import type { Task } from '../hospital/tasks.ts';
import type { SwapPart, SwapStatus } from './swap.ts';

export const SwapType = { oneWay: 0, twoWay: 1 } as const;
type SwapType = (typeof SwapType)[keyof typeof SwapType];

/** Who chooses the one who gets the shift. */
export const MarketType = { firstCome: 1, poster: 2, admin: 3 } as const;
type MarketType = (typeof MarketType)[keyof typeof MarketType];

export type Note = { firstName: string; lastName: string; note: string };

/** Somebody wants the shift, perhaps for one of theirs. */
export type Application = {
  requestKey: string;
  staff: StaffMember;
  parts: Omit<SwapPart, 'requestKey'>[];
  /** "waitsForStaff" until it is chosen, whoever chooses. */
  status: SwapStatus;
  needsAdmin: boolean;
  notes: Note[];
};

/** A shift on offer to everybody. */
export type Posting = {
  itemKey: string;
  shift: Shift;
  /** Who has it until somebody takes it. */
  from: StaffMember;
  swapType: SwapType;
  marketType: MarketType;
  isRemoved: boolean;
  notes: Note[];
  /** The latest last. */
  applications: Application[];
  /** What is answered of it instead, in the answer's own words. */
  item?: Record<string, unknown>;
};

const DAYS_AHEAD = 56;

const books = new WeakMap<Rota, Posting[]>();

/** All that was ever on offer, the latest last. Shifts that nobody has are on offer by themselves. */
export function postingsOf(rota: Rota, today: string): Posting[] {
  const postings = books.get(rota) ?? [];
  books.set(rota, postings);
  const known = new Set(postings.filter(isOpen).map(({ shift }) => shift));
  for (let day = dayNumber(today); day < dayNumber(today) + DAYS_AHEAD; day++) {
    for (const shift of rota.shiftsOn(dateOf(day))) {
      if (shift.staff.isOpenShift && !known.has(shift)) post(postings, shift);
    }
  }
  return postings;
}

/** None as long as nobody has asked for them. */
export const knownPostings = (rota: Rota): readonly Posting[] => books.get(rota) ?? [];

export function post(
  postings: Posting[],
  shift: Shift,
  more: Partial<Pick<Posting, 'swapType' | 'marketType' | 'notes'>> = {},
): Posting {
  const posting: Posting = {
    itemKey: keyOf('posting', postings.length + 1),
    shift,
    from: shift.staff,
    swapType: SwapType.oneWay,
    marketType: marketTypeOf(shift.task, shift.staff.isOpenShift),
    isRemoved: false,
    notes: [],
    applications: [],
    ...more,
  };
  if (!shift.staff.isOpenShift) pin(shift, true);
  postings.push(posting);
  return posting;
}

/** Lists mark what is on offer. */
const pin = (shift: Shift, isSwapMarket: boolean) => {
  shift.item = { ...shift.item, isSwapMarket };
};

export function marketTypeOf({ unit }: Task, isOpenShift = false): MarketType {
  if (unit === 'OR') return MarketType.firstCome;
  return unit === 'ICU' || isOpenShift ? MarketType.admin : MarketType.poster;
}

export const isOpen = ({ isRemoved, shift, from }: Posting) => !isRemoved && shift.staff === from;

export const findPosting = (postings: Posting[], shift: Shift) =>
  postings.find((posting) => posting.shift === shift && isOpen(posting));

/** Nobody can have it any more, and whoever wanted it is told so. */
export function close(posting: Posting, isRemoved: boolean) {
  posting.isRemoved = isRemoved;
  pin(posting.shift, false);
  for (const application of posting.applications) {
    if (isWaiting(application)) application.status = 'rejectedByStaff';
  }
}

export const isWaiting = ({ status }: Application) => status.startsWith('waitsFor');

export const waitingOn = ({ applications }: Posting) => applications.filter(isWaiting);

/** Whether somebody would give this shift in return. */
export const isOfferedFor = (posting: Posting, shift: Shift) =>
  waitingOn(posting).some(({ parts }) => parts[1]?.shift === shift);
