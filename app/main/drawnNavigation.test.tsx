import { act, cleanup, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { pop } from 'app/session/navigation';
import { back, navigationSelectors } from 'app/session/place';
import { answerCalls, json } from 'app/session/testSupport';
import {
  draw,
  EVERYTHING,
  enterCompany,
  navigate,
  opened,
  openMain,
  place,
  push,
  reset,
  shown,
  toMain,
} from './testMain';
import { diary } from './testNavigator';

beforeEach(() => {
  diary.length = 0;
});
afterEach(cleanup);

const openEverything = async () => {
  const { store } = await openMain(true, EVERYTHING);
  return store;
};
const eventsOf = (kind: RegExp) => diary.filter((line) => kind.test(line));
const laterTurn = () => act(() => new Promise((resolve) => setTimeout(resolve, 5)));

test('the app starts where the store is, and drawing it changes nothing there', async () => {
  const { store } = configureStore();
  await store.dispatch(reset('CreatePin', { key: null }));
  const { nav } = store.getState();

  draw(store);
  await laterTurn();

  expect(shown()).toEqual(['CreatePin {}']);
  expect(store.getState().nav).toBe(nav);
});

test('a push draws the new screen and no other', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(navigate('SwapDetails')));
  await act(() => store.dispatch(navigate('HomeScheduleEntryDetails')));
  diary.length = 0;

  await act(() => store.dispatch(push('HomeSendPage')));

  expect(new Set(eventsOf(/ is drawn$/))).toEqual(new Set(['HomeSendPage is drawn']));
});

test('screens hear of focus, the one left first, but not of a pop', async () => {
  const store = await openEverything();
  for (const step of [push('HomeSendPage'), back(), push('HomeSendPage'), pop()]) {
    await act(async () => store.dispatch(step as ReturnType<typeof back>));
    await laterTurn();
  }

  expect(eventsOf(/ focus$/)).toEqual([
    'HomeHome loses focus',
    'HomeSendPage gains focus',
    'HomeHome gains focus',
    'HomeHome loses focus',
    'HomeSendPage gains focus',
  ]);
});

test('a header button talks to the screen in view only', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(navigate('SwapHistory')));
  await act(() => store.dispatch(push('SwapDetails')));
  await userEvent.click(screen.getByRole('button', { name: 'Refresh' }));
  await act(async () => store.dispatch(back()));
  await userEvent.click(screen.getByRole('button', { name: 'Refresh' }));
  await laterTurn();

  expect(eventsOf(/ gets /)).toEqual(['SwapDetails gets REFRESH', 'SwapHistory gets REFRESH']);
});

test('a stack within a stack has one header, whatever options it brings', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(navigate('GuidedRequestCreate')));
  expect(screen.getByTestId('Header:MakeGuidedRequest')).toBeTruthy();
  expect(screen.getAllByRole('heading')).toHaveLength(1);
});

test('tabs, at the bottom and at the top, lead to their screens', async () => {
  const store = await openEverything();
  const bottomTab = (name: string) => userEvent.click(screen.getByRole('tab', { name }));

  await bottomTab('Swaps');
  await userEvent.click(screen.getByRole('tab', { name: 'SwapHistory' }));
  expect(place(store)).toBe('Swap/SwapHome/SwapHistory');

  await bottomTab('Swaps');
  await laterTurn();
  expect(place(store)).toBe('Swap/SwapHome/SwapHistory');
  expect(eventsOf(/ gets /)).toEqual(['SwapHistory gets its tab']);

  await bottomTab('Home');
  await bottomTab('Swaps');
  expect(place(store)).toBe('Swap/SwapHome/SwapHistory');
});

test('a tab at the top leaves to the side when another one comes', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(navigate('SwapActionNeeded')));
  await act(() => store.dispatch(navigate('SwapHistory')));
  const left = screen.getByText('SwapActionNeeded {}');
  expect(left.closest('[style*="translateX(-50px)"]')).not.toBeNull();
});

test('the lit tab goes back as "Back" does, and stays on the first page', async () => {
  const store = await openEverything();
  const pressSwaps = () => userEvent.click(screen.getByRole('tab', { name: 'Swaps' }));
  await act(() => store.dispatch(navigate('SwapDetails')));
  await act(() => store.dispatch(push('SwapTwoWay')));
  const places = [];
  for (let press = 1; press <= 3; press++) {
    await pressSwaps();
    places.push(place(store));
  }
  expect(places).toEqual([
    'Swap/SwapDetails',
    'Swap/SwapHome/SwapActionNeeded',
    'Swap/SwapHome/SwapActionNeeded',
  ]);
});

test('the drawer opens, leads to an item and closes', async () => {
  const store = await openEverything();
  const isOpen = () => JSON.stringify(store.getState().nav).includes('"open"');
  const swaps = () => screen.getByRole('menuitem', { name: 'Swap', hidden: true });

  await userEvent.click(screen.getByRole('button', { name: 'Menu' }));
  expect(isOpen()).toBe(true);
  expect(swaps().closest('[inert]')).toBeNull();

  await userEvent.click(swaps());
  expect(place(store)).toBe('Swap/SwapHome/SwapActionNeeded');
  expect(isOpen()).toBe(false);
  // Else the Tab key would walk through the closed menu.
  expect(swaps().closest('[inert]')).not.toBeNull();
});

test('with the menu open, the lit tab closes it and leaves the page below alone', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(navigate('SwapHistory')));
  const isOpen = () => navigationSelectors.isMenuOpen(store.getState());
  await userEvent.click(screen.getByRole('button', { name: 'Menu' }));
  expect(isOpen()).toBe(true);
  await userEvent.click(screen.getByRole('tab', { name: 'Swaps' }));
  expect(isOpen()).toBe(false);
  expect(place(store)).toBe('Swap/SwapHome/SwapHistory');
  expect(eventsOf(/ gets /)).toEqual([]);
});

test('the store follows what the navigators do by themselves', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(push('HomeSendPage')));
  await act(() => store.dispatch(push('HomeSendPage')));

  await userEvent.click(screen.getByRole('button', { name: 'Leave' }));
  expect(place(store)).toBe('Home/HomeSendPage');

  await act(async () => {
    screen.getByRole('button', { name: 'Leave' }).click();
    await store.dispatch(navigate('HomeScheduleEntryDetails'));
  });
  await act(async () => store.dispatch(back()));
  expect(place(store)).toBe('Home/HomeHome');
});

test('a screen that refuses to close stays, in the store too', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(navigate('UnfinishedForm')));
  await act(async () => store.dispatch(back()));
  expect(place(store)).toBe('Home/UnfinishedForm');
  expect(shown()).toEqual(['UnfinishedForm {}']);
});

test('a sign-out, another company and its main screen in one go', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(navigate('HomeSendPage')));
  diary.length = 0;

  await act(async () => {
    store.dispatch({ type: 'LOGOUT_FULFILLED' });
    store.dispatch(selectMyCompany({ CompanyKey: 'company-1' }));
    store.dispatch({ type: 'POPULATE_COMPANIES', payload: [{ CompanyKey: 'company-1' }] });
    store.dispatch(toMain);
  });

  await waitFor(() => expect(shown()).toEqual(['HomeHome {}']));
  expect(opened()).toEqual(['HomeHome']);
});

test('a company whose answer is gone for a while keeps what is open', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(navigate('HomeSendPage')));
  const answer = Promise.withResolvers<Response>();
  answerCalls({ 'GET /navigation': () => answer.promise });
  diary.length = 0;

  await act(async () => store.dispatch(emptySplitApi.util.resetApiState()));
  expect(shown()).toEqual([]);

  await act(async () => answer.resolve(json(EVERYTHING)));
  await waitFor(() => expect(shown()).toEqual(['HomeSendPage {}']));
  expect(opened()).toEqual([]);
});

test('navigators that are drawn anew show the same place, histories included', async () => {
  const { store, view } = await openMain(true, EVERYTHING);
  await act(() => store.dispatch(navigate('SwapDetails')));
  await act(() => store.dispatch(navigate('HomeSendPage')));

  view?.unmount();
  await act(async () => draw(store));
  expect(shown()).toEqual(['HomeSendPage {}']);

  await act(() => store.dispatch(navigate('Swap')));
  expect(shown()).toEqual(['SwapDetails {}']);
});

test('the back button of the browser goes back, and never leaves the app', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(push('HomeSendPage')));

  for (const expected of ['HomeHome {}', 'HomeHome {}']) {
    await act(async () => window.dispatchEvent(new PopStateEvent('popstate')));
    expect(shown()).toEqual([expected]);
  }
});

test('in another company everything begins anew', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(navigate('SwapDetails')));

  await act(() => enterCompany(store, { isScheduledUser: true, isSwapEnabled: true }, 'company-2'));

  await waitFor(() => expect(shown()).toEqual(['HomeHome {}']));
  expect(place(store)).toBe('HomeNoSwapMarket/HomeHome');
  await act(() => store.dispatch(navigate('Swap')));
  expect(place(store)).toBe('Swap/SwapHome/SwapActionNeeded');
});

test('a link into another company ends where it leads', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(push('SwapDetails', { params: { of: 'company-1' } })));

  await withoutBatching(async () => {
    await enterCompany(store, EVERYTHING, 'company-2');
    await store.dispatch(navigate('SwapHistory'));
    await store.dispatch(navigate('SwapDetails', { params: { of: 'company-2' } }));
  });

  await waitFor(() => expect(shown()).toEqual(['SwapDetails {"of":"company-2"}']));
});

/** React draws when it would in the app, and not at the end of the test's step. */
async function withoutBatching(step: () => Promise<void>) {
  const environment = globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean };
  environment.IS_REACT_ACT_ENVIRONMENT = false;
  await step();
  environment.IS_REACT_ACT_ENVIRONMENT = true;
}

test('a security screen answers the back button itself', async () => {
  const store = await openEverything();
  await act(() => store.dispatch(navigate('CreatePin')));
  await act(async () => window.dispatchEvent(new PopStateEvent('popstate')));
  await laterTurn();

  expect(place(store)).toBe('CreatePin');
  expect(eventsOf(/ gets /)).toEqual(['CreatePin gets BACK']);
});
