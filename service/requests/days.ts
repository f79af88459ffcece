import type { StaffMember } from '../hospital/staff.ts';
import type { Task } from '../hospital/tasks.ts';
import { isLimitReached } from './limits.ts';
import { type DayKind, isOpenOrApproved, type RequestBook } from './requestBook.ts';

/** The same in every month, so that each can be tried on purpose. The README lists them too. */
const KIND_BY_DAY_OF_MONTH: Record<number, DayKind> = {
  10: 'blocked',
  12: 'full',
  14: 'blocked',
  17: 'deceptive',
  24: 'splitting',
  27: 'inactive',
};

const Availability = { valid: 0, waitlist: 1, conflict: 2, invalid: 3 } as const;

export type Reason = {
  Message?: string;
  ConflictType: number;
  ConflictAction: number;
  MessageData?: Record<string, unknown>;
};

const BLOCK = 3;
const becauseOf = (ConflictType: number, Message: string): Reason[] => [
  { Message, ConflictType, ConflictAction: BLOCK },
];

type Wish = { staff: StaffMember; task: Task; date: string; today: string };

export const kindOf = ({ days }: RequestBook, date: string): DayKind =>
  days.get(date) ?? KIND_BY_DAY_OF_MONTH[Number(date.slice(-2))] ?? 'free';

/** Who asks for such a day can only wait for it. */
export const isWaitedFor = (kind: DayKind) => kind === 'full' || kind === 'contested';

/** What the calendar shows before anything is sent. */
export function availabilityOf(book: RequestBook, wish: Wish) {
  const reasons = obstacles(book, wish);
  if (reasons.length) return { type: Availability.conflict, reasons };
  switch (kindOf(book, wish.date)) {
    case 'full':
    case 'contested':
      return { type: Availability.waitlist, reasons: FULL };
    case 'blocked':
      return { type: Availability.conflict, reasons: UNDERSTAFFED };
    case 'inactive':
      return {
        type: Availability.invalid,
        reasons: becauseOf(29, 'Task Shift is inactive on this day'),
      };
    default:
      return { type: Availability.valid, reasons: [] };
  }
}

/** Why the day can't be had once it is asked for; nothing when it can, or when one can wait for it. */
export function conflictsOf(book: RequestBook, wish: Wish): Reason[] {
  const { type, reasons } = availabilityOf(book, wish);
  if (type === Availability.conflict || type === Availability.invalid) return reasons;
  switch (kindOf(book, wish.date)) {
    case 'contested':
      return UNDERSTAFFED;
    case 'deceptive':
      return notCredentialed(wish);
    default:
      return [];
  }
}

const FULL = becauseOf(39, 'This day is full. You can join the waitlist.');
const UNDERSTAFFED = becauseOf(36, 'Staffing minimum reached');

/** Without a message of its own: the app finds the words. */
const notCredentialed = ({ staff, task, date }: Wish): Reason[] => [
  {
    ConflictType: 4,
    ConflictAction: BLOCK,
    MessageData: {
      StaffMemberKey: staff.staffKey,
      TaskKey: task.taskKey,
      Date: date,
      CredentialName: 'Advanced Life Support',
    },
  },
];

/** What stands in the way on any day. */
function obstacles(book: RequestBook, { staff, task, date, today }: Wish): Reason[] {
  if (date < today) return becauseOf(30, 'This day has passed');
  const isAskedFor = book.requests.some(
    (request) =>
      request.staff === staff &&
      request.task === task &&
      request.date === date &&
      isOpenOrApproved(request),
  );
  if (isAskedFor) return becauseOf(32, 'You have already requested this day');
  return isLimitReached(book, staff, task, date)
    ? becauseOf(34, `You have no ${task.name} left this year`)
    : [];
}
