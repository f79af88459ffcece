import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { DismissibleAlert } from 'app/kit';
import { whilePhoneAsks } from 'app/platform/screen/phoneWindows';
import { type AppStore, configureStore } from 'app/root/store';
import {
  getIsEnhancedSecurityAuthenticated,
  getIsShowingBlockScreen,
  isOverlayHidden,
  lockApp,
  navigateToLogout,
  setHasPhiEnabled,
  setIsAuthorizingOIDC,
} from 'app/session/auth';
import { navigate, popToTop, reset } from 'app/session/navigation';
import { back, navigationSelectors } from 'app/session/place';
import {
  ANNS_TOKENS,
  answerNurse,
  fillDisk,
  forgetPhone,
  HIDES_IN_PLACE,
  keyboard,
  LOCKED,
  leaveApp,
  losePatienceSoon,
  openMainScreen,
  returnToApp,
  routeOf,
  silence,
  startApp,
  typePin,
} from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import {
  openAuthSessionAsync,
  type WebBrowserAuthSessionResult,
  WebBrowserResultType,
} from 'expo-web-browser';
import { Platform } from 'react-native';
import { handleDeepLink } from '..';
import { resumeApplication } from '../resume';
import { authorizeOIDC, reauthorizeUser } from '../signIn';
import { cover, uncover } from './cover';

jest.mock('expo-web-browser', () => ({
  ...jest.requireActual('expo-web-browser'),
  openAuthSessionAsync: jest.fn(),
}));

const WRONG_TRIES = LocalStorageSections.WrongPinTries;

afterEach(async () => {
  jest.restoreAllMocks();
  jest.useRealTimers();
  await forgetPhone();
});

async function pinScreen() {
  await screen.findByText('Enter PIN');
  await keyboard();
}

async function openLockedApp() {
  const app = await openMainScreen({ security: LOCKED });
  await leaveApp();
  await returnToApp();
  await pinScreen();
  return app;
}

test('after every return the PIN leads back to the page that was left', async () => {
  const { store } = await openMainScreen({ security: LOCKED });
  await act(() => store.dispatch(navigate('Request')));
  await leaveApp();
  await returnToApp();
  await pinScreen();
  expect(getIsShowingBlockScreen(store.getState())).toBe(false);
  expect(isOverlayHidden(store.getState())).toBe(true);

  await typePin('9999');
  await screen.findByText('Incorrect PIN');
  await typePin('1234');
  await waitFor(() => expect(routeOf(store)).toBe('RequestActionNeeded'));
  expect(await retrieveDataInLocalStorage(WRONG_TRIES)).toBe('0');
  await waitFor(() => expect(isOverlayHidden(store.getState())).toBe(false));
});

test('a screen whose change is made while the PIN is asked for is closed behind it', async () => {
  const { store } = await openMainScreen({ security: LOCKED });
  await act(() => store.dispatch(navigate('ContactInformation')));
  const key = navigationSelectors.getCurrentNavRoute(store.getState())?.key;
  await leaveApp();
  await returnToApp();
  await pinScreen();
  await act(async () => void store.dispatch(back({ key })));
  expect(routeOf(store)).toBe('EnhancedSecurityInfoEntry');
  await typePin('1234');
  await waitFor(() => expect(routeOf(store)).toBe('UserSettings'));
});

test('where data is hidden in place, leaving hides it, and sheets may open again after a return', async () => {
  const { store } = await openMainScreen({ security: LOCKED, switches: [HIDES_IN_PLACE] });
  act(() => void store.dispatch(setHasPhiEnabled(true)));
  await leaveApp();
  expect(isOverlayHidden(store.getState())).toBe(true);
  expect(store.getState().auth.hasPhiEnabled).toBe(false);
  await returnToApp();
  await waitFor(() => expect(isOverlayHidden(store.getState())).toBe(false));
});

test('the cover stays until the PIN screen is drawn', async () => {
  answerNurse({ security: LOCKED });
  const { store } = configureStore();
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: ANNS_TOKENS });
  await store.dispatch(reset('HomeMain', { key: null }));

  await store.dispatch(resumeApplication());

  expect(routeOf(store)).toBe('EnhancedSecurityInfoEntry');
  expect(getIsShowingBlockScreen(store.getState())).toBe(true);
});

const areSheetsClosed = () =>
  globalThis.dozaraTwins?.calls?.some(({ capability }) => capability === 'phoneSheets') ?? false;

test.each([
  { who: 'whoever needs a PIN', security: LOCKED, isSigningIn: false, isClosed: true },
  { who: 'whoever signs in there', security: LOCKED, isSigningIn: true, isClosed: false },
  { who: 'whoever sees patients', switches: [HIDES_IN_PLACE], isSigningIn: false, isClosed: true },
  { who: 'anybody else', security: undefined, isSigningIn: false, isClosed: false },
])('what lies over the app is closed when $who puts the phone down: $isClosed', async (one) => {
  globalThis.dozaraTwins = undefined;
  const { store } = await openMainScreen({ security: one.security, switches: one.switches });
  act(() => void store.dispatch(setIsAuthorizingOIDC(one.isSigningIn)));
  await leaveApp();
  expect(areSheetsClosed()).toBe(one.isClosed);
});

test('whatever uncovers the app while the PIN is owed brings up the PIN screen', async () => {
  const { store } = await openMainScreen({ security: LOCKED });
  await act(async () => {
    store.dispatch(cover());
    store.dispatch(lockApp());
    store.dispatch(uncover());
  });
  await pinScreen();
});

test('half a PIN is forgotten when the phone is put down', async () => {
  const { store, network } = await openLockedApp();
  await typePin('12');
  await leaveApp();
  await returnToApp();
  await waitFor(() => expect(getIsShowingBlockScreen(store.getState())).toBe(false));
  await typePin('34');
  expect(network.callsTo('POST /user/pin/authenticate')).toEqual([]);
});

describe('behind the PIN screen', () => {
  const openLink = () =>
    window.dispatchEvent(
      new CustomEvent('dozara-link', { detail: '/UniversalLinks/Company/north/Requests' }),
    );

  test.each<[string, string, (store: AppStore) => unknown]>([
    ['a link', 'RequestActionNeeded', openLink],
    ['the back button', 'HomeHome', () => window.dispatchEvent(new PopStateEvent('popstate'))],
    [
      'a screen that an answer opens late',
      'RequestActionNeeded',
      ({ dispatch }) => dispatch(navigate('Request')),
    ],
    [
      'a new start that comes late',
      'HomeHome',
      ({ dispatch }) => dispatch(reset('HomeMain', { key: null })),
    ],
    ['an alert that closes screens', 'HomeHome', ({ dispatch }) => dispatch(popToTop())],
  ])('%s waits', async (_name, target, tryToPass) => {
    const { store } = await openLockedApp();
    await act(async () => {
      await tryToPass(store);
    });
    await act(() => new Promise((end) => setTimeout(end, 50)));
    expect(routeOf(store)).toBe('EnhancedSecurityInfoEntry');

    await typePin('1234');
    await waitFor(() => expect(routeOf(store)).toBe(target));
  });
});

describe('a question about the owner’s work that comes late', () => {
  const ask = () => act(async () => void DismissibleAlert.alert('The night of June 20 is full'));

  test('waits for the PIN, and leaves it the keyboard', async () => {
    await openLockedApp();
    await typePin('12');
    await ask();
    expect(screen.queryByRole('alertdialog')).toBeNull();
    await typePin('34');
    await screen.findByText('The night of June 20 is full');
  });

  test('is not for whoever signs the owner out', async () => {
    const { store } = await openLockedApp();
    await ask();
    await act(() => store.dispatch(navigateToLogout()));
    await screen.findByRole('button', { name: 'Log In' });
    expect(screen.queryByRole('alertdialog')).toBeNull();
  });
});

test('a PIN that cannot be checked is no wrong PIN, and can be typed again', async () => {
  const { network } = await openLockedApp();
  const answer = globalThis.fetch;
  globalThis.fetch = async () => json({}, 500);
  await typePin('1234');
  await screen.findByText(/Please try again in a moment/);
  expect(screen.queryByText('Incorrect PIN')).toBeNull();
  expect(await retrieveDataInLocalStorage(WRONG_TRIES)).toBe('0');

  globalThis.fetch = answer;
  await typePin('1234');
  await waitFor(() => expect(screen.queryByText('Enter PIN')).toBeNull());
  expect(network.callsTo('POST /user/pin/authenticate')).toHaveLength(1);
});

test('a PIN check without an answer can be tried again', async () => {
  const { store } = await openLockedApp();
  const answer = globalThis.fetch;
  globalThis.fetch = silence;
  losePatienceSoon();
  await typePin('1234');
  const tryAgain = await screen.findByText('Retry');
  globalThis.fetch = answer;
  fireEvent.click(tryAgain);
  await waitFor(() => expect(routeOf(store)).toBe('HomeHome'));
});

async function guess(network: Awaited<ReturnType<typeof startApp>>['network'], times: number) {
  for (let count = 0; count < times; count += 1) {
    const before = network.callsTo('POST /user/pin/authenticate').length;
    await typePin('9999');
    await waitFor(() =>
      expect(network.callsTo('POST /user/pin/authenticate')).toHaveLength(before + 1),
    );
    await act(() => new Promise((end) => setTimeout(end, 20)));
  }
}

test('ten wrong tries in a row end the session, however often the app is started', async () => {
  const { view, network } = await openLockedApp();
  await guess(network, 9);
  await screen.findByText('Incorrect PIN');

  view.unmount();
  const next = await startApp({ security: LOCKED });
  await pinScreen();
  await typePin('9999');

  await screen.findByText('Too many wrong tries. Please log in again.');
  await waitFor(() => expect(routeOf(next.store)).toBe('OIDCLogin'));
  expect(next.store.getState().auth.userAuthInfo).toBeUndefined();
});

test('whoever has guessed ten times gets no further guess by starting the app again', async () => {
  await storeDataInLocalStorage(WRONG_TRIES, '10');
  const { store, network } = await startApp({ security: LOCKED });
  await pinScreen();
  await typePin('1234');
  await waitFor(() => expect(routeOf(store)).toBe('OIDCLogin'));
  expect(network.callsTo('POST /user/pin/authenticate')).toEqual([]);
});

test('whoever has guessed nine times in one tab of a browser has a single guess in another', async () => {
  const { store, network } = await openLockedApp();
  await guess(network, 1);
  await storeDataInLocalStorage(WRONG_TRIES, '9');
  await typePin('9999');
  await waitFor(() => expect(routeOf(store)).toBe('OIDCLogin'));
});

test('a full phone gives no new tries when the app is started again', async () => {
  const { view, network } = await openLockedApp();
  const disk = fillDisk();
  await guess(network, 1);
  view.unmount();
  disk.mockRestore();
  await startApp({ security: LOCKED, isSignedIn: false });
  await screen.findByRole('button', { name: 'Log In' });
});

test('wrong tries count on a full phone as well', async () => {
  const { store, network } = await openLockedApp();
  const disk = fillDisk();
  await guess(network, 10);
  await waitFor(() => expect(routeOf(store)).toBe('OIDCLogin'));
  disk.mockRestore();
});

test('a phone whose notes cannot be read asks for the PIN', async () => {
  const { store } = await openMainScreen({
    security: LOCKED,
    switches: [FeatureKey.MobileUserSettingsResetSecurityPin],
  });
  jest.spyOn(Storage.prototype, 'getItem').mockImplementation(() => {
    throw new Error('The disk is broken');
  });
  await leaveApp();
  await returnToApp();
  await pinScreen();
  expect(routeOf(store)).toBe('EnhancedSecurityInfoEntry');
});

describe('a picker of another app', () => {
  async function comeBackAfter(minutes: number, link?: string) {
    const app = await openMainScreen({ security: LOCKED });
    const picked = Promise.withResolvers<string>();
    const picking = whilePhoneAsks(() => picked.promise);
    await leaveApp();
    if (link) await act(() => app.store.dispatch(handleDeepLink(link)));
    const now = Date.now();
    jest.spyOn(Date, 'now').mockReturnValue(now + minutes * 60_000);
    picked.resolve('a file');
    await picking;
    await returnToApp();
    return app;
  }

  test('is a short way from the app and back', async () => {
    const { store } = await comeBackAfter(1);
    expect(getIsShowingBlockScreen(store.getState())).toBe(false);
    expect(routeOf(store)).toBe('HomeHome');
  });

  test('gives way to a link that was opened meanwhile', async () => {
    const { store } = await comeBackAfter(1, '/UniversalLinks/Company/north/Requests');
    await waitFor(() => expect(routeOf(store)).toBe('RequestActionNeeded'));
  });

  test('left open keeps nothing unlocked', async () => {
    await comeBackAfter(6);
    await pinScreen();
  });

  test('that never says what was picked excuses one absence, not the next', async () => {
    const { store } = await openMainScreen({ security: LOCKED });
    whilePhoneAsks(() => new Promise(() => {}));
    await leaveApp();
    await returnToApp();
    expect(routeOf(store)).toBe('HomeHome');
    await leaveApp();
    await returnToApp();
    await pinScreen();
  });
});

describe('on Android, a notification pressed in front of the app', () => {
  async function pressNotification(seconds: number) {
    const { store } = await openMainScreen({ security: LOCKED });
    await leaveApp();
    const now = Date.now();
    jest.spyOn(Date, 'now').mockReturnValue(now + seconds * 1000);
    await act(() => store.dispatch(handleDeepLink('/UniversalLinks/Company/north/Requests')));
    jest.replaceProperty(Platform, 'OS', 'android');
    await returnToApp();
    return store;
  }

  test('opens at once', async () => {
    const store = await pressNotification(0);
    await waitFor(() => expect(routeOf(store)).toBe('RequestActionNeeded'));
    expect(isOverlayHidden(store.getState())).toBe(false);
  });

  test('waits for the PIN once the person was elsewhere', async () => {
    const store = await pressNotification(2);
    await pinScreen();
    await typePin('1234');
    await waitFor(() => expect(routeOf(store)).toBe('RequestActionNeeded'));
  });
});

test('a right PIN that is confirmed only after the phone was put down opens nothing', async () => {
  const { store } = await openLockedApp();
  const answer = Promise.withResolvers<Response>();
  globalThis.fetch = async () => (await answer.promise).clone();
  await typePin('1234');

  await leaveApp();
  await returnToApp();
  await act(async () => answer.resolve(json(true)));
  await screen.findByText(/Please try again/);

  expect(routeOf(store)).toBe('EnhancedSecurityInfoEntry');
  expect(getIsEnhancedSecurityAuthenticated(store.getState())).toBe(false);
});

test('after five minutes without a touch the PIN is asked for, never while somebody touches', async () => {
  globalThis.dozaraTwins = undefined;
  const { store } = await openMainScreen({ security: LOCKED });
  const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  const touch = () => fireEvent.mouseDown(screen.getAllByText('Home')[0] as HTMLElement);
  jest.useFakeTimers();

  for (let minutes = 0; minutes < 15; minutes += 5) {
    touch();
    await wait(299);
  }
  expect([routeOf(store), areSheetsClosed()]).toEqual(['HomeHome', false]);

  await act(async () => void DismissibleAlert.alert('A note about a patient'));
  await wait(1);
  expect(areSheetsClosed()).toBe(true);
  expect(routeOf(store)).toBe('EnhancedSecurityInfoEntry');
  await wait(1);
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

test('the idle time begins as the app opens, without a touch', async () => {
  const { store } = await openMainScreen({ security: LOCKED });
  await leaveApp();
  await returnToApp();
  await pinScreen();
  // As soon as there is a keyboard.
  await waitFor(() => expect(document.activeElement?.tagName).toBe('INPUT'));
  jest.useFakeTimers();
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await user.keyboard('1234');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(routeOf(store)).toBe('HomeHome');

  await act(() => jest.advanceTimersByTimeAsync(300_000));
  expect(routeOf(store)).toBe('EnhancedSecurityInfoEntry');
});

test('the time that somebody takes to type in the browser is no idle time', async () => {
  const { store } = await openMainScreen({ security: LOCKED });
  jest.useFakeTimers();
  fireEvent.mouseDown(screen.getAllByText('Home')[0] as HTMLElement);
  const browser = Promise.withResolvers<WebBrowserAuthSessionResult>();
  jest.mocked(openAuthSessionAsync).mockReturnValue(browser.promise);
  const signIn = store.dispatch(authorizeOIDC(false));
  await act(() => jest.advanceTimersByTimeAsync(299_000));
  browser.resolve({ type: WebBrowserResultType.CANCEL });
  await act(() => signIn);
  await act(() => jest.advanceTimersByTimeAsync(299_000));
  expect(routeOf(store)).toBe('HomeHome');
});

test('a sign-in that is closed without an answer has proved nothing', async () => {
  const { store } = await openMainScreen({ security: LOCKED });
  const browser = Promise.withResolvers<WebBrowserAuthSessionResult>();
  jest.mocked(openAuthSessionAsync).mockReturnValue(browser.promise);
  const signIn = store.dispatch(reauthorizeUser());
  await leaveApp();
  await returnToApp();

  browser.resolve({ type: WebBrowserResultType.CANCEL });
  await act(() => signIn);
  await pinScreen();
});

describe('whoever signed in again because they forgot their PIN', () => {
  async function leaveNewPinFor(minutes: number, switches: number[] = [], isGivenUp = false) {
    const { store } = await openMainScreen({
      security: LOCKED,
      switches: [FeatureKey.MobileUserSettingsResetSecurityPin, ...switches],
    });
    await storeDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow, 'true');
    await act(() => store.dispatch(navigate('CreateNewPin')));
    if (isGivenUp) await act(async () => void store.dispatch(back()));
    await leaveApp();
    const now = Date.now();
    jest.spyOn(Date, 'now').mockReturnValue(now + minutes * 60_000);
    await returnToApp();
    return store;
  }

  test.each([
    { minutes: 1, switches: [], ends: 'BiometricsAndPinSecurity' },
    { minutes: 6, switches: [], ends: 'EnhancedSecurityInfoEntry' },
    { minutes: 6, switches: [HIDES_IN_PLACE], ends: 'BiometricsAndPinSecurity' },
  ])('after $minutes minutes away is at $ends', async ({ minutes, switches, ends }) => {
    const store = await leaveNewPinFor(minutes, switches);
    await waitFor(() => expect(routeOf(store)).toBe(ends));
  });

  test('leaves no chance to choose one to whoever comes with a link that leads nowhere', async () => {
    const { store } = await openMainScreen({
      security: LOCKED,
      switches: [HIDES_IN_PLACE],
      answers: { 'GET /navigation': () => json({ isScheduledUser: true }) },
    });
    await act(() => store.dispatch(navigate('CreateNewPin')));
    await leaveApp();
    await act(() => store.dispatch(handleDeepLink('/UniversalLinks/Company/north/Requests')));
    await returnToApp();
    await screen.findByText(/This link leads to a part of the app/);
    expect(routeOf(store)).toBe('BiometricsAndPinSecurity');
  });

  test('is asked for the old one again once they have given up on a new one', async () => {
    const store = await leaveNewPinFor(1, [], true);
    await waitFor(() => expect(routeOf(store)).toBe('EnhancedSecurityInfoEntry'));
  });
});
