import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { readLaunchLink } from 'app/platform/outside/incomingLinks';
import { getUserAuthInfo, isSameUser } from 'app/session/auth';
import { followLink } from './followLink';
import type { AppLink } from './linkTable';
import { parseLink } from './parseLink';

interface WaitingLink {
  link: AppLink;
  /** Of the person who was signed in when it came: it is not for the next. */
  idToken?: string | null;
}

let waiting: WaitingLink | undefined;

export const isLinkWaiting = () => waiting !== undefined;

/** The latest link takes the place of one that still waits. False: it isn't one of ours. */
export const keepLink =
  (url: string): AppThunk<boolean> =>
  (_dispatch, getState) => {
    const link = parseLink(url);
    if (link) waiting = { link, idToken: getUserAuthInfo(getState())?.idToken };
    return link !== undefined;
  };

/** To be called once, before anybody can sign in or out. */
export const keepLaunchLink = (): AppThunk<Promise<void>> => async (dispatch) => {
  const url = await readLaunchLink().catch(() => null);
  if (url && !waiting) dispatch(keepLink(url));
};

/** Every link is followed once. False: there is none, or it leads nowhere that this person may go. */
export const followWaitingLink = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const kept = waiting;
  waiting = undefined;
  if (kept && isSameUser(kept.idToken, getUserAuthInfo(getState())?.idToken)) {
    return dispatch(followLink(kept.link));
  }
  Log.leaveBreadcrumb('Attempted to deeplink but url was not found');
  return false;
};
