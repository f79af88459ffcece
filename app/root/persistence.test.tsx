import { render, screen, waitFor } from '@testing-library/react';
import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { ModalContainer } from 'app/kit';
import { plainStorage } from 'app/platform/device/plainStorage';
import { getRefreshToken } from 'app/session/auth';
import { configureStore } from './store';

afterEach(() => localStorage.clear());

const record = (refreshToken: string) => ({ auth: { userAuthInfo: { refreshToken } } });

test.each([
  { name: 'nothing else', saved: undefined, token: 'old' },
  { name: 'a record without a version', saved: { state: record('older') }, token: 'old' },
  { name: 'a record of today', saved: { version: 1, state: record('new') }, token: 'new' },
])('a token in clear text beside $name: "$token" counts, and only encrypted', async (one) => {
  await plainStorage.setItem('@Dozara:RefreshToken', 'old');
  if (one.saved) await encryptedStorage.setItem('root', JSON.stringify(one.saved));

  const { store, persistor } = configureStore();
  await persistor.flush();

  expect(getRefreshToken(store.getState())).toBe(one.token);
  expect(await encryptedStorage.getItem('root')).toContain(one.token);
  expect(await plainStorage.getItem('@Dozara:RefreshToken')).toBeNull();
});

test('people and calendars that an earlier version named in clear text are only there encrypted', async () => {
  const kept = { '@Dozara:Schedules': 'ada@example.org', PERSONAL_CALENDAR: 'Clinic for couples' };
  for (const [key, text] of Object.entries(kept)) await plainStorage.setItem(key, text);
  await encryptedStorage.setItem('PERSONAL_CALENDAR', 'chosen since');

  await configureStore().persistor.flush();

  expect(JSON.stringify({ ...localStorage })).not.toMatch(/ada@example|Clinic/);
  expect(await encryptedStorage.getItem('@Dozara:Schedules')).toBe('ada@example.org');
  expect(await encryptedStorage.getItem('PERSONAL_CALENDAR')).toBe('chosen since');
});

test('a full phone is told of at the sign-in, and keeps nobody signed in after the sign-out', async () => {
  render(<ModalContainer isGlobal />);
  const { store, persistor } = configureStore();
  await persistor.restored;
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { refreshToken: 'refresh-1' } });
  await persistor.flush();
  expect(await encryptedStorage.getItem('root')).toContain('refresh-1');
  const disk = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('The disk is full');
  });

  store.dispatch({ type: 'REFRESH_TOKENS', payload: { refreshToken: 'refresh-2' } });
  await screen.findByText(/you will have to log in again next time/);
  store.dispatch({ type: 'LOGOUT_FULFILLED' });
  await persistor.flush();
  disk.mockRestore();

  await waitFor(async () => expect(await encryptedStorage.getItem('root')).toBeNull());
});
