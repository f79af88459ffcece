/*
 * Checks when a month that stands still may have the next one loaded ahead of need. A real store
 * and a page key surround the hook, and a mock takes the place of the reducer's dispatch, so that
 * what counts is whether an event was sent. The tests change the world around the hook, by a call
 * under way, a cover or another page, then call the function it returned.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { DozaraDate } from 'app/foundation/dates';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { setBlockScreenState } from 'app/session/auth';
import { navigate, RouteKey } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { Api } from 'app/session/server';
import { answerCalls, json } from 'app/session/testSupport';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { initialScheduleState, type ScheduleState, type ScheduleView } from './scheduleState';
import { useMonthAhead } from './useMonthAhead';

const month: ScheduleState = {
  ...initialScheduleState,
  view: { scheduleMode: ScheduleModeType.Month } as ScheduleView,
  answer: { askedAt: 0, at: new DozaraDate('2025-03-05T08:00:00'), isHideNoCreditEnabled: false },
};

/**
 * The page in front at the start is given to the hook as its own, so a later navigation in the
 * store leaves the hook behind another page.
 */
function openMonth() {
  const { store } = configureStore();
  const page = navigationSelectors.getCurrentNavRoute(store.getState())?.key ?? '';
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <RouteKey.Provider value={page}>{children}</RouteKey.Provider>
    </Provider>
  );
  const send = jest.fn();
  const { result } = renderHook(() => useMonthAhead(month, send), { wrapper });
  // Reads the hook's result at each call, so a render in between can't leave the test with an old
  // callback.
  return { store, send, load: () => result.current?.() };
}

test('the month after waits until nobody waits for an answer', async () => {
  // The handler puts its own resolver here, which lets the test decide when the other call ends.
  let answer = (_: Response) => {};
  const { calls } = answerCalls({
    'GET /other': () => new Promise<Response>((resolve) => (answer = resolve)),
  });
  const { send, load } = openMonth();
  const other = Api._getJson('other');
  await waitFor(() => expect(calls).toHaveLength(1));
  load();
  expect(send).not.toHaveBeenCalled();
  answer(json({}));
  await other;
  // The refused attempt isn't made up for later: it takes this second call to send the one event.
  load();
  expect(send).toHaveBeenCalledTimes(1);
});

test.each([
  ['behind the cover', setBlockScreenState(true)],
  ['behind the page of the PIN', navigate('CreatePin')],
  ['behind another page', navigate('ScheduleSettings')],
])('nothing is loaded ahead %s', (_, happen) => {
  const { store, send, load } = openMonth();
  store.dispatch(happen as never);
  load();
  expect(send).not.toHaveBeenCalled();
});
