import { type CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import { fullNameOf } from 'app/foundation/sharedTypes';
import type { SwapBundle } from '../state';
import { isBlocked, type SwapErrors } from './swapErrors';

/** Everything that decides about a swap, in words. */
export function describeSwap(
  swapBundle: SwapBundle,
  company: CompanyDateConventions,
  errors: SwapErrors = {},
): string {
  const { Swaps } = swapBundle;
  const shifts = Swaps.flatMap(
    ({
      Date: date,
      Task: task,
      OldStaffMember: from,
      NewStaffMember: to,
      ScheduleEntryKey: key,
    }) => {
      const day = new DozaraDate(date).formatAsLongMonthDayAndYearForCompany(company);
      const name = task.Name || task.Abbreviation;
      const shift = `${name} on ${day} from ${fullNameOf(from)} to ${fullNameOf(to)}`;
      return [shift, errors[key]?.[0]?.Message];
    },
  );
  const kind = swapKindText(Swaps.length > 1, isBlocked(swapBundle, errors));
  return [kind, Swaps[0]?.Status, ...shifts].filter(Boolean).join(', ');
}

export function swapKindText(isTwoWaySwap: boolean | undefined, isError: boolean): string {
  const kind = { true: '2-Way Swap', false: '1-Way Swap', undefined: 'Swap' }[`${isTwoWaySwap}`];
  return isError ? `Blocked: ${kind}` : kind;
}
