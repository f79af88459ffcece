import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { getIsShowingBlockScreen, ServerAuthType } from 'app/session/auth';
import { navigate } from 'app/session/navigation';
import {
  forgetPhone,
  HIDES_IN_PLACE,
  LOCKED,
  leaveApp,
  openMainScreen,
  type Phone,
  press,
  returnToApp,
  routeOf,
  startApp,
  typePin,
} from 'app/session/testPhone';
import { json, makeToken } from 'app/session/testSupport';
import {
  openAuthSessionAsync,
  type WebBrowserAuthSessionResult,
  WebBrowserResultType,
} from 'expo-web-browser';

jest.mock('expo-web-browser', () => ({
  ...jest.requireActual('expo-web-browser'),
  openAuthSessionAsync: jest.fn(),
}));

afterEach(async () => {
  globalThis.dozaraTwins = undefined;
  await forgetPhone();
});

const sensorIs = (biometrics: object) => {
  globalThis.dozaraTwins = { answers: { biometrics } };
};
const did = (wanted: string) =>
  globalThis.dozaraTwins?.calls?.some(({ operation }) => operation === wanted) ?? false;

const toggle = () => screen.getByRole<HTMLInputElement>('switch', { name: 'Enable Biometrics' });
const TYPE = 'POST /user/updatePreferredAuthType';

async function openSecurity({ switches = [], answers }: Phone = {}) {
  const app = await openMainScreen({
    security: LOCKED,
    switches: [FeatureKey.MobileUserSettingsResetSecurityPin, ...switches],
    answers,
  });
  await act(() => app.store.dispatch(navigate('BiometricsAndPinSecurity')));
  await screen.findByText('Change PIN');
  return app;
}

async function switchOn() {
  await userEvent.click(toggle());
  const pin = await screen.findByPlaceholderText('4 Digit PIN');
  expect(did('enrol')).toBe(false);
  fireEvent.change(pin, { target: { value: '1234' } });
  await press('Submit');
}

test.each([
  { name: 'left open', switches: [] },
  { name: 'that hides data in place', switches: [HIDES_IN_PLACE] },
])('whoever holds an app $name adds no finger of their own without the PIN', async (one) => {
  sensorIs({ sensor: 'fingerprint' });
  const { network } = await openSecurity({ switches: one.switches });
  await switchOn();
  await waitFor(() => expect(toggle().checked).toBe(true));
  expect(did('enrol')).toBe(true);
  expect(network.callsTo(TYPE).map(({ body }) => JSON.parse(body))).toEqual([
    { mobileAuthorizationType: ServerAuthType.FINGERPRINT },
  ]);
});

test.each([
  { name: 'not recognised', failure: 'user_cancel', status: 200, sent: 0 },
  { name: 'refused by the service', status: 400, told: 'Biometrics Not Changed', sent: 1 },
  { name: 'unknown to a broken service', status: 500, told: 'No Answer', sent: 2 },
])('a face that is $name opens nothing, and the switch says so', async (one) => {
  sensorIs({ sensor: 'face', failure: one.failure });
  const { network, store } = await openSecurity({
    answers: { [TYPE]: () => json({}, one.status) },
  });
  await switchOn();
  await waitFor(() => expect(did('enrol')).toBe(true));
  if (one.told) await screen.findByText(one.told);
  await waitFor(() => expect(toggle().disabled).toBe(false));
  expect(toggle().checked).toBe(false);
  expect(network.callsTo(TYPE)).toHaveLength(one.sent);

  await leaveApp();
  await returnToApp();
  await waitFor(() => expect(routeOf(store)).toBe('EnhancedSecurityInfoEntry'));
  await screen.findByText('Enter PIN');
});

test.each([
  { finger: 'the owner’s', failure: undefined },
  { finger: 'another', failure: 'authentication_failed' },
])('without a PIN the sensor goes for a new one, with $finger finger', async ({ failure }) => {
  sensorIs({ sensor: 'fingerprint' });
  const type = ServerAuthType.FINGERPRINT;
  const security = { ...LOCKED, IsPinCreated: false, MobileAuthorizationType: type };
  const { store, network } = await startApp({
    security,
    switches: [FeatureKey.MobileUserSettingsResetSecurityPin],
    answers: {
      'POST /user/pin': () => {
        security.IsPinCreated = true;
        return json({ HasError: false });
      },
      [TYPE]: ({ body }) => {
        security.MobileAuthorizationType = JSON.parse(body).mobileAuthorizationType;
        return json({});
      },
    },
  });
  await userEvent.click(await screen.findByText('North Hospital'));
  await waitFor(() => expect(routeOf(store)).toBe('HomeHome'));
  await act(() => store.dispatch(navigate('BiometricsAndPinSecurity')));
  await screen.findByText('Change PIN');

  sensorIs({ sensor: 'fingerprint', failure });
  await userEvent.click(toggle());
  await userEvent.click(await screen.findByText('YES'));
  await waitFor(() => expect(did('prompt')).toBe(true));
  if (failure) {
    await waitFor(() => expect(toggle().disabled).toBe(false));
    expect([routeOf(store), toggle().checked]).toEqual(['BiometricsAndPinSecurity', true]);
    return;
  }
  await screen.findByText('Enter your new PIN');
  await typePin('5678');
  expect(network.callsTo(TYPE)).toEqual([]);
  await screen.findByText('Confirm your new PIN');
  await typePin('5678');
  await waitFor(() => expect(toggle().checked).toBe(false));
  expect(did('forget')).toBe(true);

  await leaveApp();
  await returnToApp();
  await screen.findByText('Enter PIN');
});

test('the question about the sensor stays behind when a notification leads elsewhere', async () => {
  sensorIs({ sensor: 'fingerprint' });
  const { store } = await openSecurity();
  await switchOn();
  await waitFor(() => expect(toggle().disabled).toBe(false));
  await userEvent.click(toggle());
  await screen.findByText('Are You Sure?');
  await act(() => store.dispatch(navigate('Request')));
  await waitFor(() => expect(screen.queryByText('Are You Sure?')).toBeNull());
});

test('a phone whose owner once forbade the sensor leads to its settings', async () => {
  sensorIs({ isForbidden: true });
  await openSecurity();
  await userEvent.click(toggle());
  await userEvent.click(await screen.findByText('Go To Settings'));
  await waitFor(() => expect(did('openSettings')).toBe(true));
});

test('a new PIN can be chosen also by whoever came back before the browser led them there', async () => {
  let page = new URLSearchParams();
  const browser = Promise.withResolvers<WebBrowserAuthSessionResult>();
  jest.mocked(openAuthSessionAsync).mockImplementation((address) => {
    page = new URL(address).searchParams;
    return browser.promise;
  });
  const isBack = Promise.withResolvers<void>();
  async function giveTokens() {
    await isBack.promise;
    const now = Math.floor(Date.now() / 1000);
    const proof = { sub: 'ann', nonce: page.get('nonce'), iat: now, auth_time: now };
    return json({ access_token: makeToken({ minutesLeft: 60 }), id_token: makeToken(proof) });
  }
  const { store } = await openSecurity({ answers: { 'POST /token': giveTokens } });
  await press('Change PIN');
  await waitFor(() => expect(page.get('state')).toBeTruthy());
  await leaveApp();
  await returnToApp();
  browser.resolve({ type: WebBrowserResultType.DISMISS });

  // That is what they have forgotten, so they go back to the browser.
  await screen.findByText('Enter PIN');
  await leaveApp();
  const detail = `${location.origin}/identity/callback?code=code-1&state=${page.get('state')}`;
  await act(async () => void dispatchEvent(new CustomEvent('dozara-link', { detail })));
  await returnToApp();
  isBack.resolve();
  await waitFor(() => expect(routeOf(store)).toBe('CreateNewPin'));
  await waitFor(() => expect(getIsShowingBlockScreen(store.getState())).toBe(false));
});
