import { openNorth } from 'app/session/testCompany';
import 'app/main';
import type { AppStore } from 'app/root/store';
import { navigationApi } from 'app/session/navItems';
import { navigate, push, reset } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { answerCalls, json } from 'app/session/testSupport';
import { endSwap } from './endings';

const rights = { isScheduledUser: true, isSwapMarketEnabled: true, isSwapEnabled: true };

let store: AppStore;
beforeEach(async () => {
  answerCalls({ 'GET /navigation': () => json(rights) });
  store = openNorth();
  const { initiate } = navigationApi.endpoints.navigationFetchNavigation;
  await store.dispatch(initiate({ companyKey: 'north' }));
  await store.dispatch(reset('HomeMain', { key: null }));
});

const inView = () => navigationSelectors.getCurrentNavRoute(store.getState());
const open = async (...names: Parameters<typeof push>[0][]) => {
  for (const name of names) await store.dispatch(push(name));
  return inView()?.key ?? '';
};

test.each([
  ['cartSent', 'HomeScheduleEntryDetails', 'SwapCart', 'HomeHome'],
  ['cartDiscarded', 'HomeScheduleEntryDetails', 'SwapCart', 'HomeHome'],
  ['cartDiscarded', 'SwapCreate', 'SwapCart', 'SwapActionNeeded'],
  ['offerDiscarded', 'ScheduleSwapMarketDetails', 'SwapCart', 'SwapMarketHistory'],
  ['offerAccepted', 'ScheduleReviewSwapOffers', 'ScheduleSwapOfferCart', 'SwapMarketActionNeeded'],
  ['shiftAskedFor', 'SwapMarketAvailableShifts', 'SwapCart', 'SwapMarketHistory'],
  ['shiftPosted', 'HomeScheduleEntryDetails', 'HomeSwapAvailableShift', 'HomeHome'],
  [
    'assignmentChanged',
    'ScheduleScheduleEntryDetails',
    'ScheduleSwapAvailableShift',
    'ScheduleHome',
  ],
  ['assignmentChanged', 'SwapCreate', 'SwapAvailableShift', 'SwapActionNeeded'],
  ['halfSwapped', 'ScheduleScheduleEntryDetails', 'ScheduleSwapSplitShift', 'SwapHistory'],
  ['assignmentChanged', 'HomeScheduleEntryDetails', 'HomeSwapSplitShift', 'HomeHome'],
] as const)('%s: from %s and %s to %s', async (ending, first, last, end) => {
  // Every tab with a cart has this one.
  if (first === 'SwapCreate') await store.dispatch(navigate('Swap'));
  const routeKey = await open(first, last);
  store.dispatch(endSwap(ending, routeKey));
  expect(inView()?.name).toBe(end);
});

/** Forms above the pages to which the endings lead. */
const FORMS = {
  Home: ['HomeComposeMessageBody'],
  Schedule: ['ScheduleSwapMarketHome', 'ScheduleComposeMessageBody'],
  Request: ['MakeGuidedRequest'],
} as const;

test.each([
  'cartSent',
  'cartDiscarded',
  'offerAccepted',
  'offerDiscarded',
  'shiftAskedFor',
  'shiftPosted',
  'halfSwapped',
] as const)('%s: what is half written on other tabs stays open', async (ending) => {
  const forms: string[] = [];
  for (const [tab, way] of Object.entries(FORMS)) {
    await store.dispatch(navigate(tab as keyof typeof FORMS));
    forms.push(await open(...way));
  }
  await store.dispatch(navigate('NotificationCenter'));
  const routeKey = await open('NotificationCenterSwapMarketDetails', 'SwapCart');
  store.dispatch(endSwap(ending, routeKey));
  const left = navigationSelectors.getOpenRoutes(store.getState()).map(({ key }) => key);
  expect(left).toEqual(expect.arrayContaining(forms));
  expect(left).not.toContain(routeKey);
});

test('whoever posts another shift from a cart comes back to the swaps that wait there', async () => {
  const cart = await open('HomeScheduleEntryDetails', 'SwapCart');
  const routeKey = await open('SwapCreate', 'SwapAvailableShift');
  store.dispatch(endSwap('assignmentChanged', routeKey));
  expect(inView()?.key).toBe(cart);
});

test('whoever looks at something else goes on with that, and finds nothing of it open', async () => {
  const routeKey = await open('HomeScheduleEntryDetails', 'SwapCart');
  await store.dispatch(navigate('Schedule'));
  const elsewhere = inView()?.name;
  store.dispatch(endSwap('cartSent', routeKey));
  expect(inView()?.name).toBe(elsewhere);
  await store.dispatch(navigate('Home'));
  expect(inView()?.name).toBe('HomeHome');
});
