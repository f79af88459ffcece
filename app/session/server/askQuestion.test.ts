import { waitFor } from '@testing-library/react';
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { configureStore } from 'app/root/store';
import { leaveApp, returnToApp } from 'app/session/testPhone';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { Api } from './Api';
import { outcomeOf } from './changes/outcome';

const { look, change } = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    look: build.query<unknown, void>({ query: () => '/shifts' }),
    change: build.mutation<unknown, void>({ query: () => ({ url: '/shifts', method: 'POST' }) }),
  }),
}).endpoints;

const signInAs = (sub: string) => ({
  type: 'SET_USER_IDENTIFIERS',
  payload: { idToken: makeToken({ sub }), accessToken: makeToken({ minutesLeft: 60 }) },
});
type Store = ReturnType<typeof configureStore>['store'];

test.each<{
  name: string;
  send: (store: Store) => Promise<unknown>;
  isAway?: boolean;
  whileAway?: (store: Store) => unknown;
  calls: number;
}>([
  { name: 'A question', send: () => Api._getJson('shifts'), calls: 2 },
  { name: 'A late question', send: () => Api._getJson('shifts'), isAway: true, calls: 2 },
  {
    name: 'A question that has to be posted',
    send: () => Api._postJson('shifts', {}, { isRepeatable: true }),
    calls: 2,
  },
  { name: 'A query', send: (store) => store.dispatch(look.initiate()).unwrap(), calls: 2 },
  { name: 'A change', send: () => Api._postJson('shifts'), calls: 1 },
  { name: 'A mutation', send: (store) => store.dispatch(change.initiate()).unwrap(), calls: 1 },
  {
    name: "Another person's question",
    send: () => Api._getJson('shifts'),
    whileAway: (store) => store.dispatch(signInAs('bob')),
    calls: 1,
  },
  {
    name: "Another person's query",
    send: (store) => store.dispatch(look.initiate()).unwrap(),
    whileAway: (store) => store.dispatch(signInAs('bob')),
    calls: 1,
  },
])('$name that was cut off while the app was away is sent $calls times', async (situation) => {
  const cutOff = Promise.withResolvers<Response>();
  const answers = [cutOff.promise];
  const answer = () => answers.shift() ?? json({ shifts: 3 });
  const { calls } = answerCalls({ 'GET /shifts': answer, 'POST /shifts': answer });
  const { store } = configureStore();
  store.dispatch(signInAs('ann'));

  if (situation.isAway) await leaveApp();
  const outcome = situation.send(store).catch(() => 'failed');
  await waitFor(() => expect(calls).toHaveLength(1));
  if (!situation.isAway) await leaveApp();
  situation.whileAway?.(store);
  cutOff.reject(new TypeError('The network connection was lost'));
  // Sent while the app is away, it would only be cut off again.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(calls).toHaveLength(1);
  await returnToApp();
  expect(await outcome).toEqual(situation.calls === 2 ? { shifts: 3 } : 'failed');
  expect(calls).toHaveLength(situation.calls);
});

test.each([
  ['Asked before a change, it', 1, 2],
  ['Asked while one follows the other, it', 5, 3],
])('%s is asked again', async (_name, changes, asked) => {
  let left = changes;
  const { calls } = answerCalls({
    async 'GET /shifts'() {
      const before = json({ left });
      if (left > 0) await outcomeOf(async () => --left, { isSetting: true });
      return before;
    },
  });
  configureStore();
  expect(await Api._getJson('shifts')).toEqual({ left: changes - asked + 1 });
  expect(calls).toHaveLength(asked);
});
