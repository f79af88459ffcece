import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import { type SelfSchedulingPeriod, selfSchedulingActions } from '../state';

/** Leads to its month, from wherever. What was chosen for another period doesn't count in this one. */
export const openSelfSchedulingPeriod =
  (period: SelfSchedulingPeriod): AppThunk =>
  (dispatch) => {
    dispatch(selfSchedulingActions.resetSelectedQuickSelectOption());
    dispatch(selfSchedulingActions.selectSelfSchedulingPeriod(period));
    dispatch(navigate('SelfSchedulingCalendar'));
  };
