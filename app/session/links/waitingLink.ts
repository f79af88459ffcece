import type { AppThunk, RootState } from 'app/foundation/state';
import { getIsShowingBlockScreen } from 'app/session/auth';
import { isUserAuthenticated } from 'app/session/context';
import { exclusiveLock, isSecurityRoute } from 'app/session/lifecycle';
import { navigationSelectors } from 'app/session/navigation';
import { getCurrentUser } from 'app/session/users';
import { Linking } from 'react-native';
import { followLink } from './followLink';
import type { AppLink } from './linkTable';
import { parseLink } from './parseLink';

let waitingLink: AppLink | undefined;
let isLaunchLinkRead = false;

/** A link opened while the app runs. Behind a security screen it waits its turn. */
export const handleDeepLink =
  (url: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const link = parseLink(url);
    if (!link) return false;
    isLaunchLinkRead = true;
    waitingLink = link;
    return isWayFree(getState()) ? dispatch(followWaitingLink()) : false;
  };

/** Every link is followed once. False: there is none, or it leads nowhere that this person may go. */
export const followWaitingLink = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  await readLaunchLink();
  const link = waitingLink;
  waitingLink = undefined;
  return link !== undefined && dispatch(followLink(link));
};

/** For a link that came in while a start or resume was on its last steps. */
export const followLateLink = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (waitingLink && isWayFree(getState())) await dispatch(followWaitingLink());
};

async function readLaunchLink(): Promise<void> {
  if (isLaunchLinkRead) return;
  isLaunchLinkRead = true;
  const url = await Linking.getInitialURL();
  waitingLink ??= url ? parseLink(url) : undefined;
}

function isWayFree(state: RootState): boolean {
  return (
    isUserAuthenticated(state) &&
    getCurrentUser(state) !== null &&
    !exclusiveLock.isLocked() &&
    !getIsShowingBlockScreen(state) &&
    !isSecurityRoute(navigationSelectors.getCurrentRouteName(state))
  );
}
