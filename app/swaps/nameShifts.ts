import { fullNameOf } from 'app/foundation/sharedTypes';
import { nameEntry } from 'app/schedule';
import type { StaffMember } from 'app/schedule/state';
import type { Company } from 'app/session/companies';
import type { CreateSwapEntry, SwappedEntry } from './state';

/** A colleague's. Two of them may give away the same task on the same day. */
export const nameShiftOf = (
  staff: StaffMember | undefined,
  shift: Pick<SwappedEntry, 'Task' | 'Date'>,
  company: Company,
): string => [nameEntry(shift, company), staff && fullNameOf(staff)].filter(Boolean).join(', ');

/** Those of a cart go by the first. */
export function nameSwaps(
  [first, ...others]: readonly CreateSwapEntry[],
  company: Company,
): string | undefined {
  if (!first) return undefined;
  const name = nameEntry(first.scheduleEntry, company);
  return others.length ? `${name} and ${others.length} more` : name;
}
