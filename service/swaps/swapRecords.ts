import type { Rota } from '../hospital/hospital.ts';
import { hoursOf, type Shift } from '../hospital/shifts.ts';
import type { Task } from '../hospital/tasks.ts';
import { olderItem } from '../schedule/olderItem.ts';
import { olderStaffMember } from '../schedule/records.ts';
import { viewsOf } from '../schedule/views.ts';
import type { Swap, SwapPart } from './swap.ts';
import { isOpen } from './swapBook.ts';
import { isMyTurn, type Swapper } from './swapper.ts';

const Status = {
  approved: 0,
  rejectedByAdmin: 1,
  rejectedByStaff: 2,
  waitsForMeAsStaff: 3,
  waitsForMeAsAdmin: 4,
  waitsForStaff: 5,
  waitsForAdmin: 8,
  canceled: 9,
} as const;

const WORDS: Record<keyof typeof Status, string> = {
  approved: 'Approved',
  rejectedByAdmin: 'Rejected by Admin',
  rejectedByStaff: 'Rejected by Staff',
  waitsForMeAsStaff: 'Pending My Approval',
  waitsForMeAsAdmin: 'Pending My Approval as Admin',
  waitsForStaff: 'Pending Staff Approval',
  waitsForAdmin: 'Pending Admin Approval',
  canceled: 'Canceled',
};

export const bundleRecord = (viewer: Swapper, swap: Swap) => ({
  BundleKey: swap.bundleKey,
  Swaps: swap.parts.map((part) => swapRecord(viewer, swap, part)),
});

export function swapRecord(viewer: Swapper, swap: Swap, { requestKey, shift, from, to }: SwapPart) {
  const status = statusFor(viewer, swap);
  const { StaffMember: _, ScheduleKey, ...item } = olderItem(viewer.company, shift);
  return {
    ...item,
    ScheduleEntryKey: ScheduleKey,
    RequestKey: requestKey,
    BundleKey: swap.bundleKey,
    OldStaffMember: olderStaffMember(from),
    NewStaffMember: olderStaffMember(to),
    SwapDisplayStatus: Status[status],
    Status: WORDS[status],
    HasNote: swap.notes.length > 0,
    Note: swap.notes.join('<br/>'),
    Credit: hoursOf(shift),
    SwapType: 1,
    IsCancelable: isCancelable(viewer, swap),
    ScheduleViews: viewsOfShift(viewer.rota, shift).map((view) => ({
      ScheduleViewKey: view.scheduleViewKey,
      Abbreviation: view.abbreviation,
    })),
    Locations: shift.task.locations
      .filter(({ locationKey }) => locationKey === shift.locationKey)
      .map(({ locationKey, name }) => ({ LocationKey: locationKey, Name: name })),
  };
}

export const viewsOfTask = (rota: Rota, { unit }: Task) =>
  viewsOf(rota).filter(({ abbreviation }) => abbreviation === unit);
export const viewsOfShift = (rota: Rota, { task }: Shift) => viewsOfTask(rota, task);

/** Whoever offered it can take it back until it's decided. */
const isCancelable = ({ ownStaff }: Swapper, swap: Swap) =>
  isOpen(swap) && swap.parts[0]?.from === ownStaff;

function statusFor(viewer: Swapper, swap: Swap): keyof typeof Status {
  if (!isMyTurn(viewer, swap)) return swap.status;
  return swap.status === 'waitsForStaff' ? 'waitsForMeAsStaff' : 'waitsForMeAsAdmin';
}
