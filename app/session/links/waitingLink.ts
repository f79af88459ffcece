import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { readLaunchLink } from 'app/platform/incomingLinks';
import { followLink } from './followLink';
import type { AppLink } from './linkTable';
import { parseLink } from './parseLink';

let waitingLink: AppLink | undefined;
let isLaunchLinkRead = false;

/** The latest link takes the place of one that still waits. False: it isn't one of ours. */
export function keepLink(url: string): boolean {
  const link = parseLink(url);
  if (link) waitingLink = link;
  return link !== undefined;
}

/** Every link is followed once. False: there is none, or it leads nowhere that this person may go. */
export const followWaitingLink = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const launchLink = isLaunchLinkRead ? null : await readLaunchLink();
  isLaunchLinkRead = true;
  const link = waitingLink ?? (launchLink ? parseLink(launchLink) : undefined);
  waitingLink = undefined;
  if (link) return dispatch(followLink(link));
  Log.leaveBreadcrumb('Attempted to deeplink but url was not found');
  return false;
};
