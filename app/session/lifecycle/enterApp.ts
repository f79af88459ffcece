import type { AppThunk } from 'app/foundation/state';
import { setHasPhiEnabled } from 'app/session/auth';
import { followWaitingLink } from 'app/session/links';
import { reset } from 'app/session/navigation';
import { fetchCurrentUserAndSecurityInfo } from 'app/session/users';
import { handleLifecycleError } from './handleLifecycleError';
import { withLifecycleLock } from './lock';
import { passSecurity } from './passSecurity';

/** Past the security screens to the link that the person came with, or to their companies. */
export const enterApp =
  (moment: 'signIn' | 'start'): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (await dispatch(passSecurity(moment))) await dispatch(routeToDeepLinkOrDefault());
  };

export const routeToDeepLinkOrDefault = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (await dispatch(followWaitingLink())) return;
  await dispatch(reset('SelectCompany', { key: null }));
};

/** The tokens are stored: who is it, and what must they do before they get in? */
export const handleOIDCLoginComplete = (): AppThunk<Promise<void>> =>
  withLifecycleLock(completeLogin('signIn'));

/** After a security screen. Passing one proves as much as a fresh sign-in; choosing a method doesn't. */
export const onLoginComplete = (hasPassedCheck = false): AppThunk<Promise<void>> =>
  withLifecycleLock(completeLogin(hasPassedCheck ? 'signIn' : 'start'));

const completeLogin =
  (moment: 'signIn' | 'start'): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch: true }));
      if (moment === 'signIn') dispatch(setHasPhiEnabled(true));
      await dispatch(enterApp(moment));
    } catch (error) {
      await dispatch(handleLifecycleError(error, completeLogin(moment)));
    }
  };
