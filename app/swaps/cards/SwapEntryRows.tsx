import type { SwapBundle } from '../state';
import { SwapEntryRow } from './SwapEntryRow';
import { errorsOf, type SwapErrors } from './swapErrors';

type SwapEntryRowsProps = {
  swapBundle: SwapBundle;
  errors?: SwapErrors;
} & Pick<Parameters<typeof SwapEntryRow>[0], 'isClassic' | 'isWithinButton'>;

/** The assignment that is given away, and the one that is had in return. */
export function SwapEntryRows({ swapBundle, errors, ...look }: SwapEntryRowsProps) {
  const reasons = errorsOf(swapBundle, errors);
  return swapBundle.Swaps.map((swap, index) => (
    <SwapEntryRow
      {...look}
      key={swap.ScheduleEntryKey}
      scheduleEntryError={reasons[index]}
      swap={swap}
    />
  ));
}
