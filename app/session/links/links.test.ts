import { DismissibleAlert, DozaraToast } from 'app/kit';
import { type AppStore, configureStore } from 'app/root/store';
import { setIsEnhancedSecurityAuthenticated } from 'app/session/auth';
import { getSelectedCompanyKey } from 'app/session/companies';
import {
  fetchCurrentUserAndSecurityInfo,
  setSelectedCompanyAndLoadUserContext,
} from 'app/session/context';
import {
  handleDeepLink,
  handleOIDCLoginComplete,
  onLoginComplete,
  resumeApplication,
} from 'app/session/lifecycle';
import { reset } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
// Tells the store of every screen that a link may lead to.
import 'app/main';
import { answerNurse, LOCKED, type Phone } from 'app/session/testPhone';
import { json, makeToken } from 'app/session/testSupport';

const RIGHTS = {
  isScheduledUser: true,
  isSwapMarketEnabled: true,
  isRequestEnabled: true,
  isSwapEnabled: true,
  isTimeClockEnabled: true,
};

const alerts = () => jest.mocked(DismissibleAlert.alertCompat).mock.calls.map(([, text]) => text);

beforeEach(() => {
  jest.spyOn(DismissibleAlert, 'alertCompat').mockReturnValue(undefined as never);
});

afterEach(() => jest.restoreAllMocks());

const answer = ({ answers, ...phone }: Phone) =>
  answerNurse({ ...phone, answers: { 'GET /navigation': () => json(RIGHTS), ...answers } });

function makePhone(phone: Phone = {}) {
  const network = answer(phone);
  return { network, store: configureStore().store };
}

function signIn({ dispatch }: AppStore) {
  const accessToken = makeToken({ sub: 'ann', minutesLeft: 60 });
  dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
}

async function work(store: AppStore, companyKey: string) {
  signIn(store);
  await store.dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch: true }));
  await setSelectedCompanyAndLoadUserContext(store.dispatch, store.getState, companyKey);
  await store.dispatch(reset('HomeMain', { key: null }));
}

/** The drawer's item and the screen, or the screen alone outside the main one. */
function placeOf({ getState }: AppStore) {
  const item = navigationSelectors.getSelectedDrawerRouteName(getState());
  const screen = navigationSelectors.getCurrentRouteName(getState());
  return item === screen ? screen : `${item}/${screen}`;
}

const links: [path: string, place: string][] = [
  ['/UniversalLinks/Company/north/Requests', 'Request/RequestActionNeeded'],
  ['/UniversalLinks/Company/north/Requests/PendingApproval', 'Request/RequestActionNeeded'],
  ['/UniversalLinks/Company/north/Swaps', 'Swap/SwapActionNeeded'],
  ['/UniversalLinks/Company/north/Swaps/PendingApproval', 'Swap/SwapActionNeeded'],
  ['/UniversalLinks/Company/north/Messages/12', 'NotificationCenter/NotificationCenterMessages'],
  [
    '/UniversalLinks/Company/north/NotificationCenterItems/item',
    'NotificationCenter/NotificationCenterNotifications',
  ],
  [
    '/UniversalLinks/Company/north/DeeplinkableNotificationCenterItem/item/TimeClock/period',
    'TimeClock/TimeClockHome',
  ],
  ['/UniversalLinks/Company/north/Timesheet', 'TimeClock/TimeClockHome'],
  ['https://site.test/punches/Time?companyKey=north', 'TimeClock/TimeClockHome'],
  ['/UniversalLinks/Dashboard', 'NewSelectCompany'],
];

describe.each(links)('%s', (path, place) => {
  test.each(['north', 'south'])('leads from %s to its place in north', async (companyKey) => {
    const { store } = makePhone();
    await work(store, companyKey);
    await store.dispatch(handleDeepLink(path));
    expect(placeOf(store)).toBe(place);
    if (place !== 'NewSelectCompany') expect(getSelectedCompanyKey(store.getState())).toBe('north');
    expect(alerts()).toEqual([]);
  });

  test('waits for the sign-in', async () => {
    const { store } = makePhone();
    await store.dispatch(reset('OIDCLogin', { key: null }));
    await store.dispatch(handleDeepLink(path));
    expect(placeOf(store)).toBe('OIDCLogin');

    signIn(store);
    await store.dispatch(handleOIDCLoginComplete());
    expect(placeOf(store)).toBe(place);
  });

  test('waits for the PIN', async () => {
    const { store } = makePhone({ security: LOCKED });
    await work(store, 'south');
    await store.dispatch(resumeApplication());
    await store.dispatch(handleDeepLink(path));
    expect(placeOf(store)).toBe('EnhancedSecurityInfoEntry');

    store.dispatch(setIsEnhancedSecurityAuthenticated(true));
    await store.dispatch(onLoginComplete(true));
    expect(placeOf(store)).toBe(place);
  });

  test('opens no company that the person lacks', async () => {
    const { store } = makePhone();
    await work(store, 'south');
    await store.dispatch(handleDeepLink(path.replace('north', 'elsewhere')));
    expect(placeOf(store)).toBe('NewSelectCompany');
    expect(getSelectedCompanyKey(store.getState())).toBe('south');
    expect(alerts()).toEqual(path.includes('north') ? [expect.stringMatching(/can’t open/)] : []);
  });
});

const REQUESTS = '/UniversalLinks/Company/north/Requests';

const ONLY_NORTH = [{ CompanyKey: 'north', Name: 'North Hospital', IsAccessible: true }];

test.each<{ name: string; from?: string; answers?: Phone['answers']; told: unknown[] }>([
  { name: 'another company', from: 'south', told: [{ title: 'You are now in North Hospital' }] },
  { name: 'the same company', from: 'north', told: [] },
  { name: 'a start', told: [{ title: 'You are now in North Hospital' }] },
  {
    name: 'a start, of somebody who has no other company',
    answers: { 'GET /company': () => json(ONLY_NORTH) },
    told: [],
  },
])('whoever a link leads from $name hears where they are', async ({ from, answers, told }) => {
  const show = jest.spyOn(DozaraToast, 'show').mockReturnValue('');
  const { store } = makePhone({ answers });
  if (from) await work(store, from);
  else signIn(store);
  await store.dispatch(handleDeepLink(REQUESTS));
  if (!from) await store.dispatch(handleOIDCLoginComplete());
  expect(placeOf(store)).toBe('Request/RequestActionNeeded');
  expect(show.mock.calls).toEqual(told.map((toast) => [expect.objectContaining(toast)]));
});

const TIME = '/UniversalLinks/Company/north/Time';
const refuse = (status: number) => () => json({}, status);

test.each<{ name: string; path?: string; answers: Phone['answers']; ends: string; told: unknown }>([
  {
    name: 'whose company has no time clock',
    path: TIME,
    answers: { 'GET /navigation': () => json({ ...RIGHTS, isTimeClockEnabled: false }) },
    ends: 'Home/HomeHome',
    told: expect.stringMatching(/permission to access the Time Tab/),
  },
  {
    name: 'whose company takes no requests',
    answers: { 'GET /navigation': () => json({ ...RIGHTS, isRequestEnabled: false }) },
    ends: 'Home/HomeHome',
    told: expect.stringMatching(/don’t have in this company/),
  },
  {
    name: 'that cannot be checked',
    answers: { 'GET /company': refuse(500) },
    ends: 'Home/HomeHome',
    told: expect.stringMatching(/try again/),
  },
  {
    name: 'whose company cannot be entered now',
    answers: { 'GET /user/staff': refuse(500) },
    ends: 'Home/HomeHome',
    told: expect.stringMatching(/try again/),
  },
  {
    name: 'whose company refuses this person',
    answers: { 'GET /navigation': refuse(403) },
    ends: 'Logout',
    told: expect.stringMatching(/unable to log you into/),
  },
])('a link $name ends on $ends, with a word', async ({ path = REQUESTS, answers, ends, told }) => {
  const { store } = makePhone();
  await work(store, 'south');
  answer({ answers });
  await store.dispatch(handleDeepLink(path));
  expect([placeOf(store), alerts()]).toEqual([ends, [told]]);
});

test.each<{ name: string; answers: Phone['answers']; ends: string[] }>([
  { name: 'fails', answers: { 'GET /user/staff': refuse(500) }, ends: ['NewSelectCompany'] },
  {
    name: 'refuses them',
    answers: { 'GET /user/staff': refuse(403), 'GET /navigation': refuse(403) },
    ends: ['Logout'],
  },
])('whoever signs in for a link whose company $name can go on', async ({ answers, ends }) => {
  const { store } = makePhone({ answers });
  await store.dispatch(reset('OIDCLogin', { key: null }));
  await store.dispatch(handleDeepLink(REQUESTS));
  signIn(store);
  await store.dispatch(handleOIDCLoginComplete());
  expect(store.getState().nav.routes.map(({ name }) => name)).toEqual(ends);
});

test('a link leads nobody back who is signing out', async () => {
  const { store, network } = makePhone();
  await work(store, 'south');
  await store.dispatch(reset('Logout', { key: null }));
  network.calls.length = 0;
  await store.dispatch(handleDeepLink(REQUESTS));
  expect([placeOf(store), network.calls]).toEqual(['Logout', []]);
});

test('a link that waited for one person is not followed for the next', async () => {
  const { store } = makePhone({ security: LOCKED });
  await work(store, 'south');
  const signInAs = (sub: string) => {
    const idToken = makeToken({ sub });
    store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { idToken, accessToken: idToken } });
  };
  signInAs('ann');
  await store.dispatch(resumeApplication());
  await store.dispatch(handleDeepLink(REQUESTS));
  await store.dispatch(reset('OIDCLogin', { key: null }));

  signInAs('bob');
  await store.dispatch(handleOIDCLoginComplete());
  expect(placeOf(store)).toBe('NewSelectCompany');
});

test('a link that brings the app back to the front waits until it is there', async () => {
  const { store } = makePhone();
  await work(store, 'south');
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  await store.dispatch(handleDeepLink(REQUESTS));
  expect(placeOf(store)).toBe('Home/HomeHome');

  visibility.mockReturnValue('visible');
  await store.dispatch(resumeApplication());
  expect(placeOf(store)).toBe('Request/RequestActionNeeded');
});

test('the notification behind a link to the time clock counts as read', async () => {
  const { store, network } = makePhone();
  await work(store, 'south');
  await store.dispatch(
    handleDeepLink(
      '/UniversalLinks/Company/north/DeeplinkableNotificationCenterItem/a%2Fb/TimeClock/period',
    ),
  );
  expect(network.callsTo('POST /notification/read').map(({ body }) => JSON.parse(body))).toEqual([
    { CompanyKey: 'north', NotificationCenterItemKey: 'a/b' },
  ]);
});
