import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { configureStore } from 'app/root/store';
import { CompanyHeaderName, selectMyCompany } from 'app/session/companies';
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

test('it is asked in its own company, whatever is open by then', async () => {
  const store = openNorth();
  const { callsTo } = answerCalls({ 'GET /thing': () => json({ status: 'approved' }) });
  store.dispatch(selectMyCompany({ CompanyKey: 'south' }));
  expect(await store.dispatch(askAfresh(thing, north))).toEqual({ status: 'approved' });
  expect(callsTo('GET /thing')[0]?.headers.get(CompanyHeaderName)).toBe('north');
});
