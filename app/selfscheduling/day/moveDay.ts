import type { AppThunk } from 'app/foundation/state';
import { selfSchedulingActions, selfSchedulingSelectors } from '../state';

const {
  getRunningClaim,
  getSelectAssignmentDay,
  isNextDayOutOfSelectedPeriodRange,
  isPreviousDayOutOfSelectedPeriodRange,
} = selfSchedulingSelectors;

/** False: the period ends there, or a claim is still on its way for this day. */
export const moveDay =
  (direction: 1 | -1): AppThunk<boolean> =>
  (dispatch, getState) => {
    const isOutOfPeriod =
      direction === 1 ? isNextDayOutOfSelectedPeriodRange : isPreviousDayOutOfSelectedPeriodRange;
    if (isOutOfPeriod(getState()) || getRunningClaim(getState())) return false;
    const day = getSelectAssignmentDay(getState()).addDays(direction);
    dispatch(selfSchedulingActions.setSelectAssignmentDay(day));
    return true;
  };
