import type { AppThunk } from 'app/foundation/state';
import { loadWhatNobodyWaitsFor, selectUserProfile } from 'app/session/context';
import { resumeApplication } from 'app/session/lifecycle';
import { reset } from 'app/session/navigation';
import { isSecurityRoute, navigationSelectors } from 'app/session/place';

/** Starts the app afresh in another role. Rejects when the service refuses: the old one then stays. */
export const switchProfile =
  (companyKey: string, userProfileKey: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const choice = selectUserProfile(companyKey, userProfileKey);
    // The store's fresh start also removes a PIN screen that came up while the service answered.
    const wasLocked = choice.payload.then(
      () => isSecurityRoute(navigationSelectors.getCurrentRouteName(getState())),
      () => false,
    );

    await dispatch(choice);
    dispatch(loadWhatNobodyWaitsFor(companyKey));
    await dispatch(reset('HomeMain', { key: null }));
    if (await wasLocked) await dispatch(resumeApplication());
  };
