import { tellHubEvent } from 'app/foundation/hubEvents';
import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { readAppIdentity } from 'app/platform/device/device';
import type { PhoneNotification } from 'app/platform/push/phoneNotification';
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

const MOST_REMEMBERED = 20;

/**
 * Android starts an app that it has closed by itself with the notification that opened it before, hours after
 * that was read.
 */
async function wasPressedEarlier({ id }: PhoneNotification): Promise<boolean> {
  const section = LocalStorageSections.PressedNotifications;
  const known = await retrieveDataInLocalStorage(section).catch(() => null);
  const pressed = known?.split('\n') ?? [];
  if (pressed.includes(id)) return true;
  const latest = [id, ...pressed].slice(0, MOST_REMEMBERED);
  // On a full phone it opens twice.
  await storeDataInLocalStorage(section, latest.join('\n')).catch(() => {});
  return false;
}

export function takeArrival(notification: PhoneNotification): void {
  if (isFirst('arrival', notification)) tellHubEvent(notification.data.signalR);
}

/** Leads to what the notification is about, as a link would: behind the lock, and only for its reader. */
export const handlePushNotification =
  (notification: PhoneNotification): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!isFirst('press', notification) || (await wasPressedEarlier(notification))) return;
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
