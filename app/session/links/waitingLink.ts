import type { AppThunk, RootState } from 'app/foundation/state';
import { readLaunchLink } from 'app/platform/incomingLinks';
import { isUserAuthenticated } from 'app/session/context';
import { withLifecycleLock } from 'app/session/lifecycle';
import { isSecurityRoute, navigationSelectors } from 'app/session/navigation';
import { getCurrentUser } from 'app/session/users';
import { AppState } from 'react-native';
import { followLink } from './followLink';
import type { AppLink } from './linkTable';
import { parseLink } from './parseLink';

let waitingLink: AppLink | undefined;
let isLaunchLinkRead = false;

/**
 * A link opened while the app runs. Until the person has signed in and passed every security screen it
 * waits, and is followed from there.
 */
export const handleDeepLink =
  (url: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const link = parseLink(url);
    if (!link) return;
    waitingLink = link;
    if (isWayFree(getState())) {
      await dispatch(
        withLifecycleLock(async () => {
          if (isWayFree(getState())) await dispatch(followWaitingLink());
        }),
      );
    }
  };

/** Every link is followed once. False: there is none, or it leads nowhere that this person may go. */
export const followWaitingLink = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const launchLink = isLaunchLinkRead ? null : await readLaunchLink();
  isLaunchLinkRead = true;
  const link = waitingLink ?? (launchLink ? parseLink(launchLink) : undefined);
  waitingLink = undefined;
  return link !== undefined && dispatch(followLink(link));
};

function isWayFree(state: RootState): boolean {
  return (
    isUserAuthenticated(state) &&
    getCurrentUser(state) !== null &&
    // The return to the app asks for the PIN first.
    AppState.currentState !== 'background' &&
    !isSecurityRoute(navigationSelectors.getCurrentRouteName(state))
  );
}
