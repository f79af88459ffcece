/*
 * Runs the store with the device module of phones and holds writes open, to show that neither the
 * restore nor a step in turn waits for them.
 */
import { plainStorage } from 'app/platform/device/plainStorage';
import { getRefreshToken } from 'app/session/auth';
import { configureStore } from './store';

jest.mock('app/platform/device/otherTabs', () =>
  // With its ending: browsers have a twin under the same name.
  jest.requireActual('app/platform/device/otherTabs.ts'),
);

test('a slow phone keeps neither the start nor new tokens waiting for what it writes', async () => {
  await plainStorage.setItem('PERSONAL_CALENDAR', 'named in clear text');
  const written = Promise.withResolvers<void>();
  // Set up after the clear text is stored, so the start has something to encrypt and that write
  // hangs.
  jest.spyOn(plainStorage, 'setItem').mockReturnValue(written.promise);
  const { store, persistor } = configureStore();
  await persistor.restored;

  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { refreshToken: 'refresh-1' } });
  const readToken = async () => getRefreshToken(store.getState());
  expect(await persistor.inTurn(readToken)).toBe('refresh-1');
  // Only flush waits for writes, so it could not settle before this.
  written.resolve();
  await persistor.flush();
});
