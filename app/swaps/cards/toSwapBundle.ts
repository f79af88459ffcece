import { SwapDisplayStatusType, type SwapType } from 'app/foundation/sharedTypes';
import type { StaffMember } from 'app/schedule/state';
import type { CreateSwapEntry, SwapBundle, SwapItem, SwappedEntry } from '../state';

const UNKNOWN: StaffMember = {
  StaffMemberKey: '',
  FirstName: '',
  LastName: '',
  Abbreviation: '',
};

/** A swap of the cart, as cards show it. `configuredSwapType` says who keeps the credit. */
export function toSwapBundle(entry: CreateSwapEntry, configuredSwapType?: SwapType): SwapBundle {
  const { bundleKey, scheduleEntry, twoWayScheduleEntry, newStaff, notes } = entry;
  const giver = scheduleEntry.StaffMember ?? UNKNOWN;
  const swap = (
    { ScheduleKey = '', ...shift }: SwappedEntry,
    OldStaffMember: StaffMember,
    NewStaffMember: StaffMember,
  ): SwapItem => ({
    ...shift,
    RequestKey: '',
    BundleKey: bundleKey,
    ScheduleEntryKey: ScheduleKey,
    OldStaffMember,
    NewStaffMember,
    SwapDisplayStatus: SwapDisplayStatusType.Invalid,
    Status: '',
    SwapType: configuredSwapType ?? shift.SwapType,
    Note: notes,
  });
  const Swaps = [swap(scheduleEntry, giver, newStaff)];
  if (twoWayScheduleEntry) Swaps.push(swap(twoWayScheduleEntry, newStaff, giver));
  return { BundleKey: bundleKey, Swaps };
}
