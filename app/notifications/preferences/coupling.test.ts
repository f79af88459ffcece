import { NotificationCenterItemType as Kind } from 'app/foundation/sharedTypes';
import { type Channel, type NotificationUserPreference, switchChannel } from './coupling';

const APP = 'IsNotificationCenterEnabled';
const PUSH = 'IsPushNotificationEnabled';
const EMAIL = 'IsEmailEnabled';

/** The ways that are on, such as "app push". */
const preference = (kind: Kind, ways: string) =>
  ({
    NotificationCenterItemType: kind,
    [APP]: ways.includes('app'),
    [PUSH]: ways.includes('push'),
    [EMAIL]: ways.includes('email'),
  }) as unknown as NotificationUserPreference;

test.each<[kind: keyof typeof Kind, before: string, switched: Channel, after: string]>([
  ['RequestApproved', 'app push', APP, 'email'],
  ['RequestApproved', 'email', APP, 'app email'],
  ['RequestApproved', 'email', EMAIL, 'app'],
  ['RequestApproved', 'app push email', EMAIL, 'app push'],
  ['RequestApproved', 'app push', PUSH, 'app'],
  ['RequestApproved', 'app', PUSH, 'app push'],
  ['SwapApproved', 'app', APP, 'email'],
  ['SwapMarketAdded', 'app push', APP, ''],
  ['SwapMarketAdded', 'app push email', APP, 'email'],
  ['SwapMarketRemoved', 'email', EMAIL, ''],
])('%s by "%s": after %s it is "%s"', (kind, before, switched, after) => {
  expect(switchChannel(preference(Kind[kind], before), switched)).toEqual(
    preference(Kind[kind], after),
  );
});
