import { getLocalDateOnly } from 'app/foundation/dates';
import type { SwapMarketSwapType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { changeRecord, type Outcome } from 'app/session/server';
import { refreshAfterSwap } from '../../refreshAfterSwap';
import { readAssignment } from '../../selection/assignmentArgs';
import type { SwappedEntry } from '../../state';
import { getMarketName } from '../marketName';

enum SwapMarketValidationKey {
  NotValidated = 0,
  FailedAlreadyExists = 1,
  FailedNoLongerExists = 2,
  Success = 3,
}

export interface Posting {
  scheduleEntry: SwappedEntry & { TaskShiftKey?: string };
  notes: string;
  swapMarketSwapType: SwapMarketSwapType;
  isBypassingThreshold: boolean;
  isForcingFirstCome: boolean;
}

type Answer = { Data?: { ValidationStatus?: { Key?: SwapMarketValidationKey } }[] | null };

/** Offers an assignment of one's own to everybody. */
export function submitSwapMarketItems({
  scheduleEntry: entry,
  ...posting
}: Posting): AppThunk<Promise<Outcome<Answer | null>>> {
  return (dispatch, getState) => {
    const item = {
      ScheduleEntryKey: entry.ScheduleKey,
      StaffKey: entry.StaffMember?.StaffMemberKey,
      TaskKey: entry.Task.TaskKey,
      TaskShiftKey: entry.TaskShiftKey,
      Date: entry.Date,
      Note: posting.notes,
    };
    const body = {
      SwapMarketItemCreates: [item],
      SwapMarketSwapType: posting.swapMarketSwapType,
      IsBypassShiftRemovalThreshold: posting.isBypassingThreshold,
      IsForceFirstComeFirstServed: posting.isForcingFirstCome,
    };
    // Another company may be open once it's refused, with another name for its market.
    const market = getMarketName(getState());
    const change = changeRecord({
      path: 'swap/swapMarketCreate',
      body,
      refusalIn: (answer: Answer | null) =>
        answer?.Data?.[0]?.ValidationStatus?.Key === SwapMarketValidationKey.Success
          ? undefined
          : `This task cannot be sent to ${market}`,
      read: readAssignment(entry),
      isDone: (found) =>
        Boolean(found?.item?.swapMarketItemKey && found.item.currentUserIsAllowedToRemoveShift),
      once: `post ${entry.ScheduleKey} ${getLocalDateOnly(entry.Date)} ${posting.swapMarketSwapType}`,
      refresh: refreshAfterSwap,
    });
    return dispatch(change);
  };
}
