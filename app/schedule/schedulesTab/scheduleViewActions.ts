import type { AppThunk } from 'app/foundation/state';
import { getUserAuthInfo } from 'app/session/auth';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { ScheduleService } from '../preferences/ScheduleService';
import {
  getNewApiShowScheduleSearch,
  isStaffScheduleSearchVisible,
  type ScheduleViewType,
  setNewApiShowScheduleSearch,
  setSelectedScheduleViewType,
  toggleScheduleSearchVisible,
  type ViewData,
} from '../state';

/** While there is nothing to search yet, the bar waits for it. A second press opens or closes it at once. */
export const toggleSearch = (): AppThunk => (dispatch, getState) => {
  const isOpenOrAskedFor =
    isStaffScheduleSearchVisible(getState()) || getNewApiShowScheduleSearch(getState());
  dispatch(isOpenOrAskedFor ? toggleScheduleSearchVisible() : setNewApiShowScheduleSearch(true));
};

/** The schedule is ordered so at once, and whenever this person opens it on this phone. */
export const chooseViewType =
  ({ key = '' }: ViewData, viewType: ScheduleViewType): AppThunk =>
  (dispatch, getState) => {
    dispatch(setSelectedScheduleViewType(viewType));
    const email = getUserAuthInfo(getState())?.email;
    if (!email) return;
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    ScheduleService.storeUsersLastUsedScheduleViewBy(email, CompanyKey, key, viewType).catch(
      () => {},
    );
  };
