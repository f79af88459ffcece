import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';
import { conflictsOf } from './conflicts.ts';
import type { NewSwap, SwapStatus } from './swap.ts';

const DAYS_TO_SEARCH = 28;

/** What colleagues offer everybody who can sign in: a shift, and a trade. One more was turned down. */
export function firstSwaps(rota: Rota, today: string): NewSwap[] {
  const taken = new Set<Shift>();
  const isFree = (shift: Shift) => !taken.has(shift) && shift.task.isCredit;

  const offerTo = (person: StaffMember, isTrade: boolean, status: SwapStatus): NewSwap[] => {
    for (let inDays = 2; inDays < DAYS_TO_SEARCH; inDays++) {
      const shifts = rota.shiftsOn(dateOf(dayNumber(today) + inDays)).filter(isFree);
      const inReturn = isTrade ? shifts.find(({ staff }) => staff === person) : undefined;
      const offered = shifts.find(
        (shift) =>
          !shift.staff.userKey &&
          !shift.staff.isOpenShift &&
          !conflictsOf(rota, person, shift, inReturn).length,
      );
      if (!offered || (isTrade && !inReturn)) continue;
      for (const shift of [offered, inReturn]) if (shift) taken.add(shift);
      const from = offered.staff;
      const bundleKey = keyOf('swapBundle', taken.size);
      const parts = [{ shift: offered, from, to: person }];
      if (inReturn) parts.push({ shift: inReturn, from: person, to: from });
      return [{ bundleKey, parts, status, needsAdmin: false, notes: [] }];
    }
    return [];
  };

  return rota.staff
    .filter(({ userKey }) => userKey)
    .flatMap((person) => [
      ...offerTo(person, false, 'rejectedByStaff'),
      ...offerTo(person, false, 'waitsForStaff'),
      ...offerTo(person, true, 'waitsForStaff'),
    ]);
}
