/*
 * Checks what the older `Api` and the newer queries send, and what callers get back when the
 * service is slow, broken or refuses. Each test signs in with a store of its own, then lets
 * `answerCalls` stand in for the service and record the calls, and only then asks. Signing in
 * comes first even where the returned store is dropped, because `Api` finds the store by itself.
 * Tests of slow answers swap the clock for a fake one and move it past the limit of one minute.
 */
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { companyApi } from 'app/session/companies';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { Api } from './Api';
import { asOlderCall, buildOverrideCompanyHeader } from './headers';

const accessToken = makeToken({ minutesLeft: 60 });
/**
 * What a call to the service itself carries. `Headers.get` ignores case, so `authorization` also
 * finds `Authorization`.
 */
const OWN = {
  authorization: `Bearer ${accessToken}`,
  'X-Dozara-CompanyKey': 'company-1',
  MDMKey: 'managed',
};
/**
 * `Headers.get` gives null for a header that isn't there, so each null here demands its absence.
 */
const NONE = { authorization: null, 'X-Dozara-CompanyKey': null, MDMKey: null };
const APP = { MobileApplicationVersion: '4.5.678', MobileOS: 'ios' };
const OLDER = {
  ...APP,
  MobileBuildNumber: '678',
  'X-Requested-With': 'XMLHttpRequest',
  Accept: 'application/json',
  'Content-Type': 'application/json',
  phiEnabled: 'false',
};

/**
 * One query for each way of building an address or headers: plain, marked as an older call, a full
 * address, with parameters, and with the company overridden.
 */
const { schedule, older, elsewhere, tasks, quickLink } = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    schedule: build.query<unknown, void>({ query: () => ({ url: '/schedule' }) }),
    older: build.query<unknown, void>({ query: () => asOlderCall({ url: '/request/task' }) }),
    elsewhere: build.query<unknown, void>({ query: () => 'https://elsewhere.test/file' }),
    tasks: build.query<unknown, object>({ query: (params) => ({ url: '/tasks', params }) }),
    quickLink: build.query<unknown, string>({
      query: (companyKey) => ({ url: '/link', headers: buildOverrideCompanyHeader(companyKey) }),
    }),
  }),
}).endpoints;

/**
 * Leaves a store with a token, company-1 selected and device management switched on. The two
 * feature actions carry the same `requestId`, as the start and the end of one fetch.
 */
function signIn() {
  const { store } = configureStore();
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
  store.dispatch({ type: 'SELECT_MY_COMPANY', payload: { CompanyKey: 'company-1' } });
  store.dispatch({ type: 'FETCH_FEATURES_PENDING', meta: { requestId: 1 } });
  store.dispatch({
    type: 'FETCH_FEATURES_FULFILLED',
    payload: [{ FeatureKey: FeatureKey.MobileDeviceManagement, IsEnabled: true }],
    meta: { requestId: 1 },
  });
  return store;
}

// Set anew each time, so that no test sees what another changed. The values come back in `OWN` and
// `APP`.
beforeEach(() => {
  globalThis.dozaraTwins = {
    answers: {
      managedConfiguration: { dozaraMdmKey: 'managed' },
      device: { version: '4.5.678', platform: 'ios' },
    },
  };
});

afterEach(() => jest.restoreAllMocks());

type Store = ReturnType<typeof signIn>;

// Only the headers that a row names are compared. A row may therefore leave out what isn't its
// point, but has to name a header with null to prove that it's missing.
test.each<{ name: string; send: (store: Store) => unknown; headers: Record<string, unknown> }>([
  {
    name: 'an older call',
    send: () => Api._getJson('schedule/entries'),
    headers: { ...OLDER, ...OWN },
  },
  {
    name: 'an older call for patient data of another company',
    // The override comes on top of the header for the selected company, which still says
    // company-1.
    send: () =>
      Api._getJson('daily/case', null, { phiEnabled: true, overrideCompanyKey: 'company-2' }),
    headers: { ...OWN, phiEnabled: 'true', 'X-Dozara-Override-CompanyKey': 'company-2' },
  },
  {
    name: 'the companies, which no company may narrow',
    send: () => Api._getJson('company', { IncludeAll: true }),
    headers: { ...OWN, 'X-Dozara-CompanyKey': null },
  },
  {
    name: 'one company',
    // Shows that the exemption goes by the whole path: `company` is exempt, `company/companyByKey`
    // is not.
    send: () => Api._getJson('company/companyByKey', { CompanyKey: 'company-2' }),
    headers: OWN,
  },
  {
    name: 'the feature switches, fetched before anybody signs in',
    // Neither token nor company goes along, although somebody is signed in here, but the key for
    // device management does.
    send: () => Api._getJson('features', { mobileOS: 'ios' }),
    headers: { ...OLDER, ...NONE, MDMKey: 'managed' },
  },
  {
    name: 'an older call to somebody else',
    send: () => Api._getJson('https://elsewhere.test/file'),
    headers: { ...OLDER, ...NONE },
  },
  {
    name: 'an older call to an address that only begins like that of the service',
    // Comparing only the start of the address would take this for the service and hand the token
    // to another host.
    send: () => Api._getJson('https://service.test.elsewhere.test/file'),
    headers: NONE,
  },
  {
    name: 'a query',
    send: (store) => store.dispatch(schedule.initiate()),
    headers: { ...APP, ...OWN, 'X-Dozara-Override-CompanyKey': null, phiEnabled: null },
  },
  {
    name: 'a query by an older call',
    send: (store) => store.dispatch(older.initiate()),
    headers: { ...OLDER, ...OWN },
  },
  {
    name: 'a query that no company may narrow',
    send: (store) => store.dispatch(companyApi.endpoints.companyGetAssigned.initiate({})),
    headers: { ...OWN, 'X-Dozara-CompanyKey': null },
  },
  {
    name: 'a query for a quick link into another company',
    send: (store) => store.dispatch(quickLink.initiate('company-2')),
    headers: { ...OWN, 'X-Dozara-Override-CompanyKey': 'company-2' },
  },
  {
    name: 'a query to somebody else',
    send: (store) => store.dispatch(elsewhere.initiate()),
    headers: { ...APP, ...NONE },
  },
])('headers of $name', async ({ send, headers }) => {
  const store = signIn();
  const { calls } = answerCalls();

  await send(store);

  // If no call went out, each value is undefined, which isn't equal to null, so even a row of
  // nulls can't pass by accident.
  const sent = Object.keys(headers).map((name) => [name, calls[0]?.headers.get(name)]);
  expect(Object.fromEntries(sent)).toEqual(headers);
});

test('a list in a query is one value, and what is missing is left out', async () => {
  const store = signIn();
  const { calls } = answerCalls();
  const params = { TaskKeys: ['4', '7'], StaffKey: null, IsOpen: false };
  // Both ways have to write the same query: the list becomes `4,7`, null disappears, and false
  // stays as a word because it's a value.
  await Promise.all([Api._getJson('tasks', params), store.dispatch(tasks.initiate(params))]);
  const sent = calls.map(({ url }) => Object.fromEntries(url.searchParams));
  expect(sent).toEqual(Array(2).fill({ TaskKeys: '4,7', IsOpen: 'false' }));
});

// The last row never answers, so its call ends only by the time limit.
test.each([
  ['breaks', () => Promise.reject(new TypeError('dropped'))],
  ['a proxy answers', () => new Response('<html>Busy</html>')],
  ['has no answer', () => new Promise<Response>(() => {})],
])(
  'what somebody searched for is in no log, nor in a report: a call that %s',
  async (_, answer) => {
    jest.useFakeTimers();
    signIn();
    const logs = [jest.spyOn(Log, 'info'), jest.spyOn(Log, 'warn')];
    answerCalls({ 'GET /tasks': answer });
    // Not awaited, since the clock has to move first. The catch keeps the expected failure from
    // counting as an unhandled rejection.
    Api._getJson('tasks', { Search: 'Jane' }).catch(() => {});
    await jest.advanceTimersByTimeAsync(61_000);
    jest.useRealTimers();
    // `String` turns a logged error into its name and message, so text hidden in an error is
    // searched too. Finding `/tasks` proves that something was logged at all.
    const told = logs.flatMap(({ mock }) => mock.calls.flat()).map(String);
    expect(told.join()).toContain('/tasks');
    expect(told.join()).not.toContain('Jane');
  },
);

test('refuses to call anybody over a connection that others can read', async () => {
  signIn();
  const { calls } = answerCalls();
  await expect(Api._getJson('http://elsewhere.test/file')).rejects.toThrow('unencrypted');
  // The refusal has to come before anything is sent, not after.
  expect(calls).toHaveLength(0);
});

describe('answers of an older call', () => {
  // Makes a new response for each call, because a body can be read only once.
  const missing = () => new Response('<html>Not found</html>', { status: 404 });
  const ask = { GET: () => Api._getJson('thing'), POST: () => Api._postJson('thing') };

  // For a question, 404 means that there is nothing. A write that finds nothing has not been done,
  // so it fails unless its caller brings a condition that accepts the status.
  test('a record that is missing is an empty answer, but never a done deed', async () => {
    signIn();
    answerCalls({ 'GET /thing': missing, 'POST /thing': missing, 'DELETE /thing': missing });

    await expect(ask.GET()).resolves.toBeNull();
    await expect(ask.POST()).rejects.toMatchObject({ status: 404 });
    await expect(Api._delete('thing')).rejects.toMatchObject({ status: 404 });
    await expect(Api._delete('thing', {}, { resolveCondition: () => true })).resolves.toBeNull();
  });

  test('a failure comes with its body still to be read', async () => {
    signIn();
    answerCalls({ 'POST /thing': () => json({ ModelState: { Date: ['Too late'] } }, 400) });
    const failure = await ask.POST().catch((reason) => reason);
    // The caller reads the reasons from the response itself, so nothing on the way may have used
    // up its body.
    expect(await (failure as Response).json()).toEqual({ ModelState: { Date: ['Too late'] } });
  });

  test('what one person asked for never reaches the next', async () => {
    const store = signIn();
    const signInAs = (sub: string) =>
      store.dispatch({
        type: 'SET_USER_IDENTIFIERS',
        payload: { accessToken, idToken: makeToken({ sub }) },
      });
    // Bob signs in while Ann's question is on its way, so the first answer is withheld. The second
    // question is Bob's from the start, and signing him in again changes nobody, so its answer
    // comes through.
    answerCalls({
      'GET /thing'() {
        signInAs('bob');
        return json({ owner: 'ann' });
      },
    });
    signInAs('ann');
    await expect(ask.GET()).rejects.toMatchObject({ response: { status: -1 } });
    await expect(ask.GET()).resolves.toEqual({ owner: 'ann' });
  });

  test('a connection that breaks inside an answer is a failure', async () => {
    signIn();
    const broken = json({});
    // The status and headers have arrived by then; only reading the body fails. It has to end like
    // a call that never got through, with status -1.
    broken.text = () => Promise.reject(new TypeError('terminated'));
    answerCalls({ 'GET /thing': () => broken });
    await expect(ask.GET()).rejects.toMatchObject({
      response: { status: -1, statusText: 'terminated' },
    });
  });
});

// The error names no abort in a way that can be relied on, so `isUnwanted` has to come from the
// caller's signal and not from the message.
test('a call that its caller has given up is no failure to be told, whatever the phone says', async () => {
  signIn();
  const asked = new AbortController();
  answerCalls({
    async 'GET /thing'() {
      asked.abort();
      throw new Error('fetch failed: Fetch request has been canceled');
    },
  });
  const call = Api._getJson('thing', null, { signal: asked.signal });
  await expect(call).rejects.toMatchObject({ response: { status: -1, isUnwanted: true } });
});

test('what has no answer within a minute has failed, and is cancelled', async () => {
  jest.useFakeTimers();
  const store = signIn();
  const silence = () => new Promise<Response>(() => {});
  const { calls } = answerCalls({ 'GET /thing': silence, 'GET /schedule': silence });
  // Collected without awaiting, because neither call ends before the clock moves. The older call
  // rejects, while the query resolves with an `error`.
  const outcomes = Promise.all([
    Api._getJson('thing').catch((reason) => reason),
    store.dispatch(schedule.initiate()),
  ]);
  await jest.advanceTimersByTimeAsync(61_000);
  expect(await outcomes).toMatchObject([
    { response: { status: -1, statusText: 'API request timed out' } },
    { error: { status: 'TIMEOUT_ERROR' } },
  ]);
  // Giving up waiting isn't enough: the requests themselves have to be aborted.
  expect(calls.map(({ signal }) => signal.aborted)).toEqual([true, true]);
  jest.useRealTimers();
});
