import type { SwapBundle, SwapSubmitResponse } from '../state';
import { SwapEntryRow } from './SwapEntryRow';

/** What speaks against each assignment of a swap, by their keys. */
export type SwapErrors = NonNullable<SwapSubmitResponse['Data']>[string];

type SwapEntryRowsProps = {
  swapBundle: SwapBundle;
  errors?: SwapErrors;
} & Pick<Parameters<typeof SwapEntryRow>[0], 'isClassic' | 'isWithinButton'>;

/** The assignment that is given away, and the one that is had in return. */
export function SwapEntryRows({ swapBundle, errors, ...look }: SwapEntryRowsProps) {
  return swapBundle.Swaps.map((swap) => (
    <SwapEntryRow
      {...look}
      key={swap.ScheduleEntryKey}
      scheduleEntryError={errors?.[swap.ScheduleEntryKey]}
      swap={swap}
    />
  ));
}

/** A swap is blocked by what speaks against its first assignment. */
export const isBlocked = ({ Swaps: [swap] }: SwapBundle, errors: SwapErrors = {}) =>
  swap !== undefined && errors[swap.ScheduleEntryKey] !== undefined;
