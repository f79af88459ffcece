import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Account } from '../hospital/people.ts';
import type { Shift } from '../hospital/shifts.ts';
import { addSwap, type Swap, swapsOf } from '../swaps/swapBook.ts';

type Found = {
  account: (email: string) => Account;
  rotaOf: (companyName: string) => Rota;
  today: () => string;
};

type NewSwap = Partial<Pick<Swap, 'status' | 'needsAdmin' | 'notes'>> & {
  /** Who is asked to take it, and perhaps to give one in return. */
  to: string;
  /** Their keys, as `addShift` gives them, and their days. */
  shift: { key: string; date: string };
  inReturn?: { key: string; date: string };
};

const FIRST_ADDED_KEY = 800_000_000;

/** What others do about swaps while the app runs. */
export function createSwapSteering({ account, rotaOf, today }: Found) {
  return {
    /** Gives the key of the new swap's bundle. */
    addSwap(companyName: string, { to: email, shift, inReturn, ...rest }: NewSwap): string {
      const rota = rotaOf(companyName);
      const { userKey } = account(email);
      const to = rota.staff.find((one) => one.userKey === userKey);
      const find = ({ key, date }: { key: string; date: string }): Shift | undefined =>
        rota.shiftsOn(date).find(({ shiftKey }) => shiftKey === key);
      const given = find(shift);
      const taken = inReturn && find(inReturn);
      if (!to || !given || (inReturn && !taken)) throw new Error(`Not in ${companyName}`);

      const parts = [{ shift: given, from: given.staff, to }];
      if (taken) parts.push({ shift: taken, from: to, to: given.staff });
      const swaps = swapsOf(rota, today());
      const bundleKey = keyOf('swapBundle', FIRST_ADDED_KEY + swaps.length);
      addSwap(swaps, {
        status: 'waitsForStaff',
        needsAdmin: false,
        notes: [],
        ...rest,
        bundleKey,
        parts,
      });
      return bundleKey;
    },
    /** As the other one would, or an administrator. */
    changeSwap(companyName: string, bundleKey: string, changes: Partial<Swap>) {
      const swap = swapsOf(rotaOf(companyName), today()).find((one) => one.bundleKey === bundleKey);
      if (!swap) throw new Error(`${companyName} has no swap ${bundleKey}`);
      Object.assign(swap, changes);
    },
  };
}
