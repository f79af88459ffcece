/*
 * Both ways of registering go through the same cases here, with a real store, a stubbed network
 * and a phone steered through a global. The feature switch set at sign-in decides which route is
 * expected. What the tests count is requests: one for each token the service has yet to learn, and
 * none when there is nothing to tell.
 */
import { FeatureKey } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { ANNS_TOKENS } from 'app/session/testPhone';
import { answerCalls, json } from 'app/session/testSupport';
import { giveUpPushNotifications, keepRegistered, takeNewToken } from './register';
import {
  getPushNotificationState,
  isPushNotificationFunctioning,
  PushNotificationListenerState as ListenerState,
  PushNotificationPermission,
} from './state';

const { MobilePushNotificationLibraryConsolidation } = FeatureKey;

/**
 * The whole global is replaced, and the calls recorded on it go too. Count them before steering
 * the phone again.
 */
const steerPhone = (pushNotifications: object) => {
  globalThis.dozaraTwins = { answers: { pushNotifications } };
};

beforeEach(async () => {
  steerPhone({ token: 'token-1' });
  // The registration lives in the module, not in the store. Without this, a fresh store would
  // still meet the last test's token and its note that the person was asked.
  await giveUpPushNotifications();
  jest.spyOn(console, 'warn').mockImplementation();
});

async function signIn(isConsolidated: boolean, answers?: Parameters<typeof answerCalls>[0]) {
  const { store } = configureStore();
  const network = answerCalls(answers);
  const features = [
    { FeatureKey: MobilePushNotificationLibraryConsolidation, IsEnabled: isConsolidated },
  ];
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: ANNS_TOKENS });
  // The payload is a promise, so the switch is only set once this has been awaited.
  await store.dispatch({
    type: 'FETCH_FEATURES',
    payload: Promise.resolve(features),
    meta: { requestId: 0 },
  });
  // Emptied in place, because the stub goes on recording into this same array. From here on it
  // holds only what registering sends.
  network.calls.length = 0;
  return {
    ...network,
    ...store,
    comeBack: () => store.dispatch(keepRegistered()),
    push: () => getPushNotificationState(store.getState()),
  };
}

describe.each([
  { isNewer: false, route: 'POST /device' },
  { isNewer: true, route: 'POST /PushNotification/Subscribe' },
])('by $route', ({ isNewer, route }) => {
  test('the service knows the phone once, and by its latest token', async () => {
    const phone = await signIn(isNewer);
    // Neither call finds a finished registration. In the older way the second waits its turn and
    // then sees the token; in the newer one it meets the Subscribing state and stops.
    await Promise.all([phone.comeBack(), phone.comeBack()]);
    await phone.comeBack();
    expect(phone.routes()).toEqual([route]);
    expect(phone.calls[0]?.body).toContain('token-1');

    steerPhone({ token: 'token-2' });
    // The service knows 'token-1' already, so only 'token-2' causes the second request.
    await phone.dispatch(takeNewToken('token-1'));
    await phone.dispatch(takeNewToken('token-2'));
    expect(phone.routes()).toEqual([route, route]);
    expect(phone.calls[1]?.body).toContain('token-2');

    const { permission, listenerState } = phone.push();
    expect(isPushNotificationFunctioning(isNewer, permission, listenerState)).toBe(isNewer);
  });

  test('an iPhone is known by the token that this way needs', async () => {
    steerPhone({ token: 'of the phone', firebaseToken: 'of Firebase' });
    const phone = await signIn(isNewer);
    await phone.comeBack();
    // The comparison is with the phone's own token, not Firebase's, so this sends nothing. The
    // array below must match in length too, which proves the single request.
    await phone.dispatch(takeNewToken('of the phone'));
    const bodies = phone.calls.map(({ body }) => JSON.parse(body));
    expect(bodies).toMatchObject([
      isNewer
        ? { pushToken: 'of Firebase', apnsPushToken: 'of the phone' }
        : { PushToken: 'of the phone' },
    ]);
  });

  test('what failed is tried again when the person comes back', async () => {
    // One failure, then one success. The third return must send nothing, as no answer is left for
    // it.
    const answers = [json({}, 500), json({})];
    const phone = await signIn(isNewer, { [route]: () => answers.shift() as Response });
    await phone.comeBack();
    if (isNewer) expect(phone.push().listenerState).toBe(ListenerState.Error);
    await phone.comeBack();
    await phone.comeBack();
    expect(phone.routes()).toEqual([route, route]);
  });

  test('a build without a push service goes on without', async () => {
    steerPhone({ token: null });
    const phone = await signIn(isNewer);
    await phone.comeBack();
    expect(phone.routes()).toEqual([]);
  });

  test('whoever said no is asked once, and registered when they change their mind', async () => {
    steerPhone({ isAllowed: false });
    const phone = await signIn(isNewer);
    await phone.comeBack();
    // The second return only looks at the phone's setting, so the count of questions below stays
    // at one.
    await phone.comeBack();
    expect(phone.push().permission).toBe(PushNotificationPermission.Denied);
    expect(phone.routes()).toEqual([]);
    const questions = globalThis.dozaraTwins?.calls?.filter(
      ({ operation }) => operation === 'requestPermission',
    );
    expect(questions).toHaveLength(1);

    // The person now allows notifications in the settings. The newer way has to notice that it
    // subscribed while refused; the older one simply has no token yet.
    steerPhone({});
    await phone.comeBack();
    expect(phone.routes()).toEqual([route]);
  });
});
