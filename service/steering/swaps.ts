import { keyOf } from '../hospital/keys.ts';
import type { Swap } from '../swaps/swap.ts';
import { addSwap, swapsOf } from '../swaps/swapBook.ts';
import { type Finder, found, type ShiftName } from './finder.ts';

type NewSwap = Partial<Pick<Swap, 'status' | 'needsAdmin' | 'notes'>> & {
  /** Who is asked to take it, and perhaps to give one in return. */
  to: string;
  shift: ShiftName;
  inReturn?: ShiftName;
};

const FIRST_ADDED_KEY = 800_000_000;

/** What others do about swaps while the app runs. */
export function createSwapSteering({ rotaOf, staffOf, shiftNamed, today }: Finder) {
  return {
    /** Gives the key of the new swap's bundle. */
    addSwap(companyName: string, { to: email, shift, inReturn, ...rest }: NewSwap): string {
      const to = staffOf(email, companyName);
      const given = shiftNamed(companyName, shift);
      const taken = inReturn && shiftNamed(companyName, inReturn);
      const parts = [{ shift: given, from: given.staff, to }];
      if (taken) parts.push({ shift: taken, from: to, to: given.staff });
      const swaps = swapsOf(rotaOf(companyName), today());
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
      Object.assign(found(swap, `swap ${bundleKey}`), changes);
    },
  };
}
