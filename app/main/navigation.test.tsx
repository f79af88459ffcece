import { act, cleanup, waitFor } from '@testing-library/react';
import type { AppThunk } from 'app/foundation/state';
import { type AppStore, configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { pop, popToTop } from 'app/session/navigation';
import { back, navigationSelectors } from 'app/session/place';
import { answerCalls, json } from 'app/session/testSupport';
import {
  draw,
  EVERYTHING,
  enterCompany,
  navigate,
  openBehind,
  opened,
  openMain,
  place,
  push,
  reset,
  shown,
  toMain,
} from './testMain';
import { diary } from './testNavigator';

function paramsInView(store: AppStore) {
  return navigationSelectors.getCurrentNavRoute(store.getState())?.params;
}

type Step = AppThunk<unknown> | ReturnType<typeof back>;

interface Case {
  steps: Step[];
  ends: string;
  params?: object;
  /** The screens that the drawn app opened on the way, in order. */
  opens?: string[];
  atOnce?: boolean;
}

let rememberedKey: string | undefined;
const rememberKey: AppThunk = (_dispatch, getState) => {
  rememberedKey = navigationSelectors.getCurrentNavRoute(getState())?.key;
};
const backFromRemembered: AppThunk<unknown> = (dispatch) => dispatch(back({ key: rememberedKey }));

const fromMain: Record<string, Case> = {
  'an open screen is returned to, with its new parameters added': {
    steps: [
      navigate('HomeScheduleEntryDetails', { params: { a: 1 } }),
      navigate('HomeSendPage'),
      navigate('HomeScheduleEntryDetails', { params: { b: 2 } }),
    ],
    ends: 'Home/HomeScheduleEntryDetails',
    params: { a: 1, b: 2 },
    opens: ['HomeScheduleEntryDetails', 'HomeSendPage'],
  },
  'a screen of another item has that item below it': {
    steps: [navigate('SwapDetails'), back()],
    ends: 'Swap/SwapHome/SwapActionNeeded',
  },
  'each item keeps its history': {
    steps: [navigate('HomeScheduleEntryDetails'), navigate('Swap'), navigate('Home')],
    ends: 'Home/HomeScheduleEntryDetails',
    opens: ['HomeScheduleEntryDetails', 'SwapActionNeeded'],
  },
  'a tab opens alone': {
    steps: [navigate('SwapHistory')],
    ends: 'Swap/SwapHome/SwapHistory',
    opens: ['SwapHistory'],
  },
  'a tab below an open screen closes it': {
    steps: [navigate('SwapDetails'), navigate('SwapHistory'), back()],
    ends: 'Swap/SwapHome/SwapHistory',
  },
  'push opens the same screen again': {
    steps: [
      push('HomeSendPage', { params: { first: true } }),
      push('HomeSendPage', { params: { first: false } }),
      back(),
    ],
    ends: 'Home/HomeSendPage',
    params: { first: true },
  },
  'push reaches into another item': {
    steps: [
      navigate('SwapDetails', { params: { k: 1 } }),
      navigate('Home'),
      push('SwapDetails', { params: { k: 2 } }),
      back(),
    ],
    ends: 'Swap/SwapDetails',
    params: { k: 1 },
    opens: ['SwapActionNeeded', 'SwapDetails', 'SwapDetails'],
  },
  'pop closes as many as told': {
    steps: [
      push('HomeSendPage', { params: { n: 1 } }),
      push('HomeSendPage'),
      push('HomeSendPage'),
      pop(2),
    ],
    ends: 'Home/HomeSendPage',
    params: { n: 1 },
  },
  'pop stops at the first screen': {
    steps: [push('HomeSendPage'), push('HomeSendPage'), pop(9)],
    ends: 'Home/HomeHome',
  },
  'pop to top': {
    steps: [push('HomeSendPage'), push('HomeSendPage'), popToTop()],
    ends: 'Home/HomeHome',
  },
  'back on the first screen, unknown names and pages outside the app change nothing': {
    steps: [back(), navigate('Nowhere'), navigate('HelpCenter')],
    ends: 'Home/HomeHome',
    opens: [],
  },
  'back from a screen further down closes those above it': {
    steps: [
      navigate('HomeScheduleEntryDetails'),
      rememberKey,
      push('HomeSendPage'),
      push('HomeSendPage'),
      backFromRemembered,
    ],
    ends: 'Home/HomeHome',
  },
  'a flow hands its parameters to its first screen': {
    steps: [navigate('HomeSwapCreate', { params: { entry: 7 } })],
    ends: 'Home/HomeSwapCreate/SwapSelectStaff',
    params: { entry: 7 },
  },
  'back leads through a flow and out of it': {
    steps: [navigate('HomeSwapCreate'), navigate('SwapCreateSummary'), back(), back()],
    ends: 'Home/HomeHome',
  },
  'tabs in view take new parameters and stay': {
    steps: [
      navigate('RequestBundleSummary', { params: { k: 5 } }),
      navigate('RequestLogs'),
      navigate('RequestBundleSummary', { params: { k: 6 } }),
    ],
    ends: 'Request/RequestBundleSummary/RequestLogs',
    params: { k: 6 },
    opens: ['RequestActionNeeded', 'RequestAssignments', 'RequestLogs'],
  },
  'the flow in view is asked before the stack around it': {
    steps: [navigate('SwapCreate'), navigate('SwapTwoWay')],
    ends: 'Swap/SwapCreate/SwapTwoWay',
  },
  'the same when both are asked for at once': {
    steps: [navigate('SwapCreate'), navigate('SwapTwoWay')],
    ends: 'Swap/SwapCreate/SwapTwoWay',
    atOnce: true,
  },
  'a name in two items belongs to the one in view': {
    steps: [navigate('Schedule'), navigate('ScheduleSettings')],
    ends: 'Schedule/ScheduleSettings',
  },
  'a tab below a flow closes the flow': {
    steps: [
      navigate('GuidedRequestCreate'),
      navigate('RequestConflictsSchedule'),
      navigate('RequestHistory'),
      back(),
    ],
    ends: 'Request/RequestHome/RequestHistory',
  },
  'a flow returns to its first screen': {
    steps: [
      navigate('GuidedRequestCreate'),
      navigate('RequestConflictsSchedule'),
      navigate('MakeGuidedRequest'),
    ],
    ends: 'Request/GuidedRequestCreate/MakeGuidedRequest',
  },
  'what opens behind leaves in view what is': {
    steps: [
      navigate('HomeScheduleEntryDetails'),
      openBehind('SwapDetails'),
      openBehind('HomeSendPage'),
    ],
    ends: 'Home/HomeScheduleEntryDetails',
  },
  'and is there once somebody goes to its item': {
    steps: [openBehind('SwapDetails', { params: { k: 9 } }), navigate('Swap')],
    ends: 'Swap/SwapDetails',
    params: { k: 9 },
  },
  'behind, a flow closes as well': {
    steps: [
      navigate('GuidedRequestCreate'),
      navigate('Home'),
      openBehind('RequestHome'),
      navigate('Request'),
    ],
    ends: 'Request/RequestHome/RequestActionNeeded',
  },
  'two items at once end in the last': {
    steps: [navigate('Schedule'), navigate('TimeClockHome')],
    ends: 'TimeClock/TimeClockHome',
    atOnce: true,
  },
  'a reset of the root leaves one screen': {
    steps: [navigate('SwapCreate'), reset('Logout', { key: null }), back()],
    ends: 'Logout',
    opens: ['SwapActionNeeded', 'SwapSelectStaff', 'Logout'],
  },
  'a reset without a key starts the stack in view anew': {
    steps: [push('HomeScheduleEntryDetails'), reset('HomeSendPage'), back()],
    ends: 'Home/HomeSendPage',
  },
  'only what is asked for ever opens': {
    steps: [navigate('Swap'), navigate('Schedule'), navigate('Home')],
    ends: 'Home/HomeHome',
    opens: ['SwapActionNeeded', 'ScheduleHome'],
  },
  'sign out opens once': {
    steps: [navigate('SignOut')],
    ends: 'SignOut',
    opens: ['SignOut'],
  },
};

async function run(store: AppStore, { steps, atOnce }: Pick<Case, 'steps' | 'atOnce'>) {
  if (atOnce) {
    await act(() => Promise.all(steps.map((step) => store.dispatch(step as AppThunk<unknown>))));
    return;
  }
  for (const step of steps) await act(async () => store.dispatch(step as AppThunk<unknown>));
}

beforeEach(() => {
  diary.length = 0;
  jest.spyOn(window, 'open').mockReturnValue(null);
});
afterEach(cleanup);

describe.each(['the store alone', 'the drawn app'])('%s', (kind) => {
  const isDrawn = kind === 'the drawn app';

  test.each(Object.entries(fromMain))('%s', async (_name, expected) => {
    const { store } = await openMain(isDrawn, EVERYTHING);

    await run(store, expected);

    expect(place(store)).toBe(expected.ends);
    if (expected.params) expect(paramsInView(store)).toEqual(expected.params);
    if (!isDrawn) return;
    const { name, params } = navigationSelectors.getCurrentNavRoute(store.getState()) ?? {};
    await waitFor(() => expect(shown()).toEqual([`${name} ${JSON.stringify(params ?? {})}`]));
    if (expected.opens) expect(opened()).toEqual(expected.opens);
  });

  test.each([
    ['Home/HomeHome', { isScheduledUser: true, isSwapMarketEnabled: true }],
    ['HomeNoSwapMarket/HomeHome', { isScheduledUser: true, isSwapMarketEnabled: false }],
    ['Schedule/ScheduleHome', { isScheduledUser: false, isSwapMarketEnabled: true }],
    ['ScheduleNoSwapMarket/ScheduleHome', { isScheduledUser: false }],
  ])('the main screen opens on %s, and on nothing else before', async (first, rights) => {
    const { store } = configureStore();
    if (isDrawn) draw(store);
    await act(() => enterCompany(store, rights));
    diary.length = 0;

    await act(() => store.dispatch(toMain));

    expect(place(store)).toBe(first);
    if (isDrawn) expect(opened()).toEqual([first.split('/')[1]]);
  });

  test('a name in two items goes to the one on offer', async () => {
    const { store } = await openMain(isDrawn, { isScheduledUser: true });
    await run(store, { steps: [navigate('NotificationCenter'), navigate('HomeSendPage')] });
    expect(place(store)).toBe('HomeNoSwapMarket/HomeSendPage');
  });

  test('the list of companies stands alone', async () => {
    const { store } = configureStore();
    if (isDrawn) draw(store);
    await run(store, { steps: [reset('SelectCompany', { key: null }), back()] });
    expect(place(store)).toBe('NewSelectCompany');
  });

  test('a screen asked for before the company has answered is there with the answer', async () => {
    const { store } = configureStore();
    if (isDrawn) draw(store);
    store.dispatch({ type: 'POPULATE_COMPANIES', payload: [{ CompanyKey: 'company-1' }] });
    store.dispatch(selectMyCompany({ CompanyKey: 'company-1' }));
    const answer = Promise.withResolvers<Response>();
    answerCalls({ 'GET /navigation': () => answer.promise });
    diary.length = 0;

    await run(store, { steps: [toMain, navigate('SwapDetails')], atOnce: true });
    if (isDrawn) expect(shown()).toEqual([]);
    await act(async () => answer.resolve(json(EVERYTHING)));

    await waitFor(() => expect(place(store)).toBe('Swap/SwapDetails'));
    if (isDrawn) await waitFor(() => expect(opened()).toEqual(['SwapActionNeeded', 'SwapDetails']));
  });

  test('a sign-out leads back to the start, from wherever it comes', async () => {
    const { store } = await openMain(isDrawn, EVERYTHING);
    await run(store, { steps: [navigate('SwapDetails'), navigate('HomeSendPage')] });

    await act(async () => store.dispatch({ type: 'LOGOUT_FULFILLED' }));

    expect(place(store)).toBe('Launch');
    if (isDrawn) expect(shown()).toEqual(['Launch {}']);
  });
});
