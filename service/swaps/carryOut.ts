import type { Task } from '../hospital/tasks.ts';
import { Refusal } from '../web/answer.ts';
import type { Swap, SwapPart } from './swap.ts';

/** Shifts of the operating rooms change hands at once, those of intensive care need an administrator. */
const isDecidedByStaff = ({ unit }: Task) => unit !== 'OR';
export const isDecidedByAdmin = ({ unit }: Task) => unit === 'ICU';

/** Goes as far as it can without anybody. Colleagues who can't sign in agree to everything. */
export function goOn(swap: Swap) {
  if (swap.status === 'waitsForStaff') {
    const taker = swap.parts[0]?.to;
    if (taker?.userKey && swap.parts.some(({ shift }) => isDecidedByStaff(shift.task))) return;
    swap.status = 'waitsForAdmin';
  }
  if (swap.status === 'waitsForAdmin' && !swap.needsAdmin) carryOut(swap);
}

type Trade = { parts: Omit<SwapPart, 'requestKey'>[]; status: Swap['status'] };

/** From now on each has the other's shift. */
export function carryOut(swap: Trade) {
  if (swap.parts.some(({ shift, from }) => shift.staff !== from)) {
    const message = 'One of the assignments has changed hands meanwhile.';
    throw new Refusal(400, { ModelState: { '': [message] } });
  }
  for (const { shift, to } of swap.parts) shift.staff = to;
  swap.status = 'approved';
}
