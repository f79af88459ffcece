import { act, render, screen, waitFor } from '@testing-library/react';
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { ModalContainer } from 'app/kit';
import { configureStore } from 'app/root/store';
import { navigationApi } from 'app/session/navItems';
import { navigationSelectors } from 'app/session/navigation';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

const { thing } = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    thing: build.query<unknown, void>({ query: () => '/thing' }),
  }),
}).endpoints;

const NO_NOTCH = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

function show() {
  const { store } = configureStore();
  store.dispatch({
    type: 'SET_USER_IDENTIFIERS',
    payload: { accessToken: makeToken({ minutesLeft: 60 }), refreshToken: 'refresh-1' },
  });
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={NO_NOTCH}>
        <ModalContainer isGlobal />
      </SafeAreaProvider>
    </Provider>,
  );
  return store;
}

test.each([
  { status: 400, title: 'API Error (400)' },
  { status: 403, title: 'API Error (403)' },
  { status: 500, title: 'API Error (500)' },
  { status: 404, title: undefined },
  { status: 502, title: undefined },
])('a query that fails with $status shows $title', async ({ status, title }) => {
  const store = show();
  answerCalls({ 'GET /thing': () => json({}, status) });

  const result = await act(() => store.dispatch(thing.initiate()));

  expect(result.error).toMatchObject({ status });
  if (title) expect(await screen.findByText(title)).toBeTruthy();
  else expect(screen.queryByText(/API Error/)).toBeNull();
});

test('who may not use the company is signed out and told so once', async () => {
  const store = show();
  answerCalls({ 'GET /navigation': () => json({}, 403) });

  await act(() =>
    store.dispatch(
      navigationApi.endpoints.navigationFetchNavigation.initiate({ companyKey: 'company-1' }),
    ),
  );

  expect(await screen.findByText(/Please Contact your administrator/)).toBeTruthy();
  expect(screen.getAllByText(/^API Error/)).toHaveLength(1);
  await waitFor(() =>
    expect(navigationSelectors.getCurrentRouteName(store.getState())).toBe('Logout'),
  );
});
