import type { AppThunk } from 'app/foundation/state';
import type { StaffMember } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, type Outcome, outcomeOf } from 'app/session/server';
import { refreshAfterSwap } from '../refreshAfterSwap';

/** What becomes of one half. */
export enum SplitShiftActionType {
  Keep = 0,
  /** Offered to everybody. */
  AvailableShift = 1,
  Swap = 2,
}

export interface ShiftHalf {
  actionType: SplitShiftActionType;
  /** Who takes it. */
  staff?: Pick<StaffMember, 'StaffMemberKey'>;
  notes?: string;
  isBypassShiftRemovalThreshold: boolean;
  isForceFirstComeFirstServed: boolean;
}

export interface SplitShift {
  scheduleKey: string;
  /** Local date and 24-hour time, as `formatAsYearMonthDay24hTime` writes them. */
  splitTime: string;
  first: ShiftHalf;
  second: ShiftHalf;
}

/** Whether it was split, and otherwise what speaks against either half. */
export interface SplitShiftAnswer {
  IsValid: boolean;
  FirstShiftError?: string | null;
  SecondShiftError?: string | null;
}

export function submitSplitShift({
  scheduleKey,
  splitTime,
  first,
  second,
}: SplitShift): AppThunk<Promise<Outcome<SplitShiftAnswer | null>>> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const outcome = await outcomeOf(
      Api._postJson<SplitShiftAnswer>(
        'swap/submitSplitShift',
        {
          CompanyKey,
          ScheduleKey: scheduleKey,
          SplitTime: splitTime,
          ...halfBody('First', first),
          ...halfBody('Second', second),
        },
        { expects: ['IsValid'] },
      ),
    );
    dispatch(refreshAfterSwap());
    return outcome;
  };
}

const halfBody = (half: 'First' | 'Second', shift: ShiftHalf) => ({
  [`${half}ShiftActionType`]: shift.actionType,
  [`${half}ShiftStaffKey`]: shift.staff?.StaffMemberKey ?? null,
  [`${half}ShiftNotes`]: shift.notes ?? null,
  [`Is${half}ShiftBypassShiftRemovalThreshold`]: shift.isBypassShiftRemovalThreshold,
  [`Is${half}ShiftForceFirstComeFirstServed`]: shift.isForceFirstComeFirstServed,
});
