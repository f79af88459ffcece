import type { AppThunk } from 'app/foundation/state';
import { entryApi, type StaffMember } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, askAfresh, type Outcome, outcomeOf } from 'app/session/server';
import { refreshAfterSwap } from '../refreshAfterSwap';
import { swapOptionsArgs } from '../selection/swapOptionsArgs';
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

export function submitSplitShift(
  split: SplitShift,
): AppThunk<Promise<Outcome<SplitShiftAnswer | null>>> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const { scheduleEntry, splitTime, first, second } = split;
    const call = Api._postJson<SplitShiftAnswer>(
      'swap/submitSplitShift',
      {
        CompanyKey,
        ScheduleKey: scheduleEntry.ScheduleKey,
        SplitTime: splitTime,
        ...halfBody('First', first),
        ...halfBody('Second', second),
      },
      { expects: ['IsValid'] },
    );
    const outcome = await outcomeOf(call, { wasDone: () => dispatch(isSplit(CompanyKey, split)) });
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

/** An assignment that ends at the split was cut there. That it doesn't proves nothing: it may come later. */
function isSplit(
  companyKey: string,
  { scheduleEntry, splitTime }: SplitShift,
): AppThunk<Promise<true | undefined>> {
  return async (dispatch) => {
    const entry = swapOptionsArgs(scheduleEntry, companyKey);
    const { item } =
      (await dispatch(askAfresh(entryApi.endpoints.scheduleEntryDetails, entry))) ?? {};
    return item?.endDateTimeLocal === splitTime || undefined;
  };
}
