/*
 * Presses and arrivals run through the real handlers and a real store here, with only the
 * deep-link thunk replaced by a mock that records the paths it is given. The handlers remember ids
 * in a module-level set and in local storage, and nothing empties the set between tests. So each
 * test brings ids of its own: a reused one would count as dealt with and lead nowhere.
 */
import { onHubEvent } from 'app/foundation/hubEvents';
import { LocalStorageSections, storeDataInLocalStorage } from 'app/foundation/localStorage';
import { configureStore } from 'app/root/store';
import { handleDeepLink } from 'app/session/lifecycle';
import { handlePushNotification, takeArrival } from './handlePushNotification';

jest.mock('app/session/lifecycle', () => ({
  ...jest.requireActual('app/session/lifecycle'),
  handleDeepLink: jest.fn(() => async () => {}),
}));

const followed = () => jest.mocked(handleDeepLink).mock.calls.map(([path]) => path);

beforeEach(() => {
  // This clears the recorded calls but keeps the implementation, so the mocked thunk can still be
  // dispatched.
  jest.clearAllMocks();
  globalThis.dozaraTwins = undefined;
});

test('a press counts once, however often the phone tells of it', async () => {
  const { dispatch } = configureStore().store;
  const data = { type: 'NEW_MESSAGE', companyKey: 'north', messageThreadKey: 7 };
  // The second 'one' is dropped and 'two' passes, so three presses leave two equal paths.
  for (const id of ['one', 'one', 'two']) await dispatch(handlePushNotification({ id, data }));
  const path = '/UniversalLinks/Company/north/Messages/7';
  expect(followed()).toEqual([path, path]);

  // This id isn't in the module's set, so only the stored list can stop it, as after a restart.
  await storeDataInLocalStorage(LocalStorageSections.PressedNotifications, 'before this start');
  await dispatch(handlePushNotification({ id: 'before this start', data }));
  expect(followed()).toEqual([path, path]);
});

test('what leads nowhere opens the companies, and no log tells what it said', async () => {
  const written = jest.spyOn(console, 'warn').mockImplementation();
  const { dispatch } = configureStore().store;
  // The type is a known one, but without company and thread keys its route yields no path.
  const data = { type: 'NEW_MESSAGE', title: 'John Doe', body: 'John Doe, room 4' };
  await dispatch(handlePushNotification({ id: 'three', data }));
  expect(followed()).toEqual(['/UniversalLinks/Dashboard']);
  const logged = JSON.stringify([written.mock.calls, globalThis.dozaraTwins]);
  expect(logged).toContain('unrecognized notification type');
  expect(logged).not.toContain('John');
});

test('what the service tells the app along with it is heard once, pressed or not', async () => {
  const heard = jest.fn();
  const end = onHubEvent('messagingHub', 'MessageThreadChanged', heard);
  const signalR = { hub: 'messagingHub', event: 'MessageThreadChanged', payload: ['north'] };
  const notification = { id: 'four', data: { signalR } };
  // The press below takes the arrival again under the same id, so the hub event must not go out
  // twice.
  takeArrival(notification);
  await configureStore().store.dispatch(handlePushNotification(notification));
  end();
  expect(heard.mock.calls).toEqual([['north']]);
});
