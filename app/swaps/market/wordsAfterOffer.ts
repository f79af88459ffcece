import { SwapMarketType } from 'app/foundation/sharedTypes';
import type { CreateSwapEntry } from '../state';

/** Who comes first has the shift at once, unless they offer one in return or an administrator has to agree. */
export function wordsAfterOffer({
  scheduleEntry: { SwapMarketType: type, IsApplyForShiftRequireAdminApproval: needsAdmin },
  twoWayScheduleEntry,
}: Pick<CreateSwapEntry, 'scheduleEntry' | 'twoWayScheduleEntry'>): string {
  if (twoWayScheduleEntry) return 'Swap Offer Submitted';
  const isTheirs = type === SwapMarketType.FirstComeFirstServe && !needsAdmin;
  return isTheirs ? 'Shift Picked Up' : 'Application Submitted';
}
