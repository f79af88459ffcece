import { emptySplitApi } from 'app/foundation/emptySplitApi';
import type { ExpectedAnswer } from 'app/foundation/endpointOptions';
import { configureStore } from 'app/root/store';
import { answerCalls, json } from 'app/session/testSupport';
import { Api } from '../Api';

const REFUSED = 'refused';
const DAYS = { lists: ['days', 'shifts'] };
const KEY_AND_DAYS = { record: ['key'], lists: ['days'] };
const MAYBE_DAYS = { nullOr: DAYS };

async function askByQuery(expects: ExpectedAnswer) {
  const { thing } = emptySplitApi.injectEndpoints({
    endpoints: (build) => ({
      thing: build.query<unknown, void>({ query: () => '/thing', extraOptions: { expects } }),
    }),
    overrideExisting: true,
  }).endpoints;
  return configureStore().store.dispatch(thing.initiate()).unwrap();
}

async function askByApi(expects: ExpectedAnswer) {
  configureStore();
  return Api._getJson('thing', null, { expects });
}

test.each<[expects: ExpectedAnswer, end: unknown]>([
  [{ nullOr: ['key'] }, null],
  [['key'], REFUSED],
])('where %j is expected, a change without a word back ends as %j', async (expects, end) => {
  configureStore();
  const answers = [new Response(null, { status: 204 }), new Response('')];
  for (const answer of answers) {
    answerCalls({ 'POST /thing': () => answer });
    expect(await Api._postJson('thing', {}, { expects }).catch(() => REFUSED)).toEqual(end);
  }
});

test.each<[expects: ExpectedAnswer, answer: unknown, read: unknown]>([
  [DAYS, { days: [1], shifts: null }, { days: [1], shifts: [] }],
  [DAYS, { count: 0 }, { count: 0, days: [], shifts: [] }],
  [DAYS, { days: 'none' }, REFUSED],
  [DAYS, {}, REFUSED],
  [DAYS, [], REFUSED],
  [DAYS, null, REFUSED],
  [KEY_AND_DAYS, { key: 7 }, { key: 7, days: [] }],
  [KEY_AND_DAYS, { key: null, days: [1] }, REFUSED],
  [MAYBE_DAYS, null, null],
  [MAYBE_DAYS, { days: [1] }, { days: [1], shifts: [] }],
  [MAYBE_DAYS, {}, REFUSED],
  [{ nullOr: 'list' }, null, null],
  [{ nullOr: 'list' }, {}, REFUSED],
  [['key'], { key: 0, days: null }, { key: 0, days: null }],
  [['key'], {}, REFUSED],
])('where %j is expected, %j is read as %j', async (expects, answer, read) => {
  answerCalls({ 'GET /thing': () => json(answer) });
  for (const ask of [askByQuery, askByApi]) {
    expect(await ask(expects).catch(() => REFUSED)).toEqual(read);
  }
});
