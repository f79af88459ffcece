/*
 * Puts six endings of a change through `outcomeOf`, each once as a call of the older `Api` and
 * once as an unwrapped mutation, and expects the same outcome from both. Each row decides how
 * `POST /thing` is answered, and its `look` plays the question whether the change was made
 * although the answer was lost.
 */
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { configureStore } from 'app/root/store';
import { answerCalls, json } from 'app/session/testSupport';
import { Api } from './Api';
import { outcomeOf } from './outcome';

const { change } = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    change: build.mutation<unknown, void>({ query: () => ({ url: '/thing', method: 'POST' }) }),
  }),
}).endpoints;

const lost = () => Promise.reject(new TypeError('Failed to fetch'));
const refused = () => json({ ModelState: { Date: ['Choose a day'] } }, 400);
const found = async () => true;
const missing = async () => false;
const unreachable = () => Promise.reject(new TypeError('Failed to fetch'));

// `toMatchObject` compares just the fields named in `is`, so four of the rows leave open whether
// there is a `reason` and how it is worded.
test.each([
  { name: 'an answer', answer: () => json({ Key: 7 }), is: { end: 'done', answer: { Key: 7 } } },
  { name: 'a refusal', answer: refused, is: { end: 'refused', reason: 'Choose a day' } },
  { name: 'no answer', answer: lost, is: { end: 'unknown' } },
  { name: 'no answer, and the change is there', answer: lost, look: found, is: { end: 'done' } },
  { name: 'no answer, and no change', answer: lost, look: missing, is: { end: 'refused' } },
  { name: 'no answer to any question', answer: lost, look: unreachable, is: { end: 'unknown' } },
])('$name', async ({ answer, look, is }) => {
  const { store } = configureStore();
  answerCalls({ 'POST /thing': answer });
  expect(await outcomeOf(Api._postJson('thing'), look)).toMatchObject(is);
  expect(await outcomeOf(store.dispatch(change.initiate()).unwrap(), look)).toMatchObject(is);
});
