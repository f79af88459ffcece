import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import {
  getIsEnhancedSecurityAuthenticated,
  isFeatureEnabled,
  navigateToLogout,
  setHasPhiEnabled,
} from 'app/session/auth';
import { companyApi, getSelectedCompany } from 'app/session/companies';
import { isUserAuthenticated } from 'app/session/context';
import { followWaitingLink } from 'app/session/links';
import { back, navigationSelectors, reset } from 'app/session/navigation';
import { ErrorKind, getErrorKind } from 'app/session/server';
import { checkForUpdates } from 'app/session/updates';
import { fetchCurrentUserAndSecurityInfo, updateUserInfo } from 'app/session/users';
import { handleLifecycleError } from './handleLifecycleError';
import { exclusiveLock, runOnceUnlocked, withLifecycleLock } from './lock';
import { passSecurity } from './passSecurity';
import { isSecurityRoute } from './securityRoutes';

export const resumeApplication = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // A sign-in may end while the update check still runs: it finds its own way in.
  const wasSignedIn = isUserAuthenticated(getState());
  await dispatch(checkForUpdates());

  if (exclusiveLock.isLocked()) runOnceUnlocked(resumeApplication());
  else if (wasSignedIn) await dispatch(withLifecycleLock(resumeSession()));
  else await dispatch(withLifecycleLock(returnToSignIn()));
};

const returnToSignIn = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isAtSignIn = navigationSelectors.getCurrentRouteName(getState()) === 'OIDCLogin';
  if (!isAtSignIn) await dispatch(navigateToLogout());
};

const resumeSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  Log.leaveBreadcrumb('Resuming application');
  try {
    await refreshSecurityInfo();
    if (!isUserAuthenticated(getState())) return;
    dispatch(updateUserInfo());

    if (!(await dispatch(passSecurity('resume')))) return;
    // Whoever has just typed the PIN sees their data; everyone else reveals it again.
    if (!getIsEnhancedSecurityAuthenticated(getState())) dispatch(setHasPhiEnabled(false));

    if (await mustLeaveCompany()) {
      await dispatch(reset('SelectCompany', { key: null }));
    } else if (await dispatch(followWaitingLink())) {
      // The link has taken the person where they wanted to go.
    } else if (!getSelectedCompany(getState())) {
      await dispatch(reset('SelectCompany', { key: null }));
    } else if (isSecurityRoute(navigationSelectors.getCurrentRouteName(getState()))) {
      dispatch(back());
    }
  } catch (error) {
    await dispatch(handleLifecycleError(error, resumeSession()));
  }

  /** In a lift the settings of the last answer still protect the data. */
  async function refreshSecurityInfo() {
    try {
      await dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch: false }));
    } catch (error) {
      if (!getState().auth.securityInfo || getErrorKind(error) === ErrorKind.SignedOut) throw error;
    }
  }

  async function mustLeaveCompany() {
    const company = getSelectedCompany(getState());
    if (!company || !isFeatureEnabled(getState(), FeatureKey.MobileDeviceManagement)) return false;

    const { data } = await dispatch(
      companyApi.endpoints.companyGetCompany.initiate(
        { companyKey: company.CompanyKey },
        { forceRefetch: true, subscribe: false },
      ),
    );
    return data !== undefined && data.isAccessible !== true;
  }
};
