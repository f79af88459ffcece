import { UniversalLinkType } from './linkTable';
import { parseLink } from './parseLink';
import { type PushNotificationData, pushNotificationRoutes } from './pushNotificationRoutes';

const { Requests, Messages, NotificationCenterItems, Time, TimeClock } = UniversalLinkType;

test.each([
  'https://site.test/UniversalLinks/Company/north%2Fwest/Requests?from=mail#top',
  'dozara://UniversalLinks/Company/north%2Fwest/Requests',
  'DOZARA:///UniversalLinks/Company/north%2Fwest/Requests',
  '/UniversalLinks/Company/north%2Fwest/Requests',
])('%s is ours', (link) => {
  expect(parseLink(link)).toEqual({ type: Requests, companyKey: 'north/west' });
});

test.each([
  'https://elsewhere.test/UniversalLinks/Company/north/Requests',
  'https://site.test@elsewhere.test/UniversalLinks/Company/north/Requests',
  'other://UniversalLinks/Company/north/Requests',
  '/UniversalLinks/Company/north/Requests/',
  '/UniversalLinks/Company//Requests',
  '/UniversalLinks/Company/../Requests',
  '/punches/Time',
  'dozara://identity/callback?code=1',
  'https://',
])('%s leads nowhere', (link) => {
  expect(parseLink(link)).toBeUndefined();
});

const company = { companyKey: 'north/west' };
const item = { ...company, notificationCenterItemKey: 'item?' };

test.each<[type: string, data: PushNotificationData, link: object | undefined]>([
  ['NEW_MESSAGE', { ...company, messageThreadKey: 12 }, { type: Messages, recordKey: '12' }],
  ['NEW_NOTIFICATION_CENTER_ITEM', item, { type: NotificationCenterItems, recordKey: 'item?' }],
  [
    'NEW_NOTIFICATION_CENTER_ITEM',
    { ...item, payPeriodSignOffProperties: { PayPeriodKey: 'period' } },
    { type: TimeClock, recordKey: 'item?' },
  ],
  ['TIME_CLOCK', company, { type: Time }],
  ['NEW_MESSAGE', company, undefined],
  ['TIME_CLOCK', {}, undefined],
  ['NEW_NOTIFICATION_CENTER_ITEM', { ...company, notificationCenterItemKey: '..' }, undefined],
])('a pressed %s of %j leads to %j', (type, data, link) => {
  const path = pushNotificationRoutes[type]?.(data);
  expect(path && parseLink(path)).toEqual(link && { ...company, ...link });
});
