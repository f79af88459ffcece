import * as Notifications from 'expo-notifications';
// With its ending: the browser has a stand-in under the same name.
import { watchPushNotifications } from './pushNotifications.ts';

jest.mock('expo-notifications', () => ({
  setNotificationHandler: jest.fn(),
  addNotificationReceivedListener: jest.fn(() => ({ remove: jest.fn() })),
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove: jest.fn() })),
  addPushTokenListener: jest.fn(() => ({ remove: jest.fn() })),
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
}));

const sent = { type: 'NEW_MESSAGE', companyKey: 'north' };

test.each<[string, object, object]>([
  [
    'an iPhone',
    { content: { data: null }, trigger: { type: 'push', payload: { ...sent, aps: {} } } },
    { ...sent, aps: {} },
  ],
  ['Android, which opened the app with it', { content: { data: sent }, trigger: null }, sent],
  [
    'Android, which showed it above the app',
    {
      content: { data: { companyKey: 'north' } },
      trigger: {
        type: 'push',
        remoteMessage: { notification: { clickAction: 'com.dozara.app.NEW_MESSAGE' } },
      },
    },
    { companyKey: 'north', android: { clickAction: 'com.dozara.app.NEW_MESSAGE' } },
  ],
])(
  'a press on %s brings what the service sent, and is forgotten by the phone',
  (_, request, data) => {
    const response = { notification: { date: 7, request: { identifier: 'one', ...request } } };
    jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(response as never);
    const onPress = jest.fn();
    watchPushNotifications({ onPress, onArrival: jest.fn(), onNewToken: jest.fn() });
    expect(onPress.mock.calls).toEqual([[{ id: 'one 7', data }]]);
    expect(Notifications.clearLastNotificationResponse).toHaveBeenCalled();
  },
);

test('what comes without words is for the app alone', async () => {
  const [handler] = jest.mocked(Notifications.setNotificationHandler).mock.calls[0] ?? [];
  const isShown = async (content: object) =>
    (await handler?.handleNotification({ request: { content } } as never))?.shouldShowBanner;
  expect(await isShown({ title: 'Request Approved' })).toBe(true);
  expect(await isShown({ title: null, body: '' })).toBe(false);
});
