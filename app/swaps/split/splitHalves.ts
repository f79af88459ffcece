import type { ScheduleEntryDetail } from 'app/schedule/state';
import type { SwappedEntry } from '../state';

/** The assignment that is cut, or a half of it, with what its person may do about it. */
export type SplitEntry = SwappedEntry &
  Pick<ScheduleEntryDetail, 'CurrentUserCanSendToSwapMarket' | 'CurrentUserIsAllowedToSwap'>;

/** Both are the whole as long as there is no cut. */
export const halvesOf = (entry: SplitEntry, splitTime: string | undefined) => ({
  first: { ...entry, EndDateTimeLocal: splitTime ?? entry.EndDateTimeLocal },
  second: { ...entry, StartDateTimeLocal: splitTime ?? entry.StartDateTimeLocal },
});
