import type { SwapMarketSwapType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { entryApi } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, askAfresh, type Outcome, outcomeOf } from 'app/session/server';
import { refreshAfterSwap } from '../../refreshAfterSwap';
import { swapOptionsArgs } from '../../selection/swapOptionsArgs';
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
export function submitSwapMarketItems(posting: Posting): AppThunk<Promise<Outcome<Answer | null>>> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const { scheduleEntry: entry } = posting;
    const item = {
      ScheduleEntryKey: entry.ScheduleKey,
      StaffKey: entry.StaffMember?.StaffMemberKey,
      TaskKey: entry.Task.TaskKey,
      TaskShiftKey: entry.TaskShiftKey,
      Date: entry.Date,
      Note: posting.notes,
    };
    const call = Api._postJson<Answer>('swap/swapMarketCreate', {
      CompanyKey,
      SwapMarketItemCreates: [item],
      SwapMarketSwapType: posting.swapMarketSwapType,
      IsBypassShiftRemovalThreshold: posting.isBypassingThreshold,
      IsForceFirstComeFirstServed: posting.isForcingFirstCome,
    });
    const outcome = await outcomeOf(call, {
      refusalIn: (answer) =>
        answer?.Data?.[0]?.ValidationStatus?.Key === SwapMarketValidationKey.Success
          ? undefined
          : `This task cannot be sent to ${getMarketName(getState())}`,
      wasDone: () => dispatch(isPosted(CompanyKey, entry)),
    });
    dispatch(refreshAfterSwap());
    return outcome;
  };
}

/** That it isn't proves nothing: it may come later. */
function isPosted(companyKey: string, entry: SwappedEntry): AppThunk<Promise<true | undefined>> {
  return async (dispatch) => {
    const args = swapOptionsArgs(entry, companyKey);
    const { item } =
      (await dispatch(askAfresh(entryApi.endpoints.scheduleEntryDetails, args))) ?? {};
    return (item?.swapMarketItemKey && item.currentUserIsAllowedToRemoveShift) || undefined;
  };
}
