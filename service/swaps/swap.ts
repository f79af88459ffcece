import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';

export type SwapStatus =
  | 'waitsForStaff'
  | 'waitsForAdmin'
  | 'approved'
  | 'rejectedByStaff'
  | 'rejectedByAdmin'
  | 'canceled';

/** One shift that changes hands. */
export type SwapPart = { requestKey: string; shift: Shift; from: StaffMember; to: StaffMember };

/** A shift given away, or two traded: whoever offers it gives away the first part's. */
export type Swap = {
  bundleKey: string;
  parts: SwapPart[];
  status: SwapStatus;
  needsAdmin: boolean;
  notes: string[];
  /** Of a swap that was there before the service started: nobody gets a notice of that. */
  firstStatus?: SwapStatus;
};

export type NewSwap = Omit<Swap, 'parts'> & { parts: Omit<SwapPart, 'requestKey'>[] };
