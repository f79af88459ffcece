import type { CompanyQuestion } from '../calls/endpoint.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';
import { goOn, isDecidedByAdmin } from './carryOut.ts';
import { ConflictAction, conflictsOf } from './conflicts.ts';
import { addSwap } from './swapBook.ts';
import { type Swapper, swapper } from './swapper.ts';

export type SwapRequest = {
  BundleKey: string;
  ScheduleKey: string;
  NewStaffKey: string | null;
  TwoWayScheduleKey: string | null;
  notes?: string;
};

type Problem = { shiftKey: string; words: string; isBlocking: boolean };

const GONE = 'This assignment can no longer be swapped.';

/** All of them, or none as long as one is refused. */
export function submitSwaps(
  question: CompanyQuestion,
  requests: SwapRequest[],
  isEscalated: boolean,
) {
  const viewer = swapper(question);
  const wishes = requests.map((request) => readWish(viewer, request));
  const problems = wishes.map((wish) => problemsOf(viewer, wish, wishes));
  const all = problems.flat();
  const isBlocked = all.some(({ isBlocking }) => isBlocking);
  if (isBlocked || (all.length && !isEscalated)) {
    const told = problems.map((list) => (isBlocked ? list.filter((one) => one.isBlocking) : list));
    return {
      IsValid: false,
      ErrorCode: isBlocked ? '' : 'AggregateWarning',
      Data: Object.fromEntries(
        requests.flatMap(({ BundleKey }, index) =>
          told[index]?.length ? [[BundleKey, byShift(told[index])]] : [],
        ),
      ),
    };
  }

  wishes.forEach(({ request, shift, to, inReturn }, index) => {
    if (!shift || !to) return;
    const parts = [{ shift, from: shift.staff, to }];
    if (inReturn) parts.push({ shift: inReturn, from: to, to: shift.staff });
    const note = request.notes?.trim();
    const { firstName, lastName } = question.account;
    const swap = addSwap(viewer.swaps, {
      bundleKey: request.BundleKey,
      parts,
      status: 'waitsForStaff',
      needsAdmin: Boolean(problems[index]?.length) || isDecidedByAdmin(shift.task),
      notes: note ? [`${firstName} ${lastName}: ${note}`] : [],
    });
    goOn(swap);
  });
  return { IsValid: true, ErrorCode: '', Data: {} };
}

type Wish = { request: SwapRequest; shift?: Shift; to?: StaffMember; inReturn?: Shift };

function readWish({ rota, shiftNamed }: Swapper, request: SwapRequest): Wish {
  return {
    request,
    shift: shiftNamed(request.ScheduleKey),
    to: rota.staff.find(({ staffKey }) => staffKey === request.NewStaffKey),
    inReturn: request.TwoWayScheduleKey ? shiftNamed(request.TwoWayScheduleKey) : undefined,
  };
}

function problemsOf(
  { rota, isOwn, isSwappable }: Swapper,
  { request, shift, to, inReturn }: Wish,
  wishes: Wish[],
): Problem[] {
  const { ScheduleKey, TwoWayScheduleKey } = request;
  const gone = (shiftKey: string) => [{ shiftKey, words: GONE, isBlocking: true }];
  const isTwice = wishes.filter((wish) => wish.shift === shift).length > 1;
  if (!shift || !to || !isOwn(shift) || !isSwappable(shift) || isTwice) return gone(ScheduleKey);
  if (TwoWayScheduleKey && (inReturn?.staff !== to || !isSwappable(inReturn))) {
    return gone(TwoWayScheduleKey);
  }
  const problems = (staff: StaffMember, taken: Shift, given?: Shift) =>
    conflictsOf(rota, staff, taken, given).map(({ words, conflictAction }) => ({
      shiftKey: taken.shiftKey,
      words,
      isBlocking: conflictAction === ConflictAction.block,
    }));
  return [
    ...problems(to, shift, inReturn),
    ...(inReturn ? problems(shift.staff, inReturn, shift) : []),
  ];
}

const byShift = (problems: Problem[] = []) =>
  Object.fromEntries(
    problems.map(({ shiftKey }) => [
      shiftKey,
      problems.filter((one) => one.shiftKey === shiftKey).map(({ words }) => ({ Message: words })),
    ]),
  );
