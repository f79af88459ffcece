import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { carryOut, goOn } from '../../swaps/carryOut.ts';
import type { Swap, SwapPart } from '../../swaps/swap.ts';
import { isOpen } from '../../swaps/swapBook.ts';
import { isMyTurn, type Swapper, swapper } from '../../swaps/swapper.ts';
import { bundleRecord, swapRecord } from '../../swaps/swapRecords.ts';
import { Refusal } from '../../web/answer.ts';

/** Swaps that were sent, and what becomes of them. */
export const swapDecisions: Endpoints = {
  'GET swap/pendingBundles': listOf(isMyTurn),
  'GET swap/pendingOthersBundles': listOf(
    (viewer, swap) => isOpen(swap) && !isMyTurn(viewer, swap),
  ),
  'GET swap/historyBundles': listOf((_viewer, swap) => !isOpen(swap)),

  'GET swap/*': inCompany((question) => {
    const { viewer, swap, part } = swapNamed(question);
    const isMine = isMyTurn(viewer, swap);
    const record = swapRecord(viewer, swap, part);
    return {
      ...record,
      IsApproveButtonDisplayed: isMine,
      IsApproveAndNotifyButtonDisplayed: isMine && swap.status === 'waitsForAdmin',
      IsRejectButtonDisplayed: isMine,
      IsAddNotesDisplayed: isOpen(swap),
      IsCancelButtonDisplayed: record.IsCancelable,
    };
  }),

  'POST swap/staffApprove/*': decision('waitsForStaff', (swap) => {
    swap.status = 'waitsForAdmin';
    goOn(swap);
  }),
  'POST swap/adminApprove/*': decision('waitsForAdmin', carryOut),
  'POST swap/adminApproveAndNotify/*': decision('waitsForAdmin', carryOut),
  'POST swap/staffReject/*': decision('waitsForStaff', (swap) => {
    swap.status = 'rejectedByStaff';
  }),
  'POST swap/adminReject/*': decision('waitsForAdmin', (swap) => {
    swap.status = 'rejectedByAdmin';
  }),
  'POST swap/cancel': inCompany((question) => {
    const { viewer, swap } = swapNamed(question, question.body('RequestKey'));
    if (swap.parts[0]?.from !== viewer.ownStaff) throw new Refusal(403);
    if (!isOpen(swap)) throw decidedMeanwhile();
    swap.status = 'canceled';
  }),
  'POST swap/addSwapNote': inCompany((question) => {
    const { swap } = swapNamed(question, question.body('RequestKey'));
    const { firstName, lastName } = question.account;
    swap.notes.push(`${firstName} ${lastName}: ${question.body('Note')}`);
    return swap.notes.join('<br/>');
  }),
};

function listOf(isListed: (viewer: Swapper, swap: Swap) => boolean) {
  return inCompany((question) => {
    const viewer = swapper(question);
    const listed = viewer.swaps.filter((swap) => isKnown(viewer, swap) && isListed(viewer, swap));
    return { Data: listed.toReversed().map((swap) => bundleRecord(viewer, swap)) };
  });
}

/** Administrators know of all swaps, everybody else of their own. One that was taken back is gone. */
const isKnown = (viewer: Swapper, swap: Swap) =>
  swap.status !== 'canceled' && (viewer.isAdmin || viewer.isInvolved(swap));

function swapNamed(question: CompanyQuestion, key = question.pathKey) {
  const viewer = swapper(question);
  const found = viewer.swaps
    .filter((swap) => isKnown(viewer, swap))
    .flatMap((swap): { swap: Swap; part: SwapPart }[] => swap.parts.map((part) => ({ swap, part })))
    .find(({ part }) => part.requestKey === key);
  if (!found) throw new Refusal(404);
  return { viewer, ...found };
}

function decision(status: Swap['status'], decide: (swap: Swap) => void) {
  return inCompany((question) => {
    const { viewer, swap } = swapNamed(question);
    if (!isOpen(swap)) throw decidedMeanwhile();
    if (swap.status !== status || !isMyTurn(viewer, swap)) throw new Refusal(403);
    decide(swap);
  });
}

const decidedMeanwhile = () =>
  new Refusal(400, { ModelState: { '': ['This swap has been decided already.'] } });
