import { membershipOrRefuse } from './access.ts';
import { type Endpoints, inCompany, signedIn } from './feature.ts';

export const notifications: Endpoints = {
  'GET badgeCounts': inCompany(({ account }) => ({
    badgeCounts: Object.fromEntries(
      account.memberships.map(({ companyKey, unreadMessages, unreadNotifications }) => [
        companyKey,
        { unreadMessages, unreadNotificationCenterItems: unreadNotifications },
      ]),
    ),
  })),
  'POST notification/read': signedIn(({ account, body }) => {
    body('NotificationCenterItemKey');
    const membership = membershipOrRefuse(account, body('CompanyKey'));
    membership.unreadNotifications = Math.max(0, membership.unreadNotifications - 1);
  }),
  'DELETE device': signedIn(({ body }) => {
    for (const name of ['DeviceIdentifier', 'ApplicationIdentifier', 'Platform']) body(name);
  }),
  'POST PushNotification/Unsubscribe': signedIn(({ body }) => {
    body('deviceIdentifier');
  }),
};
