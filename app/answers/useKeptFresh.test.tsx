import { legacy_createStore as createStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react';
import { RouteKey } from 'app/foundation/navEvents';
import { send } from 'app/session/navigation';
import { Provider } from 'react-redux';
import { useKeptFresh } from './useKeptFresh';

const CAME_AT = 1000;
const NOW = 1100;
const FRESH_MS = 50;

const refetch = jest.fn();

let mockLatestArrival = 0;
let mockLatestNews = 0;
jest.mock('app/session/server', () => ({
  ...jest.requireActual('app/session/server'),
  getLatestArrival: () => mockLatestArrival,
  mayLackNewsOfOthers: (askedAt: number) => askedAt <= mockLatestNews,
}));

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  refetch.mockReset();
});
afterEach(() => jest.useRealTimers());

test.each([
  { name: 'an old answer', asked: 900, answered: 1000, isAskedAgain: true },
  { name: 'a young answer', asked: 900, answered: 1090, isAskedAgain: false },
  {
    name: 'what may lack a change',
    asked: 900,
    answered: 1090,
    until: 1095,
    isAskedAgain: true,
  },
  {
    name: 'a young answer that may lack what others have decided',
    asked: 900,
    answered: 1090,
    news: 950,
    isAskedAgain: true,
  },
  { name: 'an answer since the news', asked: 960, answered: 1090, news: 950, isAskedAgain: false },
  { name: 'a failure from before', asked: 900, isAskedAgain: true },
  { name: 'a failure since the person came', asked: 1000, isAskedAgain: false },
  { name: 'an answer since the person came', asked: 1000, answered: 1010, isAskedAgain: false },
])('whoever comes to $name: asked again is $isAskedAgain', async (given) => {
  mockLatestArrival = given.until ?? 0;
  mockLatestNews = given.news ?? 0;
  const query = {
    startedTimeStamp: given.asked,
    fulfilledTimeStamp: given.answered,
    isError: given.answered === undefined,
    refetch,
  };
  renderHook(() => useKeptFresh(query, FRESH_MS), {
    wrapper: ({ children }) => (
      <Provider store={createStore(() => ({}))}>
        <RouteKey.Provider value="page">{children}</RouteKey.Provider>
      </Provider>
    ),
  });
  send('page', 'onNavigationDidFocus', CAME_AT);
  await act(async () => void jest.runAllTimers());
  expect(refetch).toHaveBeenCalledTimes(given.isAskedAgain ? 1 : 0);
});
