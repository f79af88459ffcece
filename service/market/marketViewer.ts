import type { CompanyQuestion } from '../calls/endpoint.ts';
import type { Shift } from '../hospital/shifts.ts';
import {
  type Application,
  isOfferedFor,
  isOpen,
  MarketType,
  type Posting,
  postingsOf,
  SwapType,
} from '../swaps/postings.ts';
import { swapper } from '../swaps/swapper.ts';
import { Refusal } from '../web/answer.ts';

/** Who asks about the market, and what they may do there. */
export function marketViewer(question: CompanyQuestion) {
  const viewer = swapper(question);
  const { rota, today, ownStaff, isAdmin } = viewer;
  const postings = postingsOf(rota, today);
  const isMine = ({ from }: Posting) => from === ownStaff;
  const myApplication = ({ applications }: Posting) =>
    applications.findLast(({ staff, status }) => staff === ownStaff && status !== 'canceled');

  const mayChoose = (posting: Posting, { status }: Application) => {
    if (status === 'waitsForAdmin') return isAdmin;
    if (status !== 'waitsForStaff') return false;
    // Whoever posted a shift chooses what they take in return.
    const isTrade = posting.swapType === SwapType.twoWay;
    return posting.marketType === MarketType.admin && !isTrade ? isAdmin : isMine(posting);
  };

  return {
    ...viewer,
    postings,
    isMine,
    myApplication,
    mayChoose,
    isListed: (posting: Posting) => isOpen(posting) && posting.shift.date >= today,
    mayRemove: (posting: Posting) => isOpen(posting) && (isMine(posting) || isAdmin),
    /** To those who have nothing to do with it, a shift that is no longer on offer is gone. */
    postingNamed(key: string | undefined): Posting {
      const found = postings.find(({ itemKey }) => itemKey === key);
      const isKnown = found && (isOpen(found) || isMine(found) || isAdmin || myApplication(found));
      if (!found || !isKnown) throw new Refusal(404);
      return found;
    },
    applicationNamed(key: string | undefined) {
      for (const posting of postings) {
        const application = posting.applications.find(({ requestKey }) => requestKey === key);
        if (application) return { posting, application };
      }
      throw new Refusal(404);
    },
    /** What the person has to do with an assignment's place on the market. */
    onMarket(shift: Shift) {
      const posting = postings.find(
        (one) => isOpen(one) && (one.shift === shift || isOfferedFor(one, shift)),
      );
      return { posting, application: posting && myApplication(posting) };
    },
  };
}

export type MarketViewer = ReturnType<typeof marketViewer>;
