import { type Endpoints, inCompany } from '../calls/endpoint.ts';
import { keptFor } from '../notices/preferences.ts';
import { Refusal } from '../web/answer.ts';

/** What each person wants to hear of, and how. */
export const notificationPreferences: Endpoints = {
  'GET notification/userPreferences': inCompany(({ company, account }) =>
    keptFor(account, company),
  ),
  'POST notification/userPreference': inCompany(({ company, account, body }) => {
    const kind = Number(body('NotificationCenterItemType'));
    const kept = keptFor(account, company).find((one) => one.NotificationCenterItemType === kind);
    if (!kept) throw new Refusal(404);
    Object.assign(kept, {
      IsNotificationCenterEnabled: body<boolean>('IsNotificationCenterEnabled'),
      IsPushNotificationEnabled: body<boolean>('IsPushNotificationEnabled'),
      IsEmailEnabled: body<boolean>('IsEmailEnabled'),
    });
  }),
};
