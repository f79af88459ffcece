import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getIsSwapEnabled } from 'app/session/navItems';
import { swapServerActions } from './serverActions';

/** Asks nothing in a company without swaps. */
export function fetchSwapOptions(
  TaskKey: string,
  StaffMemberKey: string,
  date: string,
  ScheduleEntryKey: string,
): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) => {
    if (!getIsSwapEnabled(getState())) return undefined;
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const entry = { CompanyKey, TaskKey, StaffMemberKey, Date: date, ScheduleEntryKey };
    return dispatch(swapServerActions.fetchSwapOptions(entry));
  };
}

/** Takes back an application for a shift, or an offer to swap it. */
export function undoSwapMarketItemRequest(requestKey: string): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    return dispatch(swapServerActions.undoSwapMarketItemRequest(CompanyKey, requestKey));
  };
}

/** The shift is no longer on offer. */
export function removeSwapMarketItem(
  itemKey: string,
  removeAllSplitHalves = false,
): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    return dispatch(
      swapServerActions.removeSwapMarketItem(CompanyKey, itemKey, removeAllSplitHalves),
    );
  };
}
