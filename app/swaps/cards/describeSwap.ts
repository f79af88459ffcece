import { type CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import { fullNameOf } from 'app/foundation/sharedTypes';
import type { SwapBundle } from '../state';
import { swapKindText } from './SwapCardHeader';

/** Everything that decides about a swap, in words. */
export function describeSwap({ Swaps }: SwapBundle, company: CompanyDateConventions): string {
  const shifts = Swaps.map(
    ({ Date: date, Task: task, OldStaffMember: from, NewStaffMember: to }) => {
      const day = new DozaraDate(date).formatAsLongMonthDayAndYearForCompany(company);
      const name = task.Name || task.Abbreviation;
      return `${name} on ${day} from ${fullNameOf(from)} to ${fullNameOf(to)}`;
    },
  );
  return [swapKindText(Swaps.length > 1, false), Swaps[0]?.Status, ...shifts]
    .filter(Boolean)
    .join(', ');
}
