import { tellHubEvent } from 'app/foundation/hubEvents';
import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { readAppIdentity } from 'app/platform/device';
import type { PhoneNotification } from 'app/platform/phoneNotification';
import { handleDeepLink } from 'app/session/lifecycle';
import { pushNotificationRoutes } from 'app/session/links';
import { normalizePushNotification } from './normalizePushNotification';

const COMPANY_SELECTION = '/UniversalLinks/Dashboard';

const dealtWith = new Set<string>();

/** Phones tell of the same thing several times, and in no fixed order. */
function isFirst(event: string, { id }: PhoneNotification): boolean {
  const name = `${event} ${id}`;
  if (id && dealtWith.has(name)) return false;
  dealtWith.add(name);
  return true;
}

export function takeArrival(notification: PhoneNotification): void {
  if (isFirst('arrival', notification)) tellHubEvent(notification.data.signalR);
}

/** Leads to what the notification is about, as a link would: behind the lock, and only for its reader. */
export const handlePushNotification =
  (notification: PhoneNotification): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!isFirst('press', notification)) return;
    takeArrival(notification);

    const { applicationIdentifier } = readAppIdentity();
    const data = normalizePushNotification(notification.data, applicationIdentifier);
    const path = pushNotificationRoutes[data.type ?? '']?.(data);
    if (!path) {
      Log.warn(
        `Cannot deep link from Notification, unrecognized notification type: "${data.type}"`,
        {
          logTag: 'Push',
        },
      );
    }
    await dispatch(handleDeepLink(path ?? COMPANY_SELECTION));
  };
