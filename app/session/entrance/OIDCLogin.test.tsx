import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { configureStore } from 'app/root/store';
import { readStoredEmail } from 'app/session/identity';
import { reauthorizeUser } from 'app/session/lifecycle';
import { navigationSelectors } from 'app/session/place';
import { fillDisk } from 'app/session/testPhone';
import { answerCalls, json, makeToken, NO_NOTCH } from 'app/session/testSupport';
import { openAuthSessionAsync } from 'expo-web-browser';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { OIDCLogin } from './OIDCLogin';

jest.mock('expo-web-browser', () => ({ openAuthSessionAsync: jest.fn() }));

const openBrowser = jest.mocked(openAuthSessionAsync);
const CALLBACK = 'http://localhost/identity/callback';
const NOW = 1_800_000_000;

/** Signs in as a person would in the browser, and remembers the page that the app asked for. */
function signInAs(
  user: string,
  change: { callback?: string; state?: string; nonce?: string; auth_time?: number | null } = {},
) {
  let page = new URLSearchParams();
  openBrowser.mockImplementation(async (address) => {
    page = new URL(address).searchParams;
    const answer = new URLSearchParams({
      code: 'code-1',
      state: change.state ?? page.get('state') ?? '',
    });
    return { type: 'success', url: `${change.callback ?? CALLBACK}?${answer}` };
  });
  const network = answerCalls({
    'GET /features': () => json([]),
    'GET /user/getMobileUserInfo': () => json({ userKey: user, isEnhancedSecurity: false }),
    'POST /token': () =>
      json({
        access_token: makeToken({ minutesLeft: 60 }),
        refresh_token: `refresh-${user}`,
        id_token: makeToken({
          sub: user,
          email: `${user}@hospital.test`,
          nonce: change.nonce ?? page.get('nonce'),
          iat: NOW,
          auth_time: change.auth_time === undefined ? NOW - 30 : (change.auth_time ?? undefined),
        }),
      }),
    'POST /LoginWithIdToken': () => json({ Email: `${user}@hospital.test` }),
  });
  return { ...network, page: () => page };
}

/** The window that opens with the press. */
beforeEach(() => void jest.spyOn(window, 'open').mockReturnValue(null));

let flush = async () => {};

afterEach(async function forgetSavedState() {
  await flush();
  localStorage.clear();
});

function makeStore() {
  const { store, persistor } = configureStore();
  flush = persistor.flush;
  return store;
}

function show() {
  const store = makeStore();
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={NO_NOTCH}>
        <OIDCLogin />
      </SafeAreaProvider>
    </Provider>,
  );
  return store;
}

const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));
const problem = () => screen.findByRole('alert');

test.each([
  { button: 'Create Account', acrValues: 'redirectToCreateAccount:true' },
  { button: 'Log In', acrValues: '' },
])('$button signs in through the browser', async ({ button, acrValues }) => {
  const { calls, page } = signInAs('ann');
  const store = show();

  await press(button);
  await waitFor(() => expect(store.getState().auth.userAuthInfo?.email).toBe('ann@hospital.test'));

  expect(Object.fromEntries(page())).toMatchObject({
    client_id: 'dozara-mobile',
    redirect_uri: CALLBACK,
    scope: 'openid email profile offline_access mobile_api',
    code_challenge_method: 'S256',
    max_age: '0',
    acr_values: acrValues,
  });
  expect(Object.fromEntries(new URLSearchParams(calls[0]?.body))).toMatchObject({
    grant_type: 'authorization_code',
    code: 'code-1',
    redirect_uri: CALLBACK,
    code_verifier: expect.stringMatching(/^.{43,}$/),
  });
  const introduction = calls.find(({ route }) => route === 'POST /LoginWithIdToken');
  expect(introduction?.headers.has('authorization')).toBe(false);
  expect(await readStoredEmail()).toBe('ann@hospital.test');
  expect(store.getState().auth.userAuthInfo?.refreshToken).toBe('refresh-ann');
});

test('a full phone keeps nobody from signing in', async () => {
  signInAs('ann');
  const store = show();
  const disk = fillDisk();
  await press('Log In');
  await waitFor(() => expect(store.getState().auth.userAuthInfo?.refreshToken).toBe('refresh-ann'));
  await flush();
  disk.mockRestore();
});

test('closing the browser is no error: the buttons are there again', async () => {
  answerCalls();
  openBrowser.mockResolvedValue({ type: 'cancel' } as never);
  const store = show();

  await press('Log In');

  await waitFor(() => expect(openBrowser).toHaveBeenCalled());
  await waitFor(() => expect(screen.getByText('Log In')).toBeTruthy());
  expect(screen.queryByRole('alert')).toBeNull();
  expect(store.getState().auth.userAuthInfo).toBeUndefined();
});

test('whose browser blocks all windows learns how to log in all the same', async () => {
  answerCalls();
  openBrowser.mockRejectedValue(
    Object.assign(new Error('Blocked'), { code: 'ERR_WEB_BROWSER_BLOCKED' }),
  );
  show();
  await press('Log In');
  expect((await problem()).textContent).toMatch(/Allow pop-ups/);
});

/** Android takes whoever fetches a code from another app for one who gave up. */
async function comeBackByTheIcon() {
  const network = signInAs('ann');
  const answer = openBrowser.getMockImplementation() as typeof openBrowser;
  let address = '';
  openBrowser.mockImplementation(async (...page) => {
    const { url } = (await answer(...page)) as { url: string };
    address = url;
    return { type: 'dismiss' } as never;
  });
  const store = show();
  await press('Log In');
  await waitFor(() => expect(address).not.toBe(''));
  await waitFor(() => expect(screen.getByText('Log In')).toBeTruthy());
  const email = () => store.getState().auth.userAuthInfo?.email;
  expect(email()).toBeUndefined();
  return { ...network, address, email };
}

const follow = (address: string) =>
  act(async () => void dispatchEvent(new CustomEvent('dozara-link', { detail: address })));

test('whoever came back too early is signed in once the browser leads back, and only once', async () => {
  const { address, callsTo, email } = await comeBackByTheIcon();
  await follow(address.replace(/state=[^&]*/, 'state=forged'));
  await follow(address.replace('callback', 'elsewhere'));
  expect(callsTo('POST /token')).toHaveLength(0);

  await follow(address);
  await waitFor(() => expect(email()).toBe('ann@hospital.test'));
  await follow(address);
  expect(callsTo('POST /token')).toHaveLength(1);
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a page that was left open for long signs nobody in', async () => {
  const { address, callsTo } = await comeBackByTheIcon();
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10 * 60_000);
  await follow(address);
  jest.restoreAllMocks();
  expect(callsTo('POST /token')).toHaveLength(0);
});

test.each([
  { name: 'an answer to somebody else', change: { state: 'forged' } },
  { name: 'a token made for another sign-in', change: { nonce: 'forged' } },
  { name: 'a way back to another address', change: { callback: `${CALLBACK}/elsewhere` } },
  { name: 'a browser that still knew the person', change: { auth_time: NOW - 301 } },
  { name: 'a sign-in of unknown age', change: { auth_time: null } },
])('refuses $name', async ({ change }) => {
  signInAs('ann', change);
  const store = show();
  await press('Log In');
  expect((await problem()).textContent).toMatch(/try again/);
  expect(store.getState().auth.userAuthInfo).toBeUndefined();
});

test('says in words that the service could not be reached, and gives the tokens back', async () => {
  const { callsTo } = signInAs('ann');
  const answer = globalThis.fetch;
  globalThis.fetch = async (input, init) => {
    if (String(input).includes('LoginWithIdToken')) throw new TypeError('dropped');
    return answer(input, init);
  };
  const store = show();

  await press('Log In');

  expect((await problem()).textContent).toMatch(/connection/);
  expect(store.getState().auth.userAuthInfo).toBeUndefined();
  await waitFor(() => expect(callsTo('POST /revoke')).toHaveLength(1));
});

describe('signing in again to choose a new PIN', () => {
  async function reauthorizeAs(user: string | undefined) {
    const network = signInAs(user ?? 'nobody');
    if (!user) openBrowser.mockResolvedValue({ type: 'cancel' } as never);
    const store = makeStore();
    const payload = { idToken: makeToken({ sub: 'ann' }), refreshToken: 'refresh-1' };
    store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload });
    await storeDataInLocalStorage(LocalStorageSections.WrongPinTries, '9');
    const isDone = await store.dispatch(reauthorizeUser());
    return {
      isDone,
      network,
      auth: store.getState().auth,
      route: navigationSelectors.getCurrentRouteName(store.getState()),
      mayPassNextLock:
        (await retrieveDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow)) === 'true',
      wrongPins: await retrieveDataInLocalStorage(LocalStorageSections.WrongPinTries),
    };
  }

  test('the same person goes on to the new PIN', async () => {
    const outcome = await reauthorizeAs('ann');
    expect(outcome).toMatchObject({
      isDone: true,
      route: 'CreateNewPin',
      mayPassNextLock: true,
      wrongPins: '0',
    });
    expect(outcome.auth).toMatchObject({
      isAuthorizingOIDC: false,
      userAuthInfo: { refreshToken: 'refresh-ann' },
    });
  });

  test('another person is signed out, and gets nothing of the first', async () => {
    const outcome = await reauthorizeAs('bob');
    expect(outcome).toMatchObject({ isDone: false, route: 'Logout', mayPassNextLock: false });
    expect(outcome.auth.userAuthInfo?.refreshToken).toBe('refresh-1');
    expect(outcome.network.callsTo('POST /revoke')[0]?.body).toContain('refresh-bob');
  });

  test('a closed browser leaves everything as it was, and the lock in force', async () => {
    const outcome = await reauthorizeAs(undefined);
    expect(outcome).toMatchObject({ isDone: false, mayPassNextLock: false, wrongPins: '9' });
    expect(outcome.route).not.toBe('CreateNewPin');
    expect(outcome.auth).toMatchObject({ isAuthorizingOIDC: false, isShowingBlockScreen: false });
  });
});
