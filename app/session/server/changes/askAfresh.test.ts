import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { answerCalls, json } from 'app/session/testSupport';
import { askAfresh } from './askAfresh';

const { thing } = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    thing: build.query<{ status: string }, { companyKey: string }>({ query: () => '/thing' }),
  }),
}).endpoints;

function openNorth() {
  const { store } = configureStore();
  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));
  return store;
}
const north = { companyKey: 'north' };

test('what was asked before the change tells nothing of it', async () => {
  const store = openNorth();
  const answers = ['waiting', 'approved'];
  answerCalls({ 'GET /thing': () => json({ status: answers.shift() }) });
  store.dispatch(thing.initiate(north));
  expect(await store.dispatch(askAfresh(thing, north))).toEqual({ status: 'approved' });
});

test.each([
  ['before it is asked', () => {}, 0],
  ['while it is asked', undefined, 1],
])('another company that is opened %s answers nothing', async (_, early, calls) => {
  const store = openNorth();
  const leave = () => void store.dispatch(selectMyCompany({ CompanyKey: 'south' }));
  const { callsTo } = answerCalls({
    'GET /thing'() {
      leave();
      return json({ status: 'none' });
    },
  });
  if (early) leave();
  await expect(store.dispatch(askAfresh(thing, north))).rejects.toThrow();
  expect(callsTo('GET /thing')).toHaveLength(calls);
});
