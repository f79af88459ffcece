import type { IRetryPolicy } from '@microsoft/signalr';
import { act, render } from '@testing-library/react';
import { onHubEvent } from 'app/foundation/hubEvents';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { makeToken } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { SignalRWrapper, useSignalRContext, useSignalRGroup } from './index';
import { retryDelay } from './runConnection';

/** What the client tells the app, and the app asks of the client. */
class MockConnection {
  static made: MockConnection[] = [];
  static failures = 0;
  static policy: IRetryPolicy;

  calls: string[] = [];
  private handlers: Record<string, (...given: unknown[]) => void> = {};

  constructor(readonly options: { accessTokenFactory: () => Promise<string> }) {
    MockConnection.made.push(this);
  }
  async start() {
    this.calls.push('start');
    if (MockConnection.failures-- > 0) throw new Error('The connection could not be found');
  }
  async stop() {
    this.calls.push('stop');
  }
  invoke(method: string, { groupPrefix, companyKey }: Record<string, string>) {
    this.calls.push(`${method} ${groupPrefix} ${companyKey}`);
    return Promise.reject(new Error('Connection closed'));
  }
  tell = (event: string, ...given: unknown[]) => this.handlers[event]?.(...given);
  on = (event: string, handler: () => void) => {
    this.handlers[event] = handler;
  };
  onclose = (handler: () => void) => this.on('close', handler);
  onreconnecting = (handler: () => void) => this.on('reconnecting', handler);
  onreconnected = (handler: () => void) => this.on('reconnected', handler);
}

jest.mock('@microsoft/signalr', () => ({
  HttpTransportType: { WebSockets: 1 },
  HubConnectionBuilder: class {
    options = {} as MockConnection['options'];
    withUrl(_: string, options: MockConnection['options']) {
      this.options = options;
      return this;
    }
    withAutomaticReconnect(policy: IRetryPolicy) {
      MockConnection.policy = policy;
      return this;
    }
    configureLogging = () => this;
    build = () => new MockConnection(this.options);
  },
}));

const latest = () => MockConnection.made.at(-1) as MockConnection;
const newToken = (minutesLeft: number) => ({
  accessToken: makeToken({ sub: 'ann', minutesLeft }),
  refreshToken: 'refresh-1',
});
const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

function setVisibility(state: DocumentVisibilityState) {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  return wait();
}

async function openApp({ isOn = true, isSignedIn = true } = {}) {
  const { store, persistor } = configureStore();
  await persistor.restored;
  const features = [{ FeatureKey: FeatureKey.MobileSignalrRealTimeUpdates, IsEnabled: isOn }];
  store.dispatch({ type: 'FETCH_FEATURES_PENDING', meta: { requestId: 1 } });
  store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: features, meta: { requestId: 1 } });
  // Whoever was signed in before may still have been saved.
  store.dispatch(
    isSignedIn
      ? { type: 'SET_USER_IDENTIFIERS', payload: newToken(60) }
      : { type: 'LOGOUT_FULFILLED' },
  );
  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));

  let state = '';
  function Screen() {
    const { loading, isConnected, connection } = useSignalRContext();
    state = `${isConnected ? 'connected' : loading ? 'loading' : 'closed'}${connection ? '!' : ''}`;
    useSignalRGroup('devtools');
    return null;
  }
  const { unmount } = render(
    <Provider store={store}>
      <SignalRWrapper>
        <Screen />
      </SignalRWrapper>
    </Provider>,
  );
  await wait();
  return { store, unmount, state: () => state };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0);
  MockConnection.made = [];
  MockConnection.failures = 0;
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([{ isOn: false }, { isSignedIn: false }])('%j: no connection', async (options) => {
  const { state } = await openApp(options);
  expect([MockConnection.made.length, state()]).toEqual([0, 'loading']);
});

test('an app that is put down is connected to nothing, and anew once it is back', async () => {
  const { state, unmount } = await openApp();
  const [first] = MockConnection.made;
  expect(state()).toBe('connected!');

  await setVisibility('hidden');
  expect([first?.calls.includes('stop'), state()]).toEqual([true, 'loading']);
  await setVisibility('visible');
  expect([MockConnection.made.length, state()]).toEqual([2, 'connected!']);

  unmount();
  expect(latest().calls).toContain('stop');
});

test('a renewed token takes the place of the old one, whose connection has no more to say', async () => {
  const { store, state } = await openApp();
  const old = latest();
  const next = newToken(90);
  await act(async () => store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: next }));
  await wait();

  old.tell('close');
  await wait();
  expect([old.calls.includes('stop'), state()]).toEqual([true, 'connected!']);
  expect(await latest().options.accessTokenFactory()).toBe(next.accessToken);
});

test('groups follow the company, and are joined again after each reconnection', async () => {
  const { store, state } = await openApp();
  const connection = latest();
  await act(async () => store.dispatch(selectMyCompany({ CompanyKey: 'south' })));
  expect(connection.calls.splice(0)).toEqual([
    'start',
    'addToGroup devtools north',
    'removeFromGroup devtools north',
    'addToGroup devtools south',
  ]);

  act(() => connection.tell('reconnecting'));
  expect(state()).toBe('loading');
  act(() => connection.tell('reconnected'));
  expect([state(), connection.calls.at(-1)]).toEqual(['connected!', 'addToGroup devtools south']);

  const heard = jest.fn();
  const end = onHubEvent('realTimeHub', 'Connected', heard);
  act(() => connection.tell('close'));
  expect([state(), heard.mock.calls.length]).toEqual(['closed', 0]);
  await wait(5000);
  expect([state(), connection.calls.at(-1)]).toEqual(['connected!', 'addToGroup devtools south']);
  end();
  expect(heard).toHaveBeenCalledTimes(1);
});

test('a start that fails is tried again, and no longer once the app is put down', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  MockConnection.failures = 2;
  const { state } = await openApp();
  await wait(9999);
  expect(state()).toBe('loading');
  await wait(1);
  expect(state()).toBe('connected!');

  MockConnection.failures = 1;
  await setVisibility('hidden');
  await setVisibility('visible');
  const failing = latest();
  await setVisibility('hidden');
  await wait(60_000);
  expect(failing.calls).toEqual(['start', 'stop']);
});

test('phones that have lost the hub together come back one after the other', async () => {
  await openApp();
  const delays = (random: number) => {
    jest.mocked(Math.random).mockReturnValue(random);
    return [0, 1, 2, 3, 4].map((previousRetryCount) =>
      MockConnection.policy.nextRetryDelayInMilliseconds({
        previousRetryCount,
        elapsedMilliseconds: 0,
        retryReason: new Error(),
      }),
    );
  };
  expect(delays(0)).toEqual([0, 2000, 10_000, 30_000, null]);
  expect(delays(0.5)).toEqual([2000, 4000, 15_000, 45_000, null]);
});

test('a hub that soon loses its phones waits for them longer each time, until one stays a minute', async () => {
  const { state } = await openApp();
  async function pauseAfter(lifetime: number) {
    await wait(lifetime);
    const delay = MockConnection.policy.nextRetryDelayInMilliseconds({
      previousRetryCount: 0,
      elapsedMilliseconds: 0,
      retryReason: new Error(),
    });
    act(() => latest().tell(delay === null ? 'close' : 'reconnected'));
    const lostAt = Date.now();
    while (state() !== 'connected!') await wait(1000);
    return delay ?? Date.now() - lostAt;
  }
  const pauses: number[] = [];
  for (const lifetime of [59_000, 1000, 1000, 1000, 1000, 60_000, 1000]) {
    pauses.push(await pauseAfter(lifetime));
  }
  expect(pauses).toEqual([0, 5000, 5000, 10_000, 20_000, 0, 5000]);
});

test.each([
  [1, 5000],
  [3, 5000],
  [4, 10_000],
  [50, 60_000],
])('after %i failures the next try waits %i ms', (failures, delay) => {
  expect(retryDelay(failures)).toBe(delay);
});

test.each([
  ['one by one', ['north', 'ann']],
  ['as one record', [{ userKey: 'ann', companyKey: 'north' }]],
])('what the hub sends %s reaches whoever listens', async (_, payload) => {
  await openApp();
  const heard = jest.fn();
  const end = onHubEvent('realTimeHub', 'BadgeCountsChanged', heard);
  latest().tell('BadgeCountsChanged', ...payload);
  end();
  expect(heard).toHaveBeenCalledWith('north', 'ann');
});
