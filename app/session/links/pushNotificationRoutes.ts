/** What a pressed notification tells of the record that it is about. */
export interface PushNotificationData {
  type?: string;
  companyKey?: string;
  notificationCenterItemKey?: string;
  messageThreadKey?: string | number;
  payPeriodSignOffProperties?: { PayPeriodKey?: string };
}

type PathBuilder = (data: PushNotificationData) => string | undefined;

/** The link to follow for each type of notification; none when a key is missing. */
export const pushNotificationRoutes: Readonly<Record<string, PathBuilder>> = {
  NEW_NOTIFICATION_CENTER_ITEM({ companyKey, notificationCenterItemKey, ...data }) {
    const payPeriodKey = data.payPeriodSignOffProperties?.PayPeriodKey;
    return payPeriodKey
      ? linkPath`/UniversalLinks/Company/${companyKey}/DeeplinkableNotificationCenterItem/${notificationCenterItemKey}/TimeClock/${payPeriodKey}`
      : linkPath`/UniversalLinks/Company/${companyKey}/NotificationCenterItems/${notificationCenterItemKey}`;
  },
  NEW_MESSAGE: ({ companyKey, messageThreadKey }) =>
    linkPath`/UniversalLinks/Company/${companyKey}/Messages/${messageThreadKey}`,
  TIME_CLOCK: ({ companyKey }) => linkPath`/UniversalLinks/Company/${companyKey}/Time`,
};

/** As dots, a key would be a way up. */
const NO_KEY = /^\.{0,2}$/;

/** Keys come from outside: encoded, none of them can lead elsewhere. */
function linkPath(
  parts: TemplateStringsArray,
  ...keys: (string | number | undefined)[]
): string | undefined {
  if (keys.some((key) => NO_KEY.test(String(key ?? '')))) return undefined;
  return String.raw({ raw: parts }, ...keys.map((key) => encodeURIComponent(String(key))));
}
