import { Log } from 'app/foundation/log';
import { forgetWaits } from 'app/foundation/patience';
import { PromiseWithTimeout } from 'app/foundation/promiseWithTimeout';
import type { AppThunk } from 'app/foundation/state';
import { DozaraToast, Toast } from 'app/kit';
import { clearCookies } from 'app/platform/network/cookies';
import { forgetSensor } from 'app/platform/protection/biometrics';
import { setIconBadge } from 'app/platform/push/iconBadge';
import { getRefreshToken, lockApp, signOutOnce } from 'app/session/auth';
import { fetchFeatures } from 'app/session/context';
import { forgetStoredIdentity, revokeToken } from 'app/session/identity';
import { reset } from 'app/session/navigation';
import { giveUpPushNotifications, unregisterDevice } from 'app/session/push';
import { unsubscribePushNotifications } from 'app/session/push/state';
import { forgetLastStart, getHttpStatus } from 'app/session/server';

/** Whoever signs out may be about to hand the phone on, wherever they stand. */
const PATIENCE_SECONDS = 10;

/** Leaves nothing of the user behind but their preferences, and ends at the sign-in screen. */
export const signOut = (): AppThunk<Promise<void>> => async (dispatch) => {
  await signOutOnce(() => dispatch(runSignOut()));
};

const runSignOut = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // The next person may sign in while something of this one is still being checked.
  dispatch(lockApp());
  forgetWaits();
  // Nor may they read what is told to this one, or take up again what was written.
  Toast.completeAll();
  DozaraToast.closeAll();
  // First of all on the phone: closing the app while the service is being told must not undo it.
  dispatch({ type: 'BEGIN_SIGN_OUT' });
  forgetLastStart();
  await forgetStoredIdentity().catch(reportFailedStep);
  // Their fingers must not open what the next person keeps here.
  await forgetSensor().catch(reportFailedStep);
  await withinPatience(dispatch(unregisterDevice())).catch(reportUnregisteredDevice);
  // Unregistering may have renewed the tokens: only now is it known which one to revoke.
  const refreshToken = getRefreshToken(getState());

  await dispatch(logout()).catch(reportFailedStep);
  await dispatch(logoutWithIdentity(refreshToken)).catch(reportFailedStep);
  setIconBadge(0);
  // The next registration waits for it; nobody else has to.
  giveUpPushNotifications().catch(reportFailedStep);

  dispatch(unsubscribePushNotifications());
  await dispatch(reset('OIDCLogin', {}));
  // Where it fails, the next sign-in asks again.
  dispatch(fetchFeatures()).catch(() => {});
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

/**
 * The root reducer empties the store when this settles, whichever way. Android doesn't answer while it updates its
 * web view.
 */
const logout = () => ({ type: 'LOGOUT', payload: withinPatience(clearCookies()) });

const logoutWithIdentity = (refreshToken?: string | null) => ({
  type: 'LOGOUT',
  payload: revoke(refreshToken),
});

async function revoke(refreshToken?: string | null): Promise<void> {
  if (!refreshToken) return;
  await withinPatience(revokeToken(refreshToken)).catch(() => {
    Log.warn('Unable to revoke token', { logTag: 'Identity' });
  });
}

/** The step itself goes on: it may still succeed. */
function withinPatience<Outcome>(step: Promise<Outcome>): Promise<Outcome> {
  return PromiseWithTimeout((resolve, reject) => void step.then(resolve, reject), {
    timeoutInSeconds: PATIENCE_SECONDS,
  });
}
