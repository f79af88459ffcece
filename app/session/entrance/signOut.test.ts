import { waitFor } from '@testing-library/react';
import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { DozaraToast, Toast } from 'app/kit';
import { plainStorage } from 'app/platform/device/plainStorage';
import { configureStore } from 'app/root/store';
import { holdProof, initialState, navigateToLogout } from 'app/session/auth';
import { readStoredEmail, storeTokens } from 'app/session/identity';
import { navigationSelectors } from 'app/session/place';
import { keepRegistered } from 'app/session/push';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { signOut } from './signOut';

const idToken = makeToken({ sub: 'ann', email: 'ann@hospital.test' });

let flush = async () => {};

// What one test saves late would sign out the person of the next.
afterEach(() => flush());

async function signIn() {
  const { store, persistor } = configureStore();
  flush = persistor.flush;
  await persistor.restored;
  await storeTokens(idToken);
  // Some earlier versions left it there.
  await plainStorage.setItem('@Dozara:RefreshToken', 'refresh-1');
  store.dispatch({
    type: 'SET_USER_IDENTIFIERS',
    payload: {
      idToken,
      accessToken: makeToken({ minutesLeft: 60 }),
      refreshToken: 'refresh-1',
      email: 'ann@hospital.test',
    },
  });
  await persistor.flush();
  return { store, persistor };
}

const routeOf = ({ store }: Awaited<ReturnType<typeof signIn>>) =>
  navigationSelectors.getCurrentRouteName(store.getState());

test('leaves nothing of the user behind, in this order', async () => {
  const session = await signIn();
  const { calls, routes } = answerCalls();
  // biome-ignore lint/suspicious/noDocumentCookie: a page of the service set it
  document.cookie = 'session=ann; path=/';
  const isStillProof = holdProof();

  await session.store.dispatch(signOut());
  await session.persistor.flush();

  expect(routes()).toEqual(['DELETE /device', 'POST /revoke', 'GET /features']);
  expect(calls[1]?.body).toBe('token=refresh-1&client_id=dozara-mobile');
  expect(routeOf(session)).toBe('OIDCLogin');
  expect(isStillProof()).toBe(false);

  const { features, fetchFeaturesRequestId, fetchFeaturesRequestStatus, ...auth } =
    session.store.getState().auth;
  expect(initialState).toMatchObject(auth);
  expect(document.cookie).toBe('');
  const badges = globalThis.dozaraTwins?.calls?.filter(({ operation }) => operation === 'set');
  expect(badges?.at(-1)).toEqual({ capability: 'iconBadge', operation: 'set', detail: 0 });
  expect(globalThis.dozaraTwins?.calls).toContainEqual(
    expect.objectContaining({ capability: 'biometrics', operation: 'forget' }),
  );
  expect(await encryptedStorage.getItem('@Dozara:EmailAddress')).toBeNull();
  const everythingKept = [
    JSON.stringify(session.store.getState()),
    await encryptedStorage.getItem('root'),
    JSON.stringify({ ...localStorage }),
  ].join();
  expect(everythingKept).not.toMatch(/ann@hospital|refresh-1|signature/);
});

test('cannot be undone by closing the app while the service is being told', async () => {
  const session = await signIn();
  const device = Promise.withResolvers<Response>();
  const { callsTo } = answerCalls({ 'DELETE /device': () => device.promise });

  const isOver = session.store.dispatch(signOut());
  while (callsTo('DELETE /device').length === 0) await new Promise((end) => setTimeout(end));
  await session.persistor.flush();
  expect(await encryptedStorage.getItem('root')).not.toContain('refresh-1');
  expect(JSON.stringify({ ...localStorage })).not.toContain('refresh-1');

  device.resolve(json({}));
  await isOver;
  expect(callsTo('POST /revoke')[0]?.body).toContain('refresh-1');
});

test('leaves alone who has signed in in another tab of the browser meanwhile', async () => {
  const session = await signIn();
  const revocation = Promise.withResolvers<Response>();
  const { callsTo } = answerCalls({ 'POST /revoke': () => revocation.promise });
  const isOver = session.store.dispatch(signOut());
  await waitFor(() => expect(callsTo('POST /revoke')).toHaveLength(1));
  await encryptedStorage.setItem('@Dozara:EmailAddress', 'ben@hospital.test');
  revocation.resolve(json({}));
  await isOver;
  expect(await readStoredEmail()).toBe('ben@hospital.test');
});

test('runs once, however often it is asked for, and never for nobody', async () => {
  const session = await signIn();
  const { callsTo } = answerCalls({
    // The session is over for the service too: unregistering tries to renew it, and is refused.
    'POST /token': () => json({ error: 'invalid_grant' }, 400),
    'DELETE /device': () => json({}, 401),
  });
  const { dispatch } = session.store;
  dispatch({
    type: 'SET_USER_IDENTIFIERS',
    payload: { accessToken: makeToken({ minutesLeft: -1 }) },
  });

  await dispatch(navigateToLogout());
  expect(routeOf(session)).toBe('Logout');
  const first = dispatch(signOut());
  await dispatch(navigateToLogout());
  await Promise.all([first, dispatch(signOut())]);
  await dispatch(navigateToLogout());

  expect(routeOf(session)).toBe('OIDCLogin');
  expect(callsTo('DELETE /device')).toHaveLength(1);
  expect(callsTo('POST /revoke')).toHaveLength(1);
});

test('goes on to the sign-in screen whatever fails on the way', async () => {
  const session = await signIn();
  answerCalls({
    'DELETE /device': () => json({}, 500),
    'POST /revoke': () => Promise.reject(new TypeError('dropped')),
  });

  await session.store.dispatch(signOut());

  expect(routeOf(session)).toBe('OIDCLogin');
  expect(session.store.getState().auth.userAuthInfo).toBeUndefined();
});

test('doesn’t keep the next person waiting for a network that hangs', async () => {
  const session = await signIn();
  const hang = () => new Promise<Response>(() => {});
  answerCalls({ 'DELETE /device': hang, 'POST /revoke': hang });
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick'] });

  const isOver = session.store.dispatch(signOut());
  await jest.advanceTimersByTimeAsync(11_000);
  expect(session.store.getState().auth.userAuthInfo).toBeUndefined();
  await jest.advanceTimersByTimeAsync(11_000);
  expect(routeOf(session)).toBe('OIDCLogin');

  jest.useRealTimers();
  await isOver;
});

test('the next person reads no message that was still waiting for this one', async () => {
  const { store } = await signIn();
  answerCalls();
  const uncover = DozaraToast.cover();
  DozaraToast.show({ id: 'clock', title: 'Clocked in' });
  const isOver = jest.fn();
  Toast.present(['Page not sent'], { onComplete: isOver });
  await store.dispatch(signOut());
  uncover();
  expect(DozaraToast.isActive('clock')).toBe(false);
  expect(isOver).toHaveBeenCalled();
});

test.each([
  { isNewer: false, begin: 'POST /device', end: 'DELETE /device' },
  {
    isNewer: true,
    begin: 'POST /PushNotification/Subscribe',
    end: 'POST /PushNotification/Unsubscribe',
  },
])(
  'ends $begin that is still under way, and the next sign-in registers the phone again',
  async ({ isNewer, begin, end }) => {
    const session = await signIn();
    const turnSwitch = () =>
      session.store.dispatch({
        type: 'FETCH_FEATURES',
        payload: Promise.resolve([
          { FeatureKey: FeatureKey.MobilePushNotificationLibraryConsolidation, IsEnabled: isNewer },
        ]),
        meta: { requestId: 1000 },
      });
    await turnSwitch();
    const { dispatch } = session.store;
    const answer = Promise.withResolvers<Response>();
    const { callsTo, routes } = answerCalls({ [begin]: () => answer.promise });
    const registering = dispatch(keepRegistered());
    while (callsTo(begin).length === 0) await new Promise((resolve) => setTimeout(resolve));
    const leaving = dispatch(signOut());
    const late = dispatch(keepRegistered());
    answer.resolve(json({}));
    await Promise.all([registering, late, leaving]);
    expect(routes()).toEqual([begin, end, 'POST /revoke', 'GET /features']);

    const next = { idToken, accessToken: makeToken({ minutesLeft: 60 }) };
    dispatch({ type: 'SET_USER_IDENTIFIERS', payload: next });
    await turnSwitch();
    await dispatch(keepRegistered());
    expect(routes().slice(4)).toEqual([begin]);
    const [first, again] = callsTo(begin).map(({ body }) => body);
    expect(again).not.toBe(first);
  },
);

test('keeps nothing of a session that had to be renewed on the way', async () => {
  const session = await signIn();
  const accessToken = makeToken({ minutesLeft: 60 });
  const { callsTo } = answerCalls({
    'POST /token': () =>
      json({ access_token: accessToken, refresh_token: 'refresh-2', id_token: idToken }),
  });
  const { dispatch } = session.store;
  const payload = { accessToken: makeToken({ minutesLeft: -1 }) };
  dispatch({ type: 'SET_USER_IDENTIFIERS', payload });
  await dispatch(signOut());
  await session.persistor.flush();
  expect(callsTo('POST /revoke')[0]?.body).toContain('refresh-2');
  expect(await encryptedStorage.getItem('@Dozara:EmailAddress')).toBeNull();
  expect(await encryptedStorage.getItem('root')).not.toContain('refresh-2');
});
