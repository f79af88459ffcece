import { waitFor } from '@testing-library/react';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { getMessagingBadgeCount } from 'app/session/badges';
import {
  type Company,
  getIsSwitchingCompanies,
  getSelectedCompany,
  populateCompanies,
  selectMyCompany,
} from 'app/session/companies';
import { getNavItemsInfo } from 'app/session/navItems';
import { navigate, reset } from 'app/session/navigation';
import { leaveSecurityScreens, navigationSelectors } from 'app/session/place';
import { answerCalls, type Call, json, makeToken } from 'app/session/testSupport';
import { getLinkedStaffMember, getSelectedUserProfile } from 'app/session/users';
import { setSelectedCompanyAndLoadUserContext, switchCompany } from './index';
import { fetchLinkedStaffMember } from './userActions';

const company = (CompanyKey: string, IsAccessible = true) => ({
  CompanyKey,
  Name: CompanyKey,
  IsAccessible,
  DateFormat: 'M/D/YYYY',
  TimeFormat: 'h:mm a',
  IanaTimeZone: 'America/New_York',
});

const north = company('north');
const south = company('south');

/** Answers with what belongs to the company that the call names in its header. */
const ofCompany = (answer: (key: string) => object) => (call: Call) =>
  json(answer(call.headers.get('X-Dozara-CompanyKey') ?? 'none'));

const service = {
  'GET /company': () => json([north, south, company('closed', false)]),
  'GET /user/staff': ofCompany((key) => ({ StaffMemberKey: `staff of ${key}` })),
  'GET /user/profile/selected': ofCompany((key) => ({ UserProfileKey: `profile of ${key}` })),
  'GET /navigation': ofCompany((key) => ({ swapMarketDisplayLabel: `market of ${key}` })),
  'GET /badgeCounts': () =>
    json({ badgeCounts: { north: { unreadMessages: 1 }, south: { unreadMessages: 2 } } }),
};

function signIn(answers: Parameters<typeof answerCalls>[0] = {}) {
  const { store } = configureStore();
  const accessToken = makeToken({ minutesLeft: 60 });
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
  const features = [{ FeatureKey: FeatureKey.MobileDeviceManagement, IsEnabled: true }];
  store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: features, meta: { requestId: 0 } });
  const { callsTo } = answerCalls({ ...service, ...answers });

  function context() {
    const state = store.getState();
    return {
      company: getSelectedCompany(state)?.CompanyKey,
      staffMember: getLinkedStaffMember(state)?.StaffMemberKey,
      profile: getSelectedUserProfile(state)?.UserProfileKey,
      swapMarket: getNavItemsInfo(state)?.SwapMarketDisplayLabel,
    };
  }
  const screen = () => navigationSelectors.getCurrentRouteName(store.getState());
  const follow = (key: string) =>
    setSelectedCompanyAndLoadUserContext(store.dispatch, store.getState, key);
  return { store, callsTo, context, screen, follow };
}

const contextOf = (key: string) => ({
  company: key,
  staffMember: `staff of ${key}`,
  profile: `profile of ${key}`,
  swapMarket: `market of ${key}`,
});

describe('a link into a company', () => {
  test('brings along everything of that company and nothing of the one before', async () => {
    const { store, context, follow } = signIn();
    await follow('north');
    expect(context()).toEqual(contextOf('north'));

    await follow('south');
    expect(context()).toEqual(contextOf('south'));
    await waitFor(() => expect(getMessagingBadgeCount(store.getState())).toBe(2));
  });

  test('that can’t be entered now leaves the person in the one before', async () => {
    const { context, follow } = signIn();
    await follow('north');
    for (const route of ['GET /user/staff', 'GET /user/profile/selected', 'GET /navigation']) {
      answerCalls({ ...service, [route]: () => json({}, 500) });
      await expect(follow('south')).rejects.toMatchObject({ status: 500 });
      answerCalls({ ...service, [route]: () => json({}) });
      await expect(follow('south')).rejects.toBeTruthy();
    }
    expect(context()).toEqual(contextOf('north'));
  });

  test('loads only what is missing in the company already selected', async () => {
    const { store, context, follow } = signIn();
    store.dispatch(populateCompanies([north as Company]));
    store.dispatch(selectMyCompany(north));
    await store.dispatch(fetchLinkedStaffMember('north'));

    const { routes } = answerCalls(service);
    await follow('north');
    expect(context()).toEqual(contextOf('north'));
    expect(routes().sort()).toEqual(['GET /navigation', 'GET /user/profile/selected']);
  });

  test.each(['unknown', 'closed'])('leads to the list when the company is %s', async (key) => {
    const { context, screen, follow } = signIn();
    await follow('north');

    await expect(follow(key)).rejects.toThrow('not available');
    expect(screen()).toBe('NewSelectCompany');
    expect(context()).toEqual(contextOf('north'));
  });
});

describe('choosing a company', () => {
  test('twice enters it once; another choice takes its place', async () => {
    const { store, callsTo, context, screen } = signIn();

    const choices = [north, north, south].map((one) => store.dispatch(switchCompany(one)));

    expect(await Promise.all(choices)).toEqual([false, false, true]);
    store.dispatch({ type: 'POPULATE_COMPANIES', payload: [north, south] });
    expect(context()).toEqual(contextOf('south'));
    expect(screen()).toBe('HomeMain');
    expect(callsTo('GET /user/staff')).toHaveLength(2);
  });

  test('can be tried again at once after a failure, and needs no badge counts', async () => {
    const { store, context, screen } = signIn({
      'GET /badgeCounts': () => json({}, 500),
      'GET /user/profile/selected': () => json({}, 500),
    });
    await expect(store.dispatch(switchCompany(north))).rejects.toMatchObject({ status: 500 });
    expect(getIsSwitchingCompanies(store.getState())).toBe(false);
    expect(context().company).toBeUndefined();

    answerCalls({ ...service, 'GET /badgeCounts': () => json({}, 500) });
    expect(await store.dispatch(switchCompany(north))).toBe(true);
    expect(screen()).toBe('HomeMain');
  });

  test('moves nobody away from a sign-out that came up in the meantime', async () => {
    const { store, screen } = signIn();
    const choice = store.dispatch(switchCompany(north));
    await store.dispatch(reset('Logout', { key: null }));

    expect(await choice).toBe(false);
    expect(screen()).toBe('Logout');
  });

  test('opens it behind the lock that came up in the meantime', async () => {
    const { store, context, screen } = signIn();
    store.dispatch(populateCompanies([north as Company]));
    const choice = store.dispatch(switchCompany(north));
    await store.dispatch(navigate('EnhancedSecurityInfoEntry'));

    await choice;
    expect(screen()).toBe('EnhancedSecurityInfoEntry');
    store.dispatch(leaveSecurityScreens());
    expect(screen()).toBe('HomeMain');
    expect(context()).toEqual(contextOf('north'));
  });
});

test('what a company still answers after another was selected is dropped', async () => {
  let answerLate = () => {};
  const late = new Promise<Response>((resolve) => {
    answerLate = () => resolve(json({ StaffMemberKey: 'staff of north' }));
  });
  const { store, context } = signIn({ 'GET /user/staff': () => late });
  const choice = store.dispatch(switchCompany(north));
  store.dispatch(selectMyCompany(south));
  answerLate();
  await choice;
  expect(context().staffMember).toBeUndefined();
});

test('a link leads nowhere once another company was chosen while its own was loading', async () => {
  const late = Promise.withResolvers<Response>();
  const { store, callsTo, follow } = signIn({ 'GET /user/staff': () => late.promise });
  const link = follow('north');
  await waitFor(() => expect(callsTo('GET /user/staff')).toHaveLength(1));
  store.dispatch(selectMyCompany(south));
  late.resolve(json({ StaffMemberKey: 'staff of north' }));
  await expect(link).rejects.toThrow();
});

test('the next person enters a company by themself, though the one before was about to', async () => {
  const { store, callsTo } = signIn({ 'GET /user/staff': () => new Promise(() => {}) });
  store.dispatch(switchCompany(north));
  await waitFor(() => expect(callsTo('GET /user/staff')).toHaveLength(1));
  store.dispatch({ type: 'LOGOUT_FULFILLED' });
  const accessToken = makeToken({ minutesLeft: 60 });
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
  store.dispatch(switchCompany(north));
  await waitFor(() => expect(callsTo('GET /user/staff')).toHaveLength(2));
});
