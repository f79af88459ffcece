import { SwapMarketType } from 'app/foundation/sharedTypes';
import type { CreateSwapEntry } from '../state';

/** Who comes first has the shift at once, unless they offer one in return or an administrator has to agree. */
export function wordsAfterOffer({
  scheduleEntry: { SwapMarketType: type, IsApplyForShiftRequireAdminApproval: needsAdmin },
  twoWayScheduleEntry,
}: Pick<CreateSwapEntry, 'scheduleEntry' | 'twoWayScheduleEntry'>): string {
  const isTheirs = type === SwapMarketType.FirstComeFirstServe && !needsAdmin;
  return isTheirs && !twoWayScheduleEntry ? 'Shift Picked Up' : 'Swap Offer Submitted';
}
