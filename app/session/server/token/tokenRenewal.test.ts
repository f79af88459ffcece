/*
 * Sends queries, mutations and older `Api` calls through a real store to a network with prepared
 * answers, and checks what a token renewal does to them: when it is shared, refused, slow or
 * failing, and when somebody else signs in meanwhile. Most tests begin with `signIn`, hold back or
 * choose the answer of `POST /token`, and then count the calls by route. The refresh token and
 * `flush` are shared by all the tests: the first changes before each test, the second is replaced
 * by each `signIn` for the clean-up.
 */
import { waitFor } from '@testing-library/react';
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { configureStore } from 'app/root/store';
import { apiMutex } from 'app/session/identity';
import { navigationSelectors } from 'app/session/place';
import { answerCalls, type Call, json, makeToken } from 'app/session/testSupport';
import { Api } from '../Api';

const { first, second, change } = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    first: build.query<unknown, void>({ query: () => ({ url: '/first' }) }),
    second: build.query<unknown, void>({ query: () => ({ url: '/second' }) }),
    change: build.mutation<unknown, void>({ query: () => ({ url: '/fourth', method: 'POST' }) }),
  }),
}).endpoints;

const expired = makeToken({ minutesLeft: -1 });
const fresh = makeToken({ minutesLeft: 60 });
const tokens = {
  accessToken: expired,
  refreshToken: 'refresh-1',
  idToken: makeToken({ sub: 'ann' }),
};

let flush = async () => {};

beforeEach(function beLikeNobodyBefore() {
  // Grows by a digit before each test, from 'refresh-1' to 'refresh-11' and then 'refresh-111'. No
  // two tests send the same refresh token, so nothing remembered about one outside the store can
  // answer for another.
  tokens.refreshToken += '1';
});

afterEach(async function forgetSavedState() {
  // Writes that still wait must land before the storage is cleared; afterwards they would put the
  // old session back for the next store.
  await flush();
  localStorage.clear();
});

/**
 * Unless told otherwise, the access token ran out a minute ago, so the first call already needs a
 * renewal.
 */
function signIn(accessToken = expired) {
  const { store, persistor } = configureStore();
  flush = persistor.flush;
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { ...tokens, accessToken } });
  return store;
}

const isFresh = (call: Call) => call.headers.get('authorization') === `Bearer ${fresh}`;
/**
 * Whatever token isn't the renewed one gets a 401, so an `ok` proves that the call carried the new
 * token.
 */
const onlyWhenFresh = (call: Call) => (isFresh(call) ? json({ ok: true }) : json({}, 401));
const service = {
  'GET /first': onlyWhenFresh,
  'GET /second': onlyWhenFresh,
  'GET /third': onlyWhenFresh,
  'POST /token': () => json({ access_token: fresh, refresh_token: 'refresh-2' }),
};

test('calls of both styles that meet an expired token share one renewal', async () => {
  const store = signIn();
  const { callsTo } = answerCalls(service);

  const queries = [store.dispatch(first.initiate()), store.dispatch(second.initiate())];
  const older = Api._getJson('third');

  expect((await Promise.all(queries)).map(({ data }) => data)).toEqual([
    { ok: true },
    { ok: true },
  ]);
  expect(await older).toEqual({ ok: true });
  expect(callsTo('POST /token')).toHaveLength(1);
  // The queries went out with the expired token, were refused and went out again. The older call
  // waited for the renewal first, so it was sent a single time.
  expect(
    ['GET /first', 'GET /second', 'GET /third'].map((route) => callsTo(route).map(isFresh)),
  ).toEqual([[false, true], [false, true], [true]]);
  // The renewal brought no ID token, so the one from the sign-in has to stay: it is what tells
  // later whether the same person is still signed in.
  expect(store.getState().auth.userAuthInfo).toEqual({
    accessToken: fresh,
    refreshToken: 'refresh-2',
    idToken: tokens.idToken,
  });
});

describe('a token that is refused before its time', () => {
  // Has as long to run as `fresh`, so nothing but the service's 401 shows that it no longer
  // counts. The `jti` makes it a different string, without which `isFresh` could take one for the
  // other.
  const refused = makeToken({ minutesLeft: 60, jti: 'withdrawn' });
  const outcomes = (store: ReturnType<typeof signIn>) =>
    Promise.allSettled([store.dispatch(first.initiate()).unwrap(), Api._postJson('third')]);

  test('is renewed once, and both styles of calls are sent again', async () => {
    const store = signIn(refused);
    const { callsTo } = answerCalls({ ...service, 'POST /third': onlyWhenFresh });
    expect(await outcomes(store)).toEqual([
      { status: 'fulfilled', value: { ok: true } },
      { status: 'fulfilled', value: { ok: true } },
    ]);
    expect(callsTo('POST /token')).toHaveLength(1);
    expect(callsTo('POST /third')).toHaveLength(2);
  });

  test('ends the session when the new one is refused as well', async () => {
    const store = signIn(refused);
    const { callsTo } = answerCalls({ ...service, 'POST /third': () => json({}, 401) });
    await expect(Api._postJson('third')).rejects.toMatchObject({ status: 401 });
    // Once with the refused token and once with its successor. The second refusal ends the session
    // in place of a further renewal, which could go on forever.
    expect(callsTo('POST /third')).toHaveLength(2);
    expect(navigationSelectors.getCurrentRouteName(store.getState())).toBe('Logout');
  });
});

describe('a refusal that comes late', () => {
  // Holds back the 401 for `GET /second` until `refuse` is called. The promise runs its function
  // at once, so `refuse` is already the real one when it is returned.
  function askAndRefuseLate() {
    let refuse = () => {};
    const refusal = new Promise<Response>((resolve) => {
      refuse = () => resolve(json({}, 401));
    });
    const answerSecond = (call: Call) => (isFresh(call) ? json({ ok: true }) : refusal);
    const network = answerCalls({ ...service, 'GET /second': answerSecond });
    const store = signIn();
    return { ...network, store, refuse, late: store.dispatch(second.initiate()) };
  }

  test('only sends the call again when the token was renewed since', async () => {
    const { store, refuse, late, callsTo } = askAndRefuseLate();
    // This query renews the token while the other still waits. When the late 401 arrives, the
    // store's access token differs from the one at sending, so the call is repeated without asking
    // `POST /token` again.
    await store.dispatch(first.initiate());
    refuse();
    expect((await late).data).toEqual({ ok: true });
    expect(callsTo('POST /token')).toHaveLength(1);
  });

  test('sends nothing in the name of the next person', async () => {
    const { store, refuse, late, callsTo } = askAndRefuseLate();
    // The query has to be on its way before the next person signs in, or it would count as theirs
    // from the start.
    await waitFor(() => expect(callsTo('GET /second')).toHaveLength(1));
    const payload = { accessToken: fresh, idToken: makeToken({ sub: 'bob' }) };
    store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload });
    refuse();
    // The query gets its first 401 back as it is, since the ID token now belongs to another
    // person.
    expect((await late).error).toMatchObject({ status: 401 });
    expect(callsTo('GET /second')).toHaveLength(1);
  });
});

test('changes that wait for a new token aren’t made in the name of the next person', async () => {
  const store = signIn();
  const renewal = Promise.withResolvers<Response>();
  const { callsTo } = answerCalls({
    'POST /token': () => renewal.promise,
    'POST /third': () => json({}),
    'POST /fourth': () => json({}),
  });
  const older = Api._postJson('third');
  // The renewal is now under way and stays unanswered, so the mutation that follows meets it
  // halfway.
  await waitFor(() => expect(callsTo('POST /token')).toHaveLength(1));
  const mutation = store.dispatch(change.initiate());
  const payload = { accessToken: fresh, idToken: makeToken({ sub: 'bob' }) };
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload });
  // Comes after the new sign-in on purpose: both changes wake up with a valid token in the store,
  // but it is Bob's.
  renewal.resolve(json({ access_token: fresh, refresh_token: 'refresh-2' }));

  await expect(older).rejects.toMatchObject({ response: { isUnwanted: true } });
  expect((await mutation).error).toBeDefined();
  expect([...callsTo('POST /third'), ...callsTo('POST /fourth')]).toEqual([]);
});

describe('a renewal that fails', () => {
  const routeOf = (store: ReturnType<typeof signIn>) =>
    navigationSelectors.getCurrentRouteName(store.getState());

  // In none of these has the provider refused the refresh token: there is no connection, a 502, or
  // a status 200 with a body that isn't JSON. Signing out would cost the person a session that may
  // still be good.
  test.each([
    { name: 'the connection drops', answer: () => Promise.reject(new TypeError('dropped')) },
    { name: 'the provider is down', answer: () => new Response('<html>', { status: 502 }) },
    { name: 'some page answers in its place', answer: () => new Response('<html>') },
  ])('keeps the session and fails the calls when $name', async ({ answer }) => {
    const store = signIn();
    answerCalls({ ...service, 'POST /token': answer });

    const [query, older] = await Promise.allSettled([
      store.dispatch(first.initiate()).unwrap(),
      Api._getJson('third'),
    ]);

    expect(query).toMatchObject({ reason: { status: 'FETCH_ERROR' } });
    expect(older).toMatchObject({ reason: { response: { status: -1 } } });
    expect(store.getState().auth.userAuthInfo).toEqual(tokens);
    expect(routeOf(store)).not.toBe('Logout');
    // A lock left behind would hold up the calls that come after.
    expect(apiMutex.isLocked()).toBe(false);
  });

  test.each([429, 503])('with %d counts for a second, and no longer', async (status) => {
    // `queueMicrotask` and `nextTick` stay real, so what relies on them goes on while the clock
    // stands still.
    jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick'] });
    signIn();
    const answers = [json({}, status)];
    // The first renewal gets the failing status. Then the list is empty, `shift` gives undefined,
    // and the usual answer with the fresh token takes over.
    const answerRenewal = () => answers.shift() ?? service['POST /token']();
    const { callsTo } = answerCalls({ ...service, 'POST /token': answerRenewal });
    // Four calls in a row without the clock moving. If the failure weren't remembered, the second
    // call would ask again, get the fresh token and succeed.
    for (const _ of ['user', 'company', 'rights', 'badges']) {
      await expect(Api._getJson('third')).rejects.toMatchObject({ response: { status: -1 } });
    }
    expect(callsTo('POST /token')).toHaveLength(1);
    await jest.advanceTimersByTimeAsync(1000);
    expect(await Api._getJson('third')).toEqual({ ok: true });
    jest.useRealTimers();
  });

  test('holds up no call for long while the old token still counts', async () => {
    jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick'] });
    // Two minutes left is soon enough for a renewal ahead of time, yet the token can still be
    // sent.
    const old = makeToken({ minutesLeft: 2 });
    const store = signIn(old);
    const { callsTo } = answerCalls({ 'POST /token': () => new Promise(() => {}) });

    const calls = [Api._getJson('third'), store.dispatch(first.initiate())];
    await jest.advanceTimersByTimeAsync(4000);
    // The clock stands still again, so a call that still waited for the renewal would hang here.
    // That goes also for the last one, which begins only now.
    await Promise.all([...calls, Api._getJson('third')]);
    expect(callsTo('GET /third')[0]?.headers.get('authorization')).toBe(`Bearer ${old}`);
    // Lets the timers that are left run out before real time returns.
    await jest.advanceTimersByTimeAsync(60_000);
    jest.useRealTimers();
  });

  test('ends the session when the provider refuses', async () => {
    const store = signIn();
    answerCalls({ ...service, 'POST /token': () => json({ error: 'invalid_grant' }, 400) });

    const { error } = await store.dispatch(first.initiate());

    // The query's own first answer, handed back because the renewal brought no new token.
    expect(error).toMatchObject({ status: 401 });
    expect(routeOf(store)).toBe('Logout');
    expect(apiMutex.isLocked()).toBe(false);
  });

  test('lets the other calls go on after twenty seconds without an answer', async () => {
    jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick'] });
    const store = signIn();
    answerCalls({ ...service, 'POST /token': () => new Promise(() => {}) });

    const query = store.dispatch(first.initiate());
    // Looks on both sides of the limit: after 19 seconds the lock is still held, after 21 it is
    // released and the query has failed.
    await jest.advanceTimersByTimeAsync(19_000);
    expect(apiMutex.isLocked()).toBe(true);
    await jest.advanceTimersByTimeAsync(2_000);

    expect((await query).error).toMatchObject({ status: 'FETCH_ERROR' });
    expect(apiMutex.isLocked()).toBe(false);
    await jest.advanceTimersByTimeAsync(60_000);
    jest.useRealTimers();
  });
});

describe('a refresh token is used up by the first who sends it', () => {
  beforeEach(() => void jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick'] }));
  afterEach(() => void jest.useRealTimers());

  function askAndAnswerLate() {
    // One promise serves all renewals, so a second request would show only in the count of `POST
    // /token`.
    const renewal = Promise.withResolvers<Response>();
    const { callsTo } = answerCalls({ ...service, 'POST /token': () => renewal.promise });
    const store = signIn();
    // `forceRefetch` makes a repeated ask go to the network, whatever the cache holds.
    const ask = () => store.dispatch(first.initiate(undefined, { forceRefetch: true }));
    return { ask, callsTo, answer: () => renewal.resolve(service['POST /token']()) };
  }

  test('so nobody sends it again while a slow provider is at it', async () => {
    const { ask, callsTo, answer } = askAndAnswerLate();
    const early = ask();
    // Past the twenty seconds the query gives up, but its renewal is still unanswered and the
    // refresh token may be spent.
    await jest.advanceTimersByTimeAsync(21_000);
    expect((await early).error).toMatchObject({ status: 'FETCH_ERROR' });

    const retry = ask();
    // The answer comes after 31 seconds in all, and the retry lives on the renewal that the first
    // query began.
    await jest.advanceTimersByTimeAsync(10_000);
    answer();
    expect((await retry).data).toEqual({ ok: true });
    expect(callsTo('POST /token')).toHaveLength(1);
  });

  test('so what came while the phone slept is heard, though all timers have run out', async () => {
    const { ask, callsTo, answer } = askAndAnswerLate();
    const asked = ask();
    await jest.advanceTimersByTimeAsync(1000);
    // Sets the time an hour ahead without firing a timer, as when a phone sleeps. The timers then
    // run 1 + 19.5 = 20.5 seconds, past the limit at which the query above failed, and still this
    // one must get its answer.
    jest.setSystemTime(Date.now() + 3_600_000);
    await jest.advanceTimersByTimeAsync(19_500);
    answer();
    expect((await asked).data).toEqual({ ok: true });
    expect(callsTo('POST /token')).toHaveLength(1);
  });
});

test('tokens that arrive after the sign-out are given back, not kept', async () => {
  const store = signIn();
  let answerRenewal = () => {};
  const { callsTo } = answerCalls({
    ...service,
    'POST /token': () =>
      new Promise((resolve) => {
        answerRenewal = () => resolve(service['POST /token']());
      }),
  });

  const query = store.dispatch(first.initiate());
  // Until the renewal is sent, `answerRenewal` is the empty function, and calling it would leave
  // the query waiting.
  await waitFor(() => expect(callsTo('POST /token')).toHaveLength(1));
  store.dispatch({ type: 'LOGOUT_FULFILLED' });
  answerRenewal();
  await query;

  // It is the new refresh token that has to be revoked, since nobody is left to use it. The query
  // may end before that call is made, hence the waiting.
  await waitFor(() => expect(callsTo('POST /revoke')[0]?.body).toContain('token=refresh-2'));
  expect(store.getState().auth.userAuthInfo).toBeUndefined();
});

test('a renewal that is refused late doesn’t sign out the next person', async () => {
  const store = signIn();
  let refuseRenewal = () => {};
  const { callsTo } = answerCalls({
    ...service,
    'POST /token': () =>
      new Promise((resolve) => {
        refuseRenewal = () => resolve(json({ error: 'invalid_grant' }, 400));
      }),
  });

  const query = store.dispatch(first.initiate());
  await waitFor(() => expect(callsTo('POST /token')).toHaveLength(1));
  store.dispatch({ type: 'LOGOUT_FULFILLED' });
  const bob = { accessToken: fresh, refreshToken: 'of bob', idToken: makeToken({ sub: 'bob' }) };
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: bob });
  refuseRenewal();
  await query;
  // The refusal has to be dealt with before the route is read; looking too early, the test would
  // pass without proving anything.
  await apiMutex.waitForUnlock();

  expect(navigationSelectors.getCurrentRouteName(store.getState())).not.toBe('Logout');
});
