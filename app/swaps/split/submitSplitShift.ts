import { writeDate } from 'app/foundation/dates';
import type { AppThunk } from 'app/foundation/state';
import type { StaffMember } from 'app/schedule/state';
import { changeRecord, type Outcome } from 'app/session/server';
import { refreshAfterSwap } from '../refreshAfterSwap';
import { readAssignment } from '../selection/assignmentArgs';
import type { SwappedEntry } from '../state';

/** What becomes of one half. */
export enum SplitShiftActionType {
  Keep = 0,
  /** Offered to everybody. */
  AvailableShift = 1,
  Swap = 2,
}

export interface ShiftHalf {
  /** Undefined until the person has chosen. */
  actionType?: SplitShiftActionType;
  /** Who takes it. */
  staff?: StaffMember;
  notes?: string;
  isBypassShiftRemovalThreshold: boolean;
  isForceFirstComeFirstServed: boolean;
}

export interface SplitShift {
  scheduleEntry: SwappedEntry;
  /** Local date and 24-hour time, as `formatAsYearMonthDay24hTime` writes them. */
  splitTime: string;
  first: ShiftHalf;
  second: ShiftHalf;
}

/** Whether it was split, and otherwise what speaks against either half. */
interface SplitShiftAnswer {
  IsValid: boolean;
  FirstShiftError?: string | null;
  SecondShiftError?: string | null;
}

export function submitSplitShift({
  scheduleEntry,
  splitTime,
  first,
  second,
}: SplitShift): AppThunk<Promise<Outcome<SplitShiftAnswer | null>>> {
  const body = {
    ScheduleKey: scheduleEntry.ScheduleKey,
    SplitTime: splitTime,
    ...halfBody('First', first),
    ...halfBody('Second', second),
  };
  return changeRecord({
    path: 'swap/submitSplitShift',
    body,
    expects: ['IsValid'],
    read: readAssignment(scheduleEntry),
    // An assignment that ends at the split was cut there.
    isDone: (found) =>
      writeDate(found?.item?.endDateTimeLocal, (end) => end.formatAsYearMonthDay24hTime()) ===
      splitTime,
    once: JSON.stringify({ ...body, FirstShiftNotes: null, SecondShiftNotes: null }),
    refresh: refreshAfterSwap,
  });
}

const halfBody = (half: 'First' | 'Second', shift: ShiftHalf) => ({
  [`${half}ShiftActionType`]: shift.actionType,
  [`${half}ShiftStaffKey`]: shift.staff?.StaffMemberKey ?? null,
  [`${half}ShiftNotes`]: shift.notes ?? null,
  [`Is${half}ShiftBypassShiftRemovalThreshold`]: shift.isBypassShiftRemovalThreshold,
  [`Is${half}ShiftForceFirstComeFirstServed`]: shift.isForceFirstComeFirstServed,
});
