import type { CompanyDateConventions } from 'app/foundation/dates';
import { fullNameOf } from 'app/foundation/sharedTypes';
import { describeTime, nameEntry } from 'app/schedule';
import type { SwapBundle } from '../state';
import { errorsOf, isBlocked, type SwapErrors } from './swapErrors';

/** Everything that decides about a swap, in words. */
export function describeSwap(
  swapBundle: SwapBundle,
  company: CompanyDateConventions,
  errors?: SwapErrors,
): string {
  const { Swaps } = swapBundle;
  const reasons = errorsOf(swapBundle, errors);
  const shifts = Swaps.flatMap((swap, index) => {
    const { OldStaffMember: from, NewStaffMember: to } = swap;
    return [
      nameEntry(swap, company),
      describeTime(swap, company.TimeFormat ?? undefined),
      `from ${fullNameOf(from)} to ${fullNameOf(to)}`,
      reasons[index]?.[0]?.Message,
    ];
  });
  const kind = swapKindText(Swaps.length > 1, isBlocked(swapBundle, errors));
  return [kind, Swaps[0]?.Status, ...shifts].filter(Boolean).join(', ');
}

export function swapKindText(isTwoWaySwap: boolean | undefined, isError: boolean): string {
  const kind = { true: '2-Way Swap', false: '1-Way Swap', undefined: 'Swap' }[`${isTwoWaySwap}`];
  return isError ? `Blocked: ${kind}` : kind;
}
