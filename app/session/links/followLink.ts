import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import {
  fetchAllCompanies,
  fetchMyCompanies,
  getIsBlockedByDevicePolicy,
  getUserCompanies,
} from 'app/session/companies';
import { setSelectedCompanyAndLoadUserContext } from 'app/session/context';
import { getNavItemsInfo } from 'app/session/navItems';
import { navigate, navigationSelectors, reset } from 'app/session/navigation';
import { describeError } from 'app/session/server';
import { getCurrentUser } from 'app/session/users';
import { type AppLink, UniversalLinkType } from './linkTable';

/** True: the person stands where the link leads. False: it leads nowhere that they may go now. */
export const followLink =
  (link: AppLink): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    Log.leaveBreadcrumb('Routing universal deep link', { type: UniversalLinkType[link.type] });
    const { companyKey } = link;
    try {
      if (!companyKey || !(await dispatch(mayEnter(companyKey)))) {
        await dispatch(reset('SelectCompany', { key: null }));
        return false;
      }
      await setSelectedCompanyAndLoadUserContext(dispatch, getState, companyKey);
    } catch (error) {
      DismissibleAlert.alertCompat(null, describeError(error));
      return false;
    }
    await dispatch(openMainScreen());
    await dispatch(openTarget(link));
    return true;
  };

/** Asked anew for every link: a company may have closed its doors to this person or device. */
const mayEnter =
  (companyKey: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isAdmin = getCurrentUser(getState())?.IsDozaraAdmin;
    await dispatch(isAdmin ? fetchAllCompanies() : fetchMyCompanies());
    const company = getUserCompanies(getState()).find((one) => one.CompanyKey === companyKey);
    return company !== undefined && !getIsBlockedByDevicePolicy(getState())(company);
  };

const openMainScreen = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { routes } = navigationSelectors.getCurrentState(getState());
  if (routes.some(({ name }) => name === 'HomeMain')) return;
  await dispatch(reset('HomeMain', { key: null }));
};

const openTarget =
  (link: AppLink): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    switch (link.type) {
      case UniversalLinkType.Requests:
      case UniversalLinkType.RequestsPendingApproval:
        return dispatch(navigate('Request'));
      case UniversalLinkType.Swaps:
        return dispatch(navigate('Swap'));
      case UniversalLinkType.SwapsPendingApproval:
        await dispatch(navigate('Swap'));
        return dispatch(navigate('SwapActionNeeded'));
      case UniversalLinkType.Messages:
      case UniversalLinkType.NotificationCenterItems:
        return dispatch(navigate('NotificationCenter'));
      case UniversalLinkType.TimeClock:
      case UniversalLinkType.Time:
        return dispatch(openTimeClock());
      case UniversalLinkType.Dashboard:
        return undefined;
    }
  };

const openTimeClock = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(navigate('Home'));
  if (getNavItemsInfo(getState())?.IsTimeClockEnabled) {
    await dispatch(navigate('TimeClockHome'));
    return;
  }
  DismissibleAlert.alertCompat(
    'Invalid Permissions',
    'You do not have permission to access the Time Tab. Please contact your administrator for further details.',
  );
};
