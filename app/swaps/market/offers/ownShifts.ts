import { getToday } from 'app/foundation/dates';
import { AFRESH } from 'app/foundation/emptySplitApi';
import { ScheduleListItemType } from 'app/schedule/state';
import type { TwoWaySource } from '../../days/fetchTwoWaySwaps';
import { availableShiftsApi } from '../availableShiftsApi';
import { projectOffers } from './projectOffers';

/** What a person can give for a posted shift. */
export const ownShifts = (swapMarketItemKey: string): TwoWaySource => ({
  key: swapMarketItemKey,
  firstDay: getToday().formatAsYearMonthDay(),
  daysAhead: 37,
  daysFromToday: 5,
  ask: (question, company) => async (dispatch) => {
    const { initiate } = availableShiftsApi.endpoints.availableShiftsGetAvailableSwapAssignments;
    const answer = await dispatch(initiate(question, AFRESH)).unwrap();
    return {
      rows: projectOffers(answer, company, ScheduleListItemType.ScheduleEntry).map((shift) => ({
        ...shift,
        AssignmentConflictReasons: [],
      })),
      missing: answer.missing,
      conflictStaffMembers: {},
      conflictTasks: {},
    };
  },
});
