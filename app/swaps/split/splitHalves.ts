import { getLocalDateOnly } from 'app/foundation/dates';
import type { ScheduleEntryDetail } from 'app/schedule/state';
import type { SwappedEntry } from '../state';

/** The assignment that is cut, or a half of it, with what its person may do about it. */
export type SplitEntry = SwappedEntry &
  Pick<ScheduleEntryDetail, 'CurrentUserCanSendToSwapMarket' | 'CurrentUserIsAllowedToSwap'>;

/** Both are the whole as long as there is no cut. The second may begin on the next day. */
export function halvesOf(entry: SplitEntry, splitTime: string | undefined) {
  if (splitTime === undefined) return { first: entry, second: entry };
  return {
    first: { ...entry, EndDateTimeLocal: splitTime },
    second: { ...entry, Date: getLocalDateOnly(splitTime), StartDateTimeLocal: splitTime },
  };
}
