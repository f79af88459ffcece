import { AFRESH } from 'app/foundation/emptySplitApi';
import { swapApi } from '../api';
import type { SwappedEntry } from '../state';
import type { TwoWaySource } from './fetchTwoWaySwaps';
import { projectAvailableScheduleListResponse } from './projectTwoWaySwaps';

/** What an assignment of one's own can be traded for. */
export const colleaguesShifts = ({
  ScheduleKey: scheduleEntryKey = '',
  Date: firstDay,
}: Pick<SwappedEntry, 'ScheduleKey' | 'Date'>): TwoWaySource => ({
  key: scheduleEntryKey,
  firstDay,
  daysAhead: 14,
  ask: (question, company) => async (dispatch) => {
    const { initiate } = swapApi.endpoints.swapValidateSwap;
    const call = initiate({ ...question, scheduleEntryKey }, AFRESH);
    return projectAvailableScheduleListResponse(await dispatch(call).unwrap(), company);
  },
});
