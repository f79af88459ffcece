import type { AppThunk, RootState } from 'app/foundation/state';
import { isUserAuthenticated } from 'app/session/auth';
import { followWaitingLink, isLinkWaiting, keepLink } from 'app/session/links';
import { isSecurityRoute, navigationSelectors } from 'app/session/place';
import { getCurrentUser } from 'app/session/users';
import { AppState } from 'react-native';
import { withLifecycleLock } from './lock/lock';

/**
 * A link opened while the app runs. Until the person has signed in and passed every security screen it
 * waits, and is followed from there.
 */
export const handleDeepLink =
  (url: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (dispatch(keepLink(url))) await dispatch(followKeptLink());
  };

/** For whoever is in the app already. */
export const followKeptLink = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!isLinkWaiting() || !isWayFree(getState())) return;
  await dispatch(
    withLifecycleLock(async () => {
      if (isWayFree(getState())) await dispatch(followWaitingLink());
    }),
  );
};

function isWayFree(state: RootState): boolean {
  const screen = navigationSelectors.getCurrentRouteName(state);
  return (
    isUserAuthenticated(state) &&
    getCurrentUser(state) !== null &&
    // The return to the app asks for the PIN first.
    AppState.currentState !== 'background' &&
    // Whoever is signing out must not be led back in, which would show the phone's next owner the last one's work.
    screen !== 'Logout' &&
    !isSecurityRoute(screen)
  );
}
