import { asked } from '../calls/asked.ts';
import type { CompanyQuestion } from '../calls/endpoint.ts';
import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Shift } from '../hospital/shifts.ts';
import { Refusal } from '../web/answer.ts';
import { findPosting, isOfferedFor, isOpen, postingsOf } from './postings.ts';
import type { Swap } from './swap.ts';
import { findPendingSwap, swapsOf } from './swapBook.ts';

const DAYS_AHEAD = 26 * 7;

/** Who asks about swaps, and what they may know. */
export function swapper(question: CompanyQuestion) {
  const { rota, today, ownStaff, isApprover: isAdmin, company } = asked(question);
  const swaps = swapsOf(rota, today);
  const postings = postingsOf(rota, today);
  const shiftsFrom = (first: string, last: string): Shift[] => {
    const start = dayNumber(first.slice(0, 10));
    const count = dayNumber(last.slice(0, 10)) - start + 1;
    if (Number.isNaN(count)) throw new Refusal(400, { Message: 'These are no dates.' });
    return Array.from({ length: Math.max(0, count) }, (_, index) =>
      rota.shiftsOn(dateOf(start + index)),
    ).flat();
  };

  return {
    company,
    rota,
    swaps,
    today,
    ownStaff,
    isAdmin,
    shiftsFrom,
    isOwn: (shift: Shift) => ownStaff !== undefined && shift.staff === ownStaff,
    /** Work that is still to come, in no other swap, and neither on the market nor offered for what is. */
    isSwappable: (shift: Shift) =>
      shift.date >= today &&
      shift.task.isCredit &&
      !shift.staff.isOpenShift &&
      !findPendingSwap(swaps, shift) &&
      !(shift.item?.isSwapMarket && findPosting(postings, shift)) &&
      !postings.some((posting) => isOpen(posting) && isOfferedFor(posting, shift)),
    shiftNamed(key: string | null | undefined): Shift | undefined {
      for (let day = dayNumber(today); day < dayNumber(today) + DAYS_AHEAD; day++) {
        const shift = rota.shiftsOn(dateOf(day)).find(({ shiftKey }) => shiftKey === key);
        if (shift) return shift;
      }
      return undefined;
    },
    isInvolved: ({ parts: [first] }: Swap) => first?.from === ownStaff || first?.to === ownStaff,
  };
}

export type Swapper = ReturnType<typeof swapper>;

/** Whose turn it is. */
export const isMyTurn = ({ ownStaff, isAdmin }: Swapper, { status, parts }: Swap) =>
  (status === 'waitsForStaff' && parts[0]?.to === ownStaff) ||
  (status === 'waitsForAdmin' && isAdmin);
