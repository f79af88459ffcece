import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { getHasEnhancedSecurity, getIsEnhancedSecurityAuthenticated } from 'app/session/auth';
import { isUserAuthenticated } from 'app/session/context';
import { reset } from 'app/session/navigation';
import { describeError, ErrorKind, getErrorKind } from 'app/session/server';
import { getCurrentUser } from 'app/session/users';

/**
 * Ends a failed start or resume somewhere safe. Only the service's own word ends a session: a call
 * that got no answer may be tried again.
 */
export const handleLifecycleError =
  (error: unknown, sequence: AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    Log.leaveBreadcrumb('User encountered an error in resume flow', { unhandled: false });
    Log.error(
      'User encountered an error in resume flow',
      { unhandled: false },
      getErrorKind(error),
    );

    const state = getState();
    const isLocked = getHasEnhancedSecurity(state) && !getIsEnhancedSecurityAuthenticated(state);
    if (isUserAuthenticated(state) && getCurrentUser(state) && !isLocked) {
      await dispatch(reset('SelectCompany', { key: null }));
      return;
    }

    if (getErrorKind(error) === ErrorKind.SignedOut) {
      await tell('Session Expired', 'Your session has expired. Please log in again.');
    } else if (isUserAuthenticated(state)) {
      if (await askToTryAgain(describeError(error))) return dispatch(sequence);
    } else {
      await tell('Error', 'An unexpected error has occurred. Please try logging in again. ');
    }
    await dispatch(reset('Logout', { key: null }));
  };

const FIXED = { cancelable: false };

async function tell(title: string, message: string): Promise<void> {
  await DismissibleAlert.alert(title, message, {
    ...FIXED,
    showCancel: false,
    okLabel: 'Ok',
  }).promise.catch(() => undefined);
}

async function askToTryAgain(message: string): Promise<boolean> {
  return DismissibleAlert.alert('Error', message, {
    ...FIXED,
    okLabel: 'Try Again',
    cancelLabel: 'Sign Out',
  }).promise.then(
    () => true,
    () => false,
  );
}
