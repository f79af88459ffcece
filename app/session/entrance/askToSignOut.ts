import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { navigateToLogout } from 'app/session/auth';
import { hasAnythingUnsent } from './state';

/**
 * For whoever signs out themselves. Where a session ends by itself, nobody can keep what was written any more.
 * False: they stay.
 */
export const askToSignOut = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (hasAnythingUnsent(getState())) {
    const answer = await DismissibleAlert.ask(
      'Not Everything Is Sent',
      'Something that you wrote has not been sent. It will be gone once you sign out.',
      // The page that asks for the PIN has a way out, too.
      { okLabel: 'Sign Out', cancelLabel: 'Cancel', isForAnybody: true },
    );
    if (answer !== 'ok') return false;
  }
  await dispatch(navigateToLogout());
  return true;
};
