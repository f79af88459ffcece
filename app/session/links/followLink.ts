import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { getSelectedCompany } from 'app/session/companies';
import { setSelectedCompanyAndLoadUserContext } from 'app/session/context';
import { getNavItemsInfo } from 'app/session/navItems';
import { navigate, navigationSelectors, reset } from 'app/session/navigation';
import { type AppLink, UniversalLinkType } from './linkTable';

/** True: the person stands where the link leads. */
export const followLink =
  (link: AppLink): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    Log.leaveBreadcrumb('Routing universal deep link', { type: UniversalLinkType[link.type] });
    if (!link.companyKey) return false;

    await setSelectedCompanyAndLoadUserContext(dispatch, getState, link.companyKey);
    if (getSelectedCompany(getState())?.CompanyKey !== link.companyKey) return false;

    if (!navigationSelectors.getSelectedDrawerRouteName(getState())) {
      await dispatch(reset('HomeMain', { key: null }));
    }
    await dispatch(openTarget(link));
    return true;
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
