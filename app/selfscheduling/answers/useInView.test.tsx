import { act, render } from '@testing-library/react';
import { DozaraDate } from 'app/foundation/dates';
import type { AppStore } from 'app/root/store';
import { setBlockScreenState } from 'app/session/auth';
import { push } from 'app/session/navigation';
import { back } from 'app/session/place';
import { answerCalls, json } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { selfSchedulingActions } from '../state';
import { openMarch } from '../testPeriod';
import { usePlannedAssignments } from './periodAnswers';

const DAY = 'GET /selfscheduling/plannedassignments';
const EVERY_MS = 10_000;

let shown: unknown;
function Page() {
  shown = usePlannedAssignments().currentData;
  return null;
}

let store: AppStore;
let asked: () => number;
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(async () => {
  store = await openMarch('SelectAssignmentPage');
  jest.useFakeTimers();
  const { callsTo } = answerCalls({ [DAY]: () => json({ tasks: {}, items: [] }) });
  asked = () => callsTo(DAY).length;
  render(
    <Provider store={store}>
      <Page />
    </Provider>,
  );
  await pass(0);
});
afterEach(() => jest.useRealTimers());

test('asks again every ten seconds, and not while the page is covered or locked', async () => {
  expect(asked()).toBe(1);
  await pass(EVERY_MS);
  expect(asked()).toBe(2);

  await act(() => store.dispatch(push('SelfSchedulingInfoPage')));
  await pass(5 * EVERY_MS);
  expect(asked()).toBe(2);
  expect(shown).toBeDefined();

  await act(async () => void store.dispatch(back()));
  await pass(0);
  expect(asked()).toBe(3);

  act(() => void store.dispatch(setBlockScreenState(true)));
  await pass(5 * EVERY_MS);
  expect(asked()).toBe(3);
  act(() => void store.dispatch(setBlockScreenState(false)));
  await pass(0);
  expect(asked()).toBe(4);
  // One clock, however often it was stopped.
  await pass(EVERY_MS);
  expect(asked()).toBe(5);
});

test('an answer from before a claim is asked for again after it', async () => {
  const { moveClaim } = selfSchedulingActions;
  let answer = () => {};
  const { callsTo } = answerCalls({
    [DAY]: () =>
      new Promise((resolve) => {
        answer = () => resolve(json({ tasks: {} }));
      }),
  });
  await pass(EVERY_MS);
  expect(callsTo(DAY)).toHaveLength(1);
  await pass(5);
  act(() => {
    store.dispatch(moveClaim({ type: 'asked', id: 1, action: 0, date: '2026-03-10' }));
    store.dispatch(moveClaim({ type: 'ended', id: 1, end: 'granted' }));
  });
  // Whoever sets the phone's clock back isn't asked about for an hour.
  jest.setSystemTime(Date.now() - 3_600_000);
  await pass(5);
  expect(callsTo(DAY)).toHaveLength(1);
  answer();
  await pass(5);
  expect(callsTo(DAY)).toHaveLength(2);
  answer();
  await pass(5);
  expect(callsTo(DAY)).toHaveLength(2);
});

test('another day never shows what the one before held', async () => {
  expect(shown).toBeDefined();
  answerCalls({ [DAY]: () => new Promise(() => {}) });
  const next = new DozaraDate('2026-03-11');
  act(() => void store.dispatch(selfSchedulingActions.setSelectAssignmentDay(next)));
  expect(shown).toBeUndefined();
});
