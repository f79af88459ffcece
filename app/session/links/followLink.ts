import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { getSelectedCompanyKey } from 'app/session/companies';
import {
  findCompany,
  leadIntoCompany,
  setSelectedCompanyAndLoadUserContext,
} from 'app/session/context';
import { reset } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { describeError } from 'app/session/server';
import { type AppLink, UniversalLinkType } from './linkTable';
import { openTarget } from './openTarget';

const NOT_YOUR_COMPANY = 'This link leads to a company that you can’t open here.';

/** False: the link leads nowhere that this person may go now. They were told, and can go on. */
export const followLink =
  (link: AppLink): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    Log.leaveBreadcrumb('Routing universal deep link', { type: UniversalLinkType[link.type] });
    try {
      // A company may have closed its doors to this person or device since.
      const company =
        link.companyKey && (await dispatch(findCompany(link.companyKey, { isAskedAnew: true })));
      if (!company) {
        await dispatch(reset('SelectCompany', { key: null }));
        if (link.companyKey) DismissibleAlert.alertCompat(null, NOT_YOUR_COMPANY);
        return false;
      }
      if (getSelectedCompanyKey(getState()) === company.CompanyKey && dispatch(isMainOpen())) {
        await setSelectedCompanyAndLoadUserContext(dispatch, getState, company.CompanyKey);
      } else if (!(await dispatch(leadIntoCompany(company)))) {
        // A sign-out came up meanwhile: it finds its own way.
        return true;
      }
      await dispatch(openTarget(link));
      return true;
    } catch (error) {
      DismissibleAlert.alertCompat(null, describeError(error));
      const isSigningOut = navigationSelectors.getCurrentRouteName(getState()) === 'Logout';
      if (!isSigningOut && !dispatch(isMainOpen())) {
        await dispatch(reset('SelectCompany', { key: null }));
      }
      return isSigningOut;
    }
  };

const isMainOpen = (): AppThunk<boolean> => (_dispatch, getState) =>
  navigationSelectors.getCurrentState(getState()).routes.some(({ name }) => name === 'HomeMain');
