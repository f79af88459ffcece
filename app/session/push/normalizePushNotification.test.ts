/*
 * Each row gives raw notification data and the keys that must come out of it, whatever shape the
 * sender used. Numbers come out as text, so 12 is expected as '12', and unusable values are
 * expected to be missing.
 */
import { normalizePushNotification } from './normalizePushNotification';

const KEYS = { companyKey: 'north', notificationCenterItemKey: 12 };
const read = { companyKey: 'north', notificationCenterItemKey: '12' };

test.each<[string, Record<string, unknown>, object]>([
  [
    'a message of the push service',
    { ...KEYS, type: 'NEW_MESSAGE', propertyBag: '{"PayPeriodKey":7}' },
    { ...read, type: 'NEW_MESSAGE', payPeriodSignOffProperties: { PayPeriodKey: '7' } },
  ],
  [
    'one with its properties as a record',
    { ...KEYS, type: 'TIME_CLOCK', propertyBag: { PayPeriodKey: 'period' } },
    { ...read, type: 'TIME_CLOCK', payPeriodSignOffProperties: { PayPeriodKey: 'period' } },
  ],
  [
    'one that Android showed while the app was in front',
    { ...KEYS, android: { clickAction: 'com.dozara.app.NEW_MESSAGE' } },
    { ...read, type: 'NEW_MESSAGE' },
  ],
  [
    'properties that are no record',
    { ...KEYS, type: 'TIME_CLOCK', propertyBag: '{"PayPer' },
    { ...read, type: 'TIME_CLOCK' },
  ],
  ['empty and odd keys', { companyKey: ' ', type: ['TIME_CLOCK'], messageThreadKey: {} }, {}],
  ['nothing', {}, {}],
])('reads %s', (_, data, expected) => {
  const notification = normalizePushNotification(data, 'com.dozara.app');
  // A row's own pay period replaces the empty record, since it is spread later. toEqual passes
  // over undefined properties, so rows needn't list the keys that weren't found.
  expect(notification).toEqual({ payPeriodSignOffProperties: {}, ...expected });
});
