import { keyOf } from '../hospital/keys.ts';
import type { Shift } from '../hospital/shifts.ts';
import { carryOut, isDecidedByAdmin } from '../swaps/carryOut.ts';
import { ConflictAction, conflictsOf } from '../swaps/conflicts.ts';
import {
  type Application,
  close,
  isOpen,
  isWaiting,
  MarketType,
  type Note,
  type Posting,
  SwapType,
} from '../swaps/postings.ts';
import { Refusal } from '../web/answer.ts';
import type { MarketViewer } from './marketViewer.ts';

type Wish = { inReturn?: Shift; isEscalated: boolean; notes: Note[] };

/** What speaks against it, or nothing when the application was taken. */
export function applyFor(viewer: MarketViewer, posting: Posting, wish: Wish): string[] {
  const { ownStaff, rota, isMine, isListed, myApplication, isOwn, isSwappable } = viewer;
  const { shift, from, swapType, applications } = posting;
  const { inReturn, isEscalated, notes } = wish;
  if (!ownStaff || isMine(posting) || !isListed(posting)) {
    return ['This shift is no longer available.'];
  }
  const earlier = myApplication(posting);
  if (earlier && isWaiting(earlier)) return ['You have asked for this shift already.'];
  const isTrade = swapType === SwapType.twoWay;
  if (isTrade && !(inReturn && isOwn(inReturn) && isSwappable(inReturn))) {
    return ['The assignment that you offer can no longer be swapped.'];
  }

  const conflicts = conflictsOf(rota, ownStaff, shift, inReturn);
  if (inReturn) conflicts.push(...conflictsOf(rota, from, inReturn, shift));
  const blocking = conflicts.filter((one) => one.conflictAction === ConflictAction.block);
  if (blocking.length) return blocking.map(({ words }) => words);
  if (conflicts.length && !isEscalated) return conflicts.map(({ words }) => words);

  const parts = [{ shift, from, to: ownStaff }];
  if (inReturn) parts.push({ shift: inReturn, from: ownStaff, to: from });
  const number = Number(posting.itemKey.slice(-8)) * 1000 + applications.length;
  const application: Application = {
    requestKey: keyOf('application', number),
    staff: ownStaff,
    parts,
    status: 'waitsForStaff',
    needsAdmin: conflicts.length > 0 || isDecidedByAdmin(shift.task),
    notes,
  };
  applications.push(application);
  if (isChosenAtOnce(posting)) choose(posting, application);
  return [];
}

/** Colleagues who can't sign in take whoever comes first. */
const isChosenAtOnce = ({ marketType, from }: Posting) =>
  marketType === MarketType.firstCome || (marketType === MarketType.poster && !from.userKey);

/** The shift changes hands, unless an administrator has to agree as well. */
export function choose(posting: Posting, application: Application, isAdmin = false) {
  if (!isOpen(posting) || !isWaiting(application)) {
    throw new Refusal(400, { ModelState: { '': ['This shift is no longer available.'] } });
  }
  if (application.needsAdmin && !isAdmin) {
    application.status = 'waitsForAdmin';
    return;
  }
  carryOut(application);
  close(posting, false);
}
