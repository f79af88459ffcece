import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import { back, navigationSelectors } from 'app/session/place';
import { type SelfSchedulingPeriod, selfSchedulingActions } from '../state';

/** Leads to its month, from wherever. What was chosen for another period doesn't count in this one. */
export const openSelfSchedulingPeriod =
  (period: SelfSchedulingPeriod): AppThunk =>
  (dispatch) => {
    dispatch(closeOtherMonths);
    dispatch(selfSchedulingActions.resetSelectedQuickSelectOption());
    dispatch(selfSchedulingActions.selectSelfSchedulingPeriod(period));
    dispatch(navigate('SelfSchedulingCalendar'));
  };

/** There is one period and one day for all pages: a day that was left open on another tab would offer another ward's shifts. */
const closeOtherMonths: AppThunk = (dispatch, getState) => {
  for (const { key, name } of navigationSelectors.getOpenRoutes(getState())) {
    if (name === 'SelfSchedulingCalendar') dispatch(back({ key }));
  }
};
