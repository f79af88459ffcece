import { act, screen, waitFor } from '@testing-library/react';
import {
  PREFERRED_AUTH_TYPE_STORAGE_KEY,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { type SecurityInfo, ServerAuthType } from 'app/session/auth';
import { navigate } from 'app/session/navigation';
import {
  fillDisk,
  forgetPhone,
  HIDES_IN_PLACE,
  leaveApp,
  openMainScreen,
  press,
  returnToApp,
  routeOf,
  signInOnPhone,
  startApp,
  typePin,
} from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

const NEWCOMER: SecurityInfo = {
  IsEnhancedSecurity: true,
  IsPinCreated: false,
  MobileAuthorizationType: ServerAuthType.UNDECIDED,
};

afterEach(async () => {
  sensorIs(undefined);
  jest.restoreAllMocks();
  window.history.replaceState(null, '', '/');
  await forgetPhone();
});

/** `failure` is the name under which the phone reports it. */
function sensorIs(biometrics?: { sensor: 'face' | 'fingerprint'; failure?: string }) {
  globalThis.dozaraTwins = biometrics && { answers: { biometrics } };
}

const callsOf = (wanted: string) =>
  globalThis.dozaraTwins?.calls?.filter(({ operation }) => operation === wanted) ?? [];

const mask = (name: string) => screen.getByTestId(`Pin:${name}:Input`).textContent;

/** A moment after it shows: what is typed before goes to the pad that it covers. */
const padTakesDigits = (title: string) =>
  waitFor(() => expect(screen.getByLabelText(title)).toBe(document.activeElement));

async function createPin(answers: Record<string, () => Response> = {}) {
  const security = { ...NEWCOMER };
  const app = await signInOnPhone({
    security,
    answers: {
      'POST /user/pin': () => {
        security.IsPinCreated = true;
        return json({ HasError: false });
      },
      ...answers,
    },
  });
  await screen.findByText('Enhance your security with a 4-digit PIN');
  await typePin('1234');
  await padTakesDigits('Confirm PIN');
  return app;
}

test('a first PIN is typed twice, shows nowhere, and leads in', async () => {
  const { store, network } = await createPin();
  const sentPins = () => network.callsTo('POST /user/pin').map(({ body }) => JSON.parse(body));

  await typePin('999');
  expect(mask('Confirm')).toBe(' *  *  *  - ');
  await typePin('9');
  await screen.findByText('PIN does not match');
  expect(mask('Confirm')).toBe(' -  -  -  - ');
  expect(sentPins()).toEqual([]);

  await typePin('1234');
  await screen.findByText('Select a Company');
  expect(sentPins()).toEqual([{ MobilePIN: '1234' }]);
  expect(network.callsTo('POST /user/updatePreferredAuthType')[0]?.body).toContain('3');
  expect(JSON.stringify([store.getState().nav, { ...localStorage }])).not.toContain('1234');
});

test('what the person before them chose on this phone doesn’t count', async () => {
  await storeDataInLocalStorage(PREFERRED_AUTH_TYPE_STORAGE_KEY, 'FINGERPRINT');
  const { network } = await createPin();
  await typePin('1234');
  await screen.findByText('Select a Company');
  expect(network.callsTo('POST /user/updatePreferredAuthType')[0]?.body).toContain('3');
});

test.each([
  ['refused', () => json({ HasError: true, ErrorMessage: 'Too simple' }), 'Too simple'],
  ['lost', () => json({}, 404), /PIN was not saved/],
  ['not stored', () => json({}, 500), /went wrong at Dozara/],
])('a new PIN that is %s can be typed again', async (_name, answer, words) => {
  const answers = [answer()];
  const { store, network } = await createPin({
    'POST /user/pin': () => answers.shift() ?? json({ HasError: false }),
  });
  await typePin('1234');
  await screen.findByText(words);
  expect(routeOf(store)).toBe('ConfirmPin');
  expect(network.callsTo('POST /user/updatePreferredAuthType')).toEqual([]);

  if (screen.queryByText('PIN Error')) await press('OK');
  await padTakesDigits('Confirm PIN');
  await typePin('1234');
  await screen.findByText('Select a Company');
});

describe('a phone with a sensor', () => {
  test.each([
    { sensor: 'face', name: 'Face ID' },
    { sensor: 'fingerprint', name: 'Fingerprint' },
  ] as const)('lets the person choose $name', async ({ sensor, name }) => {
    sensorIs({ sensor, failure: 'user_cancel' });
    const { network } = await signInOnPhone({ security: NEWCOMER });
    await screen.findByText(`Enhance your security with ${name} or 4-digit PIN login`);
    await press(`Use ${name}`);
    expect(callsOf('enrol')).toHaveLength(1);
    expect(network.callsTo('POST /user/updatePreferredAuthType')).toEqual([]);

    sensorIs({ sensor });
    jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 2000);
    await press(`Use ${name}`);
    await screen.findByText('Select a Company');
    expect(network.callsTo('POST /user/updatePreferredAuthType')[0]?.body).toContain('2');
  });

  test('asks for it at once, and again only when told to', async () => {
    sensorIs({ sensor: 'fingerprint', failure: 'user_cancel' });
    await startApp({
      security: { ...NEWCOMER, MobileAuthorizationType: ServerAuthType.FINGERPRINT },
    });
    await screen.findByText('Log Out');
    await waitFor(() => expect(callsOf('prompt')).toHaveLength(1));

    sensorIs({ sensor: 'fingerprint' });
    await press('Use Fingerprint');
    await screen.findByText('Select a Company');
    expect(callsOf('prompt')).toHaveLength(1);
  });

  test('learns the fingers of whoever signs in, though they chose the sensor elsewhere', async () => {
    sensorIs({ sensor: 'fingerprint' });
    await signInOnPhone({
      security: { ...NEWCOMER, MobileAuthorizationType: ServerAuthType.FINGERPRINT },
    });
    await screen.findByText('Select a Company');
    expect(callsOf('enrol')).toHaveLength(1);
  });

  test.each([
    { name: 'the PIN', IsPinCreated: true },
    { name: 'a new sign-in', IsPinCreated: false },
  ])('wants $name after somebody has added a finger', async ({ IsPinCreated }) => {
    sensorIs({ sensor: 'fingerprint', failure: 'changed' });
    const type = ServerAuthType.FINGERPRINT;
    await startApp({ security: { ...NEWCOMER, IsPinCreated, MobileAuthorizationType: type } });
    if (!IsPinCreated) {
      await screen.findByText('Please Log In Again');
      return;
    }
    await screen.findByText('Enter PIN');
    await typePin('1234');
    await screen.findByText('Select a Company');
    await waitFor(() => expect(callsOf('enrol')).toHaveLength(1));
  });

  test('learns no finger of whoever picks up the phone while a link still loads', async () => {
    sensorIs({ sensor: 'fingerprint', failure: 'changed' });
    window.history.replaceState(null, '', '/UniversalLinks/Company/north/Requests');
    const companies = Promise.withResolvers<Response>();
    const type = ServerAuthType.FINGERPRINT;
    const { network } = await startApp({
      security: { ...NEWCOMER, IsPinCreated: true, MobileAuthorizationType: type },
      answers: { 'GET /company': () => companies.promise },
    });
    await screen.findByText('Enter PIN');
    await typePin('1234');
    await waitFor(() => expect(network.callsTo('GET /company')).toHaveLength(1));

    await leaveApp();
    await act(async () => companies.resolve(json([])));
    await returnToApp();
    await waitFor(() => expect(callsOf('prompt')).toHaveLength(2));
    expect(callsOf('enrol')).toHaveLength(0);
  });

  test('asks for a PIN as well where data is hidden in place', async () => {
    sensorIs({ sensor: 'face' });
    const { store } = await signInOnPhone({ security: NEWCOMER, switches: [HIDES_IN_PLACE] });
    await screen.findByText('Use Face ID');
    await press('Use Face ID');
    await waitFor(() => expect(routeOf(store)).toBe('CreatePin'));
  });
});

test('a full phone keeps nobody out who chooses a PIN', async () => {
  await createPin();
  fillDisk();
  await typePin('1234');
  await screen.findByText('Select a Company');
});

test('whoever turned the sensor off is asked for their PIN, not for a new one', async () => {
  sensorIs({ sensor: 'face' });
  const { network } = await startApp({ security: { ...NEWCOMER, IsPinCreated: true } });
  await screen.findByText('Enter PIN');
  await typePin('1234');
  await screen.findByText('Select a Company');
  expect(network.callsTo('POST /user/updatePreferredAuthType')[0]?.body).toContain('3');
});

test('a forgotten PIN is replaced, and the settings say so', async () => {
  const { store, network } = await openMainScreen({
    security: { ...NEWCOMER, IsPinCreated: true, MobileAuthorizationType: ServerAuthType.PIN },
  });
  await act(() => store.dispatch(navigate('CreateNewPin')));
  await screen.findByText('Enter your new PIN');
  await typePin('5678');
  await screen.findByText('Confirm your new PIN');
  await typePin('5678');

  await screen.findByText('Success! Your PIN has been updated.');
  expect(routeOf(store)).toBe('BiometricsAndPinSecurity');
  expect(JSON.parse(network.callsTo('POST /user/pin')[0]?.body ?? '')).toEqual({
    MobilePIN: '5678',
  });
  // The way that they chose to prove who they are stays as it was.
  expect(network.callsTo('POST /user/updatePreferredAuthType')).toEqual([]);
});

test('a new PIN that is stored late says so, and leads nobody away', async () => {
  const answer = Promise.withResolvers<Response>();
  const { store } = await openMainScreen({
    security: { ...NEWCOMER, IsPinCreated: true, MobileAuthorizationType: ServerAuthType.PIN },
    answers: { 'POST /user/pin': () => answer.promise },
  });
  await act(() => store.dispatch(navigate('CreateNewPin')));
  await typePin('5678');
  await screen.findByText('Confirm your new PIN');
  await typePin('5678');
  await act(() => store.dispatch(navigate('Request')));
  await act(async () => answer.resolve(json({ HasError: false })));
  await screen.findByText('Success! Your PIN has been updated.');
  expect(routeOf(store)).toBe('RequestActionNeeded');
});
