import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Shift } from '../hospital/shifts.ts';
import { firstSwaps } from './firstSwaps.ts';
import type { NewSwap, Swap } from './swap.ts';

const books = new WeakMap<Rota, Swap[]>();

/** All swaps of a company, the latest last. Made when first asked for, as its first ones need shifts. */
export function swapsOf(rota: Rota, today: string): Swap[] {
  const known = books.get(rota);
  if (known) return known;
  const swaps: Swap[] = [];
  books.set(rota, swaps);
  for (const swap of firstSwaps(rota, today)) addSwap(swaps, { ...swap, firstStatus: swap.status });
  return swaps;
}

/** None as long as nobody has asked for them. */
export const knownSwaps = (rota: Rota): readonly Swap[] => books.get(rota) ?? [];

export function addSwap(swaps: Swap[], swap: NewSwap): Swap {
  const first = swaps.length * 2;
  const parts = swap.parts.map((part, index) => ({
    requestKey: keyOf('swap', first + index + 1),
    ...part,
  }));
  const stored = { ...swap, parts };
  swaps.push(stored);
  return stored;
}

export const isOpen = ({ status }: Swap) => status.startsWith('waitsFor');

export const findPendingSwap = (swaps: Swap[], shift: Shift) =>
  swaps.find((swap) => isOpen(swap) && swap.parts.some((part) => part.shift === shift));
