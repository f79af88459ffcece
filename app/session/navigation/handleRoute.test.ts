import { FeatureKey } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { companyApi, selectMyCompany } from 'app/session/companies';
import { fetchFeaturesAsync } from 'app/session/context';
import { navigationApi } from 'app/session/navItems';
import { navigationSelectors } from 'app/session/place';
import { answerCalls, json } from 'app/session/testSupport';
import { type Destination, destination, navigate, type RouteName } from './index';

interface Situation {
  isScheduledUser?: boolean;
  isSwapMarketEnabled?: boolean;
  hasOwnSupport?: boolean;
  supportPhoneNumber?: string;
}

async function inCompany({
  isScheduledUser = true,
  isSwapMarketEnabled = true,
  hasOwnSupport = true,
  supportPhoneNumber = '+15550199',
}: Situation = {}) {
  const key = FeatureKey.MobileCustomizableSupportContactInformation;
  answerCalls({
    'GET /features': () => json([{ FeatureKey: key, IsEnabled: hasOwnSupport }]),
    'GET /navigation': () => json({ isScheduledUser, isSwapMarketEnabled }),
    'GET /company/mobileSupportMessagingCompanySettings': () => json({ supportPhoneNumber }),
  });
  const { store } = configureStore();
  const companyKey = 'company-1';
  await store.dispatch(fetchFeaturesAsync());
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [{ CompanyKey: companyKey }] });
  store.dispatch(selectMyCompany({ CompanyKey: companyKey }));
  await store.dispatch(navigationApi.endpoints.navigationFetchNavigation.initiate({ companyKey }));
  await store.dispatch(
    companyApi.endpoints.companyGetMobileSupportMessagingSettingsForCompany.initiate({
      companyKey,
    }),
  );
  return store;
}

test.each<[RouteName, Situation, string]>([
  ['SelectCompany', {}, 'NewSelectCompany'],
  ['Messages', {}, 'NotificationCenterMessages'],
  ['Home', {}, 'Home'],
  ['Home', { isScheduledUser: false }, 'Schedule'],
  ['Home', { isSwapMarketEnabled: false }, 'HomeNoSwapMarket'],
  ['Home', { isScheduledUser: false, isSwapMarketEnabled: false }, 'ScheduleNoSwapMarket'],
])('%s, %j, leads to %s', async (name, situation, expected) => {
  const store = await inCompany(situation);
  await store.dispatch(navigate(name));
  expect(navigationSelectors.getCurrentRouteName(store.getState())).toBe(expected);
});

test.each<[RouteName, Situation, string]>([
  ['FullSite', {}, 'https://site.test/Dashboard/company-1'],
  ['HelpCenter', {}, 'https://site.test/knowledgeowl/?articleUrl=%2Fhelp%2Fmobile-app-guide'],
  ['CustomerPortal', {}, 'https://portal.test/'],
  ['CallSupportPhone', {}, 'tel:+15550199'],
  ['CallSupportPhone', { supportPhoneNumber: '(555) 010-0199' }, 'tel:5550100199'],
  ['CallSupportPhone', { hasOwnSupport: false }, 'tel:+15550100'],
  ['CallSupportPhone', { supportPhoneNumber: '' }, 'tel:+15550100'],
])('%s, %j, opens outside the app', async (name, situation, address) => {
  jest.spyOn(window, 'open').mockReturnValue(null);
  const store = await inCompany(situation);
  const { nav } = store.getState();

  expect(await store.dispatch(navigate(name))).toBeUndefined();

  expect(globalThis.dozaraTwins?.calls?.at(-1)).toMatchObject({ detail: address });
  expect(store.getState().nav).toBe(nav);
});

/** Read by `tsc` alone, for which each of these lines has to be an error. */
export function misspellParameters(from: 'Home' | 'Schedule', either: 'SwapDetails' | 'HomeHome') {
  const params = { requestKey: 'r', swapKey: 'r' };
  // @ts-expect-error
  navigate('SwapDetails', { params: { swapKey: 'r' } });
  // @ts-expect-error Also among others, in a record that was put together before.
  navigate('SwapDetails', { params });
  // @ts-expect-error Also where several stacks have the screen.
  navigate(`${from}SwapSplitShift`, { params: { entry: {} } });
  // @ts-expect-error It takes none.
  navigate('HomeHome', { params });
  // @ts-expect-error One of them takes none.
  navigate(either, { params: { requestKey: 'r' } });
  // @ts-expect-error
  destination('SwapDetails', { swapKey: 'r' });
  // @ts-expect-error Written by hand, nothing has checked it.
  const target: Destination = { screen: 'SwapDetails', params };
  return target;
}

test('Home can’t be opened before the company has said who has one', async () => {
  const { store } = configureStore();
  await expect(store.dispatch(navigate('Home'))).rejects.toThrow('before having NavItemsInfo');
});
