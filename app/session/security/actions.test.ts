/*
 * Sends PINs, the preferred way to sign in and the biometric check through a real store, with
 * stubs for the service and a global for the device's sensor. The tests look at both ends: the
 * exact body that goes out and what the store holds afterwards.
 */
import {
  PREFERRED_AUTH_TYPE_STORAGE_KEY,
  retrieveDataInLocalStorage,
} from 'app/foundation/localStorage';
import { configureStore } from 'app/root/store';
import { answerCalls, json } from 'app/session/testSupport';
import {
  authenticatePin,
  createPin,
  getBiometricAuthenticationType,
  updatePreferredAuthType,
} from './actions';
import { doAuthenticate } from './biometrics';

// A wrong PIN is an answer, not a failure: the request is Fulfilled both times, and only the
// message tells them apart.
test.each([
  { answer: true, message: '' },
  { answer: false, message: 'Incorrect PIN' },
])('a PIN that the service answers with $answer', async ({ answer, message }) => {
  const { store } = configureStore();
  const { calls } = answerCalls({ 'POST /user/pin/authenticate': () => json(answer) });

  await store.dispatch(authenticatePin('1234'));

  // The PIN travels as text. As a number, one such as 0123 would lose its leading zero.
  expect(calls[0]?.body).toBe('{"MobilePIN":"1234"}');
  expect(store.getState().auth).toMatchObject({
    authenticatePinStatus: 'Fulfilled',
    authenticatePinFailedMessage: message,
  });
});

test('a new PIN that the service refuses is a failure', async () => {
  const { store } = configureStore();
  answerCalls({ 'POST /user/pin': () => json({ HasError: true }) });

  // The refusal comes in the body of an answer, and postPin throws that body itself. Hence the
  // caller gets the plain object, and the store is told of the rejection as well.
  await expect(store.dispatch(createPin('1234'))).rejects.toEqual({ HasError: true });
  expect(store.getState().auth.createPinStatus).toBe('Rejected');
});

test('a chosen way to prove who one is goes to the device, the service and the store', async () => {
  const { store } = configureStore();
  let hasServiceHeard = false;
  const { callsTo } = answerCalls({
    'POST /user/updatePreferredAuthType': async () => {
      // The delay shows that the action waits for the service. If it didn't, the flag would still
      // be false when the dispatch resolves.
      await new Promise((resolve) => setTimeout(resolve, 20));
      hasServiceHeard = true;
      return json({});
    },
  });

  await store.dispatch(updatePreferredAuthType('FINGERPRINT'));
  expect(hasServiceHeard).toBe(true);

  // The device and the store keep the name, while the service gets its number: FINGERPRINT goes
  // out as 2.
  expect(await retrieveDataInLocalStorage(PREFERRED_AUTH_TYPE_STORAGE_KEY)).toBe('FINGERPRINT');
  expect(callsTo('POST /user/updatePreferredAuthType')[0]?.body).toBe(
    '{"MobileAuthorizationType":2}',
  );
  expect(store.getState().auth.userAuthInfo?.preferredAuthType).toBe('FINGERPRINT');
});

// The sensor decides the type and the failure decides the result. Cancelling and failing have
// results of their own, while a lockout ends as Unknown.
test.each([
  { device: {}, type: 'None', result: 'NotAvailable' },
  { device: { sensor: 'face' }, type: 'FacialRecognition', result: 'Success' },
  {
    device: { sensor: 'fingerprint', failure: 'user_cancel' },
    type: 'Fingerprint',
    result: 'UserCancel',
  },
  {
    device: { sensor: 'fingerprint', failure: 'authentication_failed' },
    type: 'Fingerprint',
    result: 'Fail',
  },
  { device: { sensor: 'fingerprint', failure: 'lockout' }, type: 'Fingerprint', result: 'Unknown' },
])(
  'a device with $device is a $type, and its prompt ends in $result',
  async ({ device, type, result }) => {
    const { store } = configureStore();
    // Has to be set before the action is created, because its creator asks the device right away.
    globalThis.dozaraTwins = { answers: { biometrics: device } };

    await store.dispatch(getBiometricAuthenticationType());

    expect(store.getState().auth.biometricAuthenticationType).toBe(type);
    expect(await doAuthenticate('')).toBe(result);
  },
);
