import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { endExpiredSession, hasSession, navigateToLogout } from 'app/session/auth';
import { describeError, ErrorKind, getErrorKind } from 'app/session/server';

/**
 * Ends a failed start or resume somewhere safe. Only the service's own word ends a session: a call
 * that got no answer may be tried again.
 */
export const handleLifecycleError =
  (error: unknown, sequence: AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const kind = getErrorKind(error);
    Log.error('User encountered an error in resume flow', { unhandled: false }, kind);

    if (kind === ErrorKind.SignedOut) {
      await dispatch(endExpiredSession());
      return;
    }
    if (!hasSession(getState())) {
      await DismissibleAlert.ask(
        'Error',
        'An unexpected error has occurred. Please try logging in again. ',
        { ...AT_THE_DOOR, showCancel: false, okLabel: 'Ok' },
      );
    } else if (await wantsToTryAgain(describeError(error))) {
      await dispatch(sequence);
      return;
    }
    await dispatch(navigateToLogout());
  };

const AT_THE_DOOR = { cancelable: false, isForAnybody: true };

/** Putting the phone down is no wish to sign out. */
async function wantsToTryAgain(message: string): Promise<boolean> {
  const answer = await DismissibleAlert.ask('Error', message, {
    ...AT_THE_DOOR,
    okLabel: 'Retry',
    cancelLabel: 'Sign Out',
  });
  return answer !== 'cancel';
}
