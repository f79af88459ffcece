import type { CompanyQuestion } from '../calls/endpoint.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Shift } from '../hospital/shifts.ts';
import { Refusal } from '../web/answer.ts';
import { goOn, isDecidedByAdmin } from './carryOut.ts';
import { ConflictAction, conflictsOf } from './conflicts.ts';
import { post, postingsOf } from './postings.ts';
import { addSwap } from './swapBook.ts';
import { type Swapper, swapper } from './swapper.ts';

const Action = { keep: 0, offerToAll: 1, swap: 2 } as const;

const FIRST_SPLIT_KEY = 700_000_000;

/** Cuts the shift in two, whatever then becomes of the halves. */
export function splitShift(question: CompanyQuestion) {
  const { body } = question;
  const viewer = swapper(question);
  const shift = viewer.shiftNamed(body('ScheduleKey'));
  if (!shift || !viewer.isOwn(shift)) throw new Refusal(404);
  const time = `${body('SplitTime').replace(' ', 'T').slice(0, 16)}:00`;
  if (!shift.start || !shift.end || time <= shift.start || time >= shift.end) {
    throw new Refusal(400, { ModelState: { SplitTime: ['The shift has no such time.'] } });
  }

  const isOver = !viewer.isSwappable(shift) ? 'This assignment can no longer be split.' : undefined;
  const first = { ...shift, end: time };
  const second = { ...shift, start: time, date: time.slice(0, 10) };
  const firstError = isOver ?? errorOf(question, viewer, 'First', first, shift);
  const secondError = isOver ?? errorOf(question, viewer, 'Second', second, shift);
  if (firstError || secondError) {
    return { IsValid: false, FirstShiftError: firstError, SecondShiftError: secondError };
  }

  shift.end = time;
  const shifts = viewer.rota.shiftsOn(second.date);
  second.shiftKey = keyOf('shift', FIRST_SPLIT_KEY + Number(shift.shiftKey.slice(-8)));
  shifts.push(second);
  passOn(question, viewer, 'First', shift);
  passOn(question, viewer, 'Second', second);
  return { IsValid: true, FirstShiftError: null, SecondShiftError: null };
}

type Half = 'First' | 'Second';

const takerOf = ({ optionalBody }: CompanyQuestion, { rota }: Swapper, half: Half) =>
  rota.staff.find(({ staffKey }) => staffKey === optionalBody(`${half}ShiftStaffKey`));

const conflictsOfHalf = (
  question: CompanyQuestion,
  viewer: Swapper,
  half: Half,
  shift: Shift,
  whole?: Shift,
) => {
  const taker = takerOf(question, viewer, half);
  return taker ? conflictsOf(viewer.rota, taker, shift, whole) : [];
};

function errorOf(
  question: CompanyQuestion,
  viewer: Swapper,
  half: Half,
  shift: Shift,
  whole: Shift,
): string | undefined {
  if (question.body<number>(`${half}ShiftActionType`) !== Action.swap) return undefined;
  if (!takerOf(question, viewer, half)) return 'Choose somebody who takes it.';
  return conflictsOfHalf(question, viewer, half, shift, whole).find(
    ({ conflictAction }) => conflictAction === ConflictAction.block,
  )?.words;
}

function passOn(question: CompanyQuestion, viewer: Swapper, half: Half, shift: Shift) {
  const note = question.optionalBody(`${half}ShiftNotes`)?.trim();
  switch (question.body<number>(`${half}ShiftActionType`)) {
    case Action.offerToAll:
      post(postingsOf(viewer.rota, viewer.today), shift);
      break;
    case Action.swap: {
      const to = takerOf(question, viewer, half);
      if (!to) break;
      const swap = addSwap(viewer.swaps, {
        bundleKey: keyOf('swapBundle', FIRST_SPLIT_KEY + viewer.swaps.length),
        parts: [{ shift, from: shift.staff, to }],
        status: 'waitsForStaff',
        needsAdmin:
          isDecidedByAdmin(shift.task) || conflictsOfHalf(question, viewer, half, shift).length > 0,
        notes: note ? [note] : [],
      });
      goOn(swap);
    }
  }
}
