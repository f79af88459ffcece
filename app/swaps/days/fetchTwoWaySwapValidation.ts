import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { describeError } from 'app/session/server';
import { swapApi } from '../api';
import type { TwoWaySwapAction } from '../state/twoWaySwaps';
import { projectAvailableScheduleListResponse } from './projectTwoWaySwaps';

/**
 * Asks what an assignment can be traded for, from the first to the last day ("YYYY-MM-DD"). The store
 * tells how it went.
 */
export function fetchTwoWaySwapValidation(
  scheduleEntryKey: string,
  startDate: string,
  endDate: string,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const company = getSelectedCompanyOrThrow(getState());
    const tell = (action: TwoWaySwapAction) => dispatch(action);
    const meta = { requestId: generateRequestId(), scheduleEntryKey, startDate, endDate };

    tell({ type: 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_PENDING', meta });
    try {
      const args = { companyKey: company.CompanyKey, startDate, endDate, scheduleEntryKey };
      const answer = await dispatch(
        swapApi.endpoints.swapValidateSwap.initiate(args, { subscribe: false, forceRefetch: true }),
      ).unwrap();
      const payload = {
        ...projectAvailableScheduleListResponse(answer, company),
        answeredAt: Date.now(),
      };
      tell({ type: 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_FULFILLED', payload, meta });
    } catch (error) {
      tell({
        type: 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_REJECTED',
        payload: describeError(error),
        meta,
      });
    }
  };
}

/** The list is left, or begins anew: answers that are still to come don't count. */
export const resetTwoWaySwaps = (scheduleEntryKey: string): TwoWaySwapAction => ({
  type: 'RESET_TWO_WAY_SWAP_ASSIGNMENTS',
  meta: { scheduleEntryKey },
});
