import { Log } from 'app/foundation/log';
import type { AppThunk, RootState } from 'app/foundation/state';
import { unregisterDevice, unsubscribePushNotifications } from 'app/notifications';
import { clearCookies } from 'app/platform/cookies';
import { navigationSelectors, reset } from 'app/session/navigation';
import { getHttpStatus } from 'app/session/server';
import { fetchFeatures } from './actions';
import { revokeToken } from './identityProvider';
import { getAccessToken, getRefreshToken } from './selectors';
import { forgetStoredIdentity } from './storedIdentity';

let running: Promise<void> | undefined;

/**
 * Signing out is a screen: this opens it, from wherever the user is. A call that fails during a
 * sign-out, or comes back after it, must not start another: it would sign out the next user.
 */
export const navigateToLogout = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (running || isAtSignIn(getState())) return;
  await dispatch(reset('Logout', { key: null }));
};

function isAtSignIn(state: RootState): boolean {
  return (
    !getAccessToken(state) &&
    !getRefreshToken(state) &&
    navigationSelectors.getCurrentRouteName(state) === 'OIDCLogin'
  );
}

/** Leaves nothing of the user behind but their preferences, and ends at the sign-in screen. */
export const signOut = (): AppThunk<Promise<void>> => async (dispatch) => {
  running ??= dispatch(runSignOut()).finally(() => {
    running = undefined;
  });
  await running;
};

/** Tokens of a new sign-in must not reach the store while the old ones are being cleared. */
export async function waitForSignOut(): Promise<void> {
  await running;
}

const runSignOut = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(unregisterDevice()).catch(reportUnregisteredDevice);
  // Unregistering may have renewed the tokens: only now is it known which one to revoke.
  const refreshToken = getRefreshToken(getState());

  await dispatch(logout()).catch(reportFailedStep);
  await dispatch(logoutWithIdentity(refreshToken)).catch(reportFailedStep);
  await forgetStoredIdentity().catch(reportFailedStep);

  dispatch(unsubscribePushNotifications());
  await dispatch(reset('OIDCLogin', {}));
  dispatch(fetchFeatures());
};

function reportUnregisteredDevice(failure: unknown): void {
  if (getHttpStatus(failure) === 401) return;
  Log.warn('error in unregister device from logout container', {
    logToBugsnag: true,
    logTag: 'unregister device',
  });
}

/** No step that fails may keep the others from clearing what is theirs. */
function reportFailedStep(error: Error): void {
  Log.leaveBreadcrumb('Error in logout container');
  Log.error(error, { logTag: 'Error in logout container', unhandled: false });
}

/** The root reducer empties the store when this settles, whichever way. */
const logout = () => ({ type: 'LOGOUT', payload: clearCookies() });

const logoutWithIdentity = (refreshToken?: string | null) => ({
  type: 'LOGOUT',
  payload: revoke(refreshToken),
});

async function revoke(refreshToken?: string | null): Promise<void> {
  if (!refreshToken) return;
  await revokeToken(refreshToken).catch(() => {
    Log.warn('Unable to revoke token', { logTag: 'Identity' });
  });
}
