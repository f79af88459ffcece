/*
 * Sends a mocked `POST /thing` through `outcomeOf` and `answerTo` and checks whether it ends as
 * `done`, `refused` or `unknown`. Each row of the first table pairs an answer with clues and runs
 * through both ways of sending, `Api._postJson` and a mutation of the store, which must end alike.
 * The later tests change what surrounds a call while it is out: the session, the network or the
 * state of the queries. The last one sends under a name, where an earlier try decides what the
 * next one does.
 */
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { ApiError } from 'app/foundation/errors';
import { audience, DozaraToast } from 'app/kit';
import * as reachability from 'app/platform/network/reachability';
import { configureStore } from 'app/root/store';
import { navigateToLogout, signOutOnce } from 'app/session/auth';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, json, lookWithoutPauses } from 'app/session/testSupport';
import { Api } from '../Api';
import { beginAct } from './act';
import { answerTo, outcomeOf } from './outcome';

beforeAll(lookWithoutPauses);

const { change } = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    change: build.mutation<unknown, void>({ query: () => ({ url: '/thing', method: 'POST' }) }),
  }),
}).endpoints;

const lost = () => Promise.reject(new TypeError('Failed to fetch'));
const refused = () => json({ ModelState: { Date: ['Choose a day'] } }, 400);
/**
 * Without `once` or `ends`, `outcomeOf` goes straight to `sendFor` and keeps nothing under a name.
 * So a case can send the same thing twice, and the first try doesn't stand in the way of the
 * second.
 */
const PLAIN = { isSetting: true } as const;
const found = { wasDone: async () => true };
const missing = { wasDone: async () => false };
const unreachable = { wasDone: lost };
const told = { refusalIn: (answer: unknown) => (answer as { error?: string }).error };

const silence = () => new Response('');
/**
 * Takes a missing answer for a refusal. `sendFor` looks for the change after a refusal only if the
 * answer is null, which is how `found` turns the same silence into `done`.
 */
const strict = { refusalIn: (answer: unknown) => (answer ? undefined : 'No') };

test.each([
  { name: 'an answer', answer: () => json({ Key: 7 }), is: { end: 'done', answer: { Key: 7 } } },
  { name: 'a refusal', answer: refused, is: { end: 'refused', reason: 'Choose a day' } },
  {
    name: 'a refusal that is called "OK"',
    answer: () => json({ hasError: true, error: 'Too late' }),
    clues: told,
    is: { end: 'refused', reason: 'Too late' },
  },
  { name: 'nothing where a word was due', answer: silence, clues: strict, is: { reason: 'No' } },
  {
    name: 'nothing, but the change is there',
    answer: silence,
    clues: { ...strict, ...found },
    is: { end: 'done' },
  },
  {
    name: 'a refusal in the words of the service',
    answer: () => json({ Message: 'The day is locked.' }, 400),
    clues: { hasMessage: true },
    is: { end: 'refused', reason: 'The day is locked.' },
  },
  {
    name: 'what somebody else did meanwhile',
    answer: () => json({ Message: 'Dana has rejected it.' }, 409),
    is: { end: 'refused', reason: 'Dana has rejected it.' },
  },
  {
    name: 'a refusal without any',
    answer: refused,
    clues: { hasMessage: true },
    is: { reason: 'Choose a day' },
  },
  { name: 'no answer', answer: lost, is: { end: 'unknown' } },
  {
    name: 'a gateway that heard nothing of the service',
    answer: () => new Response('', { status: 502 }),
    is: { end: 'unknown' },
  },
  { name: 'no answer, and the change is there', answer: lost, clues: found, is: { end: 'done' } },
  {
    name: 'no answer, and no connection for a moment',
    answer: lost,
    clues: { wasDone: jest.fn(async () => true).mockImplementationOnce(lost) },
    is: { end: 'done' },
  },
  { name: 'no answer, and no change', answer: lost, clues: missing, is: { end: 'unknown' } },
  {
    name: 'a service that failed on the way, whatever it says of that',
    answer: () => json({ Message: 'An error has occurred.' }, 500),
    clues: { hasMessage: true },
    is: { end: 'unknown' },
  },
  {
    name: 'a service that failed on the way, and no change',
    // A refusal after a 5xx needs two things: a look that says `false`, and a status other than
    // 502, 503 or 504. So 500 with `missing` is refused, while 500 with `unreachable` stays
    // `unknown`, since a look that fails yields undefined.
    answer: () => json({}, 500),
    clues: missing,
    is: { end: 'refused', reason: expect.stringMatching(/went wrong at Dozara/) },
  },
  {
    name: 'a service that failed on the way, and no connection to look',
    answer: () => json({}, 500),
    clues: unreachable,
    is: { end: 'unknown' },
  },
  { name: 'no answer to any question', answer: lost, clues: unreachable, is: { end: 'unknown' } },
])('$name', async ({ answer, clues, is }) => {
  const { store } = configureStore();
  answerCalls({ 'POST /thing': answer });
  expect(await outcomeOf(() => Api._postJson('thing'), { ...PLAIN, ...clues })).toMatchObject(is);
  expect(
    await outcomeOf(() => store.dispatch(change.initiate()).unwrap(), { ...PLAIN, ...clues }),
  ).toMatchObject(is);
});

const changeThing = () => outcomeOf(() => Api._postJson('thing'), PLAIN);
/**
 * With an act, the question counts as the first step of a change: if it fails once the person is
 * gone, `answerTo` says that nothing was saved. Without one it would only reject.
 */
const lookFirst = () => answerTo(Api._postJson('thing'), beginAct());
const expired = () => json({}, 401);

test.each([
  { name: 'since their session has', press: changeThing, answer: expired, title: /was not saved/ },
  { name: 'before it was sent', press: lookFirst, answer: expired, title: /was not saved/ },
  { name: 'without an answer', press: changeThing, answer: lost, title: /may not have been saved/ },
  { name: 'well', press: changeThing, answer: () => json({}), title: undefined },
])('who is signed out meanwhile reads, without names, what ended $name', async (one) => {
  const { press, answer, title } = one;
  const show = jest.spyOn(DozaraToast, 'show').mockReturnValue('');
  const { dispatch } = openNorth();
  // Holds the answer back until the sign-out has been dispatched, so that the call is already out
  // when the session goes.
  const reply = Promise.withResolvers<void>();
  answerCalls({ 'POST /thing': () => reply.promise.then(answer) });
  const outcome = press();
  dispatch(navigateToLogout());
  reply.resolve();
  // Rejects even in the last row, where the change went through: there is nobody left to hand the
  // outcome to.
  await expect(outcome).rejects.toMatchObject({ response: { isUnwanted: true } });
  expect(show).not.toHaveBeenCalled();

  await signOutOnce(async () => {});
  expect(show.mock.calls).toEqual(
    title ? [[expect.objectContaining({ title: expect.stringMatching(title) })]] : [],
  );
  show.mockRestore();
  // `toldToSender` asks `audience.isThere()`, so the tests below need somebody to be there again.
  audience.enter();
});

test.each([
  { name: 'without a network nothing leaves the phone', before: true, after: true, end: 'refused' },
  {
    name: 'a network that goes has taken it along, maybe',
    before: false,
    after: true,
    end: 'unknown',
  },
  { name: 'and so has one that comes', before: true, after: false, end: 'unknown' },
])('$name', async ({ before, after, end }) => {
  const { store } = configureStore();
  const network = jest.spyOn(reachability, 'isOffline');
  // The network changes only once the call is out. The failure is the same in each row, so just
  // the two readings of `isOffline` decide: offline at both means `refused`, offline at one means
  // `unknown`.
  const failLater = () => {
    network.mockReturnValue(after);
    return lost();
  };
  answerCalls({ 'POST /thing': failLater });
  const newer = () => store.dispatch(change.initiate()).unwrap();
  for (const send of [() => Api._postJson('thing'), newer]) {
    // The call before has left the network at `after`, so each way of sending has to start from
    // `before` again.
    network.mockReturnValue(before);
    expect(await outcomeOf(send, PLAIN)).toMatchObject({ end });
  }
});

test('what is on its way while another work role is chosen may be done all the same', async () => {
  const { store } = configureStore();
  answerCalls({ 'POST /thing': () => json({}) });
  const outcome = outcomeOf(() => store.dispatch(change.initiate()).unwrap(), PLAIN);
  // Comes before the outcome is awaited, so the app stops listening to a call that is already out.
  // Though the service answers 200, nobody has seen it, and the end must not be `done` or
  // `refused`.
  store.dispatch(emptySplitApi.util.resetApiState());
  expect(await outcome).toMatchObject({ end: 'unknown' });
});

test('what fails once its sender has signed out is told to nobody, and looked for before they send it again', async () => {
  const failure = new ApiError(
    { status: -1, isUnwanted: true },
    'https://service.test/thing',
    'POST',
  );
  configureStore();
  const send = jest.fn(() => Promise.reject(failure));
  // `once` gives the change a name, under which the unwanted failure is kept open for 60 seconds.
  // The second call therefore looks first, finds the change and ends as `done` without sending.
  const clues = { once: 'a request', ...found };
  await expect(outcomeOf(send, clues)).rejects.toBe(failure);
  expect(await outcomeOf(send, clues)).toMatchObject({ end: 'done' });
  expect(send).toHaveBeenCalledTimes(1);
});
