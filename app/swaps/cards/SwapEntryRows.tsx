import type { SwapBundle } from '../state';
import { SwapEntryRow } from './SwapEntryRow';
import type { SwapErrors } from './swapErrors';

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
