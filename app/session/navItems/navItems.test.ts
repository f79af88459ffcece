import { DozaraConfig } from 'app/foundation/config';
import { EnvironmentType, FeatureKey, PhoneNumberType } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { setHasPhiEnabled } from 'app/session/auth';
import { companyApi, populateCompanies, selectMyCompany } from 'app/session/companies';
import { openNorth } from 'app/session/testCompany';
import {
  getNavItemsInfo,
  getNonTextablePhoneNumberTypes,
  getRouteNamesToShow,
  getRouteNamesWithCaret,
  getUrlForPage,
  isPhiBlockedByAuth,
  navigationApi,
} from './index';

const companyKey = 'north';

interface Situation {
  navItems?: object;
  switches?: FeatureKey[];
  supportPhoneNumber?: string;
  hasSchedulingPeriod?: boolean;
  isAdmin?: boolean;
  companies?: string[];
}

async function stateOf(situation: Situation = {}) {
  const { switches = [], companies = [companyKey], navItems = {}, isAdmin = false } = situation;
  const { store } = configureStore();
  store.dispatch({
    type: 'FETCH_FEATURES_FULFILLED',
    payload: switches.map((key) => ({ FeatureKey: key, IsEnabled: true })),
    meta: { requestId: 0 },
  });
  const user = { UserKey: 'bo', IsDozaraAdmin: isAdmin };
  store.dispatch({ type: 'FETCH_CURRENT_USER_FULFILLED', payload: user });
  store.dispatch(populateCompanies(companies.map((CompanyKey) => ({ CompanyKey }) as never)));
  store.dispatch(selectMyCompany({ CompanyKey: companyKey }));
  if (situation.hasSchedulingPeriod) {
    store.dispatch({ type: 'SET_SELF_SCHEDULING_PERIODS', payload: [{ key: 'spring' }] });
  }
  const { upsertQueryData: know } = navigationApi.util;
  await store.dispatch(know('navigationFetchNavigation', { companyKey }, navItems));
  await store.dispatch(
    companyApi.util.upsertQueryData(
      'companyGetMobileSupportMessagingSettingsForCompany',
      { companyKey },
      { supportPhoneNumber: situation.supportPhoneNumber },
    ),
  );
  return store.getState();
}

const EVERYTHING = {
  isProfileSwitchingEnabled: true,
  isScheduledUser: true,
  isSwapMarketEnabled: true,
  isRequestEnabled: true,
  isSwapEnabled: true,
  isDailyEnabled: true,
  isNewDailyEnabled: true,
  isTimeClockEnabled: true,
  isCredentialingEnabled: true,
  isViewEnabled: true,
  isCalendarSyncEnabled: true,
  isMobileContactInformationEnabled: true,
};

test('the drawer offers everything in its order, and little without rights', async () => {
  expect(getRouteNamesToShow(await stateOf({ navItems: EVERYTHING }))).toEqual([
    'NewSelectCompany',
    'ProfileSwitching',
    'Home',
    'NotificationCenter',
    'Request',
    'Swap',
    'Daily',
    'NewDaily',
    'TimeClock',
    'Credentialing',
    'Schedule',
    'CalendarSync',
    'FullSite',
    'DeveloperOptions',
    'HelpCenter',
    'CallSupportPhone',
    'UserSettings',
    'SignOut',
  ]);
  expect(getRouteNamesToShow(await stateOf())).toEqual([
    'NewSelectCompany',
    'NotificationCenter',
    'FullSite',
    'DeveloperOptions',
    'HelpCenter',
    'CallSupportPhone',
    'SignOut',
  ]);
});

const { CustomerPortalLink, MobileCalendarWeekDisplay } = FeatureKey;

test.each<Situation & { name: string; has: string[]; hasNot: string[] }>([
  {
    name: 'a scheduler with the swap market',
    navItems: { isSwapMarketEnabled: true, isViewEnabled: true },
    has: ['Schedule'],
    hasNot: ['Home', 'HomeNoSwapMarket', 'ScheduleNoSwapMarket'],
  },
  {
    name: 'a nurse without the swap market',
    navItems: { isScheduledUser: true, isViewEnabled: true },
    has: ['HomeNoSwapMarket', 'ScheduleNoSwapMarket'],
    hasNot: ['Home', 'Schedule', 'UserSettings'],
  },
  {
    name: 'a customer portal and no support phone',
    switches: [CustomerPortalLink],
    has: ['CustomerPortal'],
    hasNot: ['HelpCenter', 'CallSupportPhone'],
  },
  {
    name: 'a customer portal and a support phone',
    switches: [CustomerPortalLink],
    supportPhoneNumber: '555-0142',
    has: ['CustomerPortal', 'CallSupportPhone'],
    hasNot: ['HelpCenter'],
  },
  {
    name: 'self-scheduling without a period',
    navItems: { isCalendarSyncEnabled: true, isSelfSchedulingEnabled: true },
    has: ['CalendarSync'],
    hasNot: ['CalendarSettings'],
  },
  {
    name: 'self-scheduling with a period',
    navItems: { isCalendarSyncEnabled: true, isSelfSchedulingEnabled: true },
    hasSchedulingPeriod: true,
    has: ['CalendarSettings'],
    hasNot: ['CalendarSync'],
  },
  {
    name: 'a week that each person chooses',
    switches: [MobileCalendarWeekDisplay],
    has: ['UserSettings'],
    hasNot: [],
  },
])('the drawer with $name', async ({ has, hasNot, ...situation }) => {
  const offered = getRouteNamesToShow(await stateOf(situation));
  expect(offered).toEqual(expect.arrayContaining(has));
  expect(hasNot.filter((name) => offered?.includes(name))).toEqual([]);
});

test('a production build has no developer options', async () => {
  const environment = jest.replaceProperty(DozaraConfig, 'environment', EnvironmentType.Production);
  expect(getRouteNamesToShow(await stateOf())).not.toContain('DeveloperOptions');
  environment.restore();
});

test.each([
  { isAdmin: true, companies: ['north'], carets: ['NewSelectCompany'] },
  { isAdmin: false, companies: ['north'], carets: [] },
  { isAdmin: false, companies: ['north', 'south'], carets: ['NewSelectCompany'] },
])('administrator $isAdmin with $companies may choose: $carets', async ({ carets, ...who }) => {
  expect(getRouteNamesWithCaret(await stateOf(who))).toEqual(carets);
});

test.each([
  ['FullSite', 'Dashboard/north'],
  ['Daily', 'Daily/7'],
  ['TimeClock', null],
  ['HelpCenter', 'knowledgeowl/?articleUrl=%2Fhelp%2Fmobile-app-guide'],
])('the page of %s is %s', async (name, url) => {
  const state = await stateOf({ navItems: { dailyUrl: '~/Daily/7', timeClockUrl: '' } });
  expect(getUrlForPage(state, name)).toBe(url);
});

test('lists stay lists, and records within are converted too', async () => {
  const { PrimaryPager, Home } = PhoneNumberType;
  const swapTypes = [{ swapMarketSwapType: 0, name: '1-Way' }];
  const state = await stateOf({
    navItems: {
      hiddenPhoneNumberTextActionTypes: [PrimaryPager, Home],
      swapMarketSwapTypes: swapTypes,
      pagerSettings: { maxMessageLength: 240 },
    },
  });
  expect(getNavItemsInfo(state)).toEqual({
    HiddenPhoneNumberTextActionTypes: [PrimaryPager, Home],
    SwapMarketSwapTypes: swapTypes,
    PagerSettings: { MaxMessageLength: 240 },
  });
  expect(getNonTextablePhoneNumberTypes(state)).toEqual(new Set([PrimaryPager, Home]));
  expect(getNonTextablePhoneNumberTypes(configureStore().store.getState())).toEqual(new Set());
});

test.each([
  { company: 'with enhanced security', IsEnhancedMobileSecurity: true, isHidden: true },
  { company: 'that says nothing of it', IsEnhancedMobileSecurity: undefined, isHidden: true },
  { company: 'without it', IsEnhancedMobileSecurity: false, isHidden: false },
  {
    company: 'where nothing is hidden in place',
    IsEnhancedMobileSecurity: true,
    isOff: true,
    isHidden: false,
  },
])('until they are revealed, patient data of a company $company are hidden: $isHidden', (one) => {
  const { IsEnhancedMobileSecurity, isOff = false, isHidden } = one;
  const { dispatch, getState } = openNorth({ IsEnhancedMobileSecurity });
  const payload = [{ FeatureKey: FeatureKey.EnhancedMobileSecurityUpdates, IsEnabled: !isOff }];
  dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload, meta: { requestId: 0 } });
  dispatch(setHasPhiEnabled(false));
  expect(isPhiBlockedByAuth(getState())).toBe(isHidden);
  dispatch(setHasPhiEnabled(true));
  expect(isPhiBlockedByAuth(getState())).toBe(false);
});
