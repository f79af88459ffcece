/*
 * Checks that a start of the app sends the questions of the last start ahead, and that their
 * answers are used only while they still fit. A first start asks through `Api` and waits until its
 * questions are kept in encrypted storage. A second one calls `askLikeLastTime` and, in most
 * tests, then asks for shifts, to see whether the early answer is taken or a new call goes out.
 * The app's clock is fake throughout, while the helpers that wait for storage use the real one.
 */
import { DozaraConfig } from 'app/foundation/config';
import { encryptedStorage } from 'app/foundation/encryptedStorage';
import * as device from 'app/platform/device/device';
import { configureStore } from 'app/root/store';
import { type Company, populateCompanies, selectMyCompany } from 'app/session/companies';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { Api } from '../Api';
import { askLikeLastTime, forgetLastStart } from './lastStart';

/** The records are encrypted by the browser itself, which knows nothing of a test's clock. */
const wait = globalThis.setTimeout;

/**
 * In the order in which `startForTheFirstTime` asks, which the early questions have to keep.
 */
const ASKED = ['GET /navigation', 'GET /schedule'];
const WEB_PAGE = { headers: { 'Content-Type': 'text/html' } };

beforeEach(() => {
  // A date with a time but no zone is read as local time, so it's six in the morning wherever the
  // tests run.
  jest.useFakeTimers({ now: new Date('2027-01-05T06:00') });
  signIn('ana');
});

afterEach(() => {
  // Otherwise the questions of one test would be asked ahead in the next.
  forgetLastStart();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * Builds a new store each time, as a new start of the app does. Other `minutesLeft` give the same
 * person another token.
 */
function signIn(sub: string, minutesLeft = 60) {
  const { store } = configureStore();
  const payload = { accessToken: makeToken({ sub, minutesLeft }), idToken: makeToken({ sub }) };
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload });
  return store;
}

const askForShifts = (day = '2027-01-05') =>
  Api._getJson('schedule', { StartDate: `${day}T00:00` });

/**
 * `askLikeLastTime` comes first, as in a real start, though there is nothing yet to ask ahead.
 */
async function startForTheFirstTime() {
  await askLikeLastTime();
  await Api._getJson('navigation', { CompanyKey: 'company-1' });
  await askForShifts();
  await untilKept();
}

/**
 * Looks again after each turn of the real timer. If nothing is ever kept, the test fails by
 * running out of time.
 */
async function untilKept() {
  while (!(await encryptedStorage.getItem('QuestionsOfLastStart'))) await untilSent();
}

/**
 * One turn of the real timer: long enough for storage and sending to move on, while the fake clock
 * stands still.
 */
const untilSent = () => new Promise((resolve) => wait(resolve));

async function startAgain() {
  await askLikeLastTime();
  await untilSent();
}

test('a start asks at once for all that the last one came to, and for nothing twice', async () => {
  answerCalls();
  await startForTheFirstTime();

  const { routes } = answerCalls({ 'GET /schedule': () => json({ shifts: 3 }) });
  await startAgain();
  expect(routes()).toEqual(ASKED);
  // Answered by the early call, so the routes stay as they were. The early answer is gone with
  // that, and the next question goes out by itself.
  expect(await askForShifts()).toEqual({ shifts: 3 });
  expect(routes()).toEqual(ASKED);

  await askForShifts();
  expect(routes()).toEqual([...ASKED, 'GET /schedule']);
});

test('on the next day it asks for that day', async () => {
  answerCalls();
  await startForTheFirstTime();
  // Two days on, the kept question has to ask for the 7th: what is kept is the day's distance from
  // today, not its date.
  jest.setSystemTime(new Date('2027-01-07T06:00'));

  const { callsTo } = answerCalls();
  await startAgain();
  expect(callsTo('GET /schedule')[0]?.url.searchParams.get('StartDate')).toBe('2027-01-07T00:00');
});

test('a company in another day than the phone is asked for its own', async () => {
  // Kiritimati is 14 hours ahead of UTC, so 10:30 on the 5th is 00:30 on the 6th there. The kept
  // day has to be counted from the company's today, or it would come out as tomorrow.
  jest.setSystemTime(Date.parse('2027-01-05T10:30:00Z'));
  const east = { CompanyKey: 'east', IanaTimeZone: 'Pacific/Kiritimati' } as Company;
  const { dispatch } = signIn('ana');
  dispatch(populateCompanies([east]));
  dispatch(selectMyCompany(east));
  answerCalls();
  await askLikeLastTime();
  await askForShifts('2027-01-06');
  await untilKept();

  signIn('ana');
  const { callsTo } = answerCalls();
  await startAgain();
  expect(callsTo('GET /schedule')[0]?.url.searchParams.get('StartDate')).toBe('2027-01-06T00:00');
});

// In each row something makes the early answer unfit: another question (`day`), something that
// happens in between (`change`), or a bad answer (`early`). A new token or company counts because
// headers are part of what has to match. `setSystemTime` moves the clock without running timers,
// as sleep does, so a timer alone would not notice it.
test.each([
  { name: 'for other days', day: '2027-01-06' },
  { name: 'with a new token', change: () => signIn('ana', 90) },
  { name: 'of another person', change: () => signIn('ben') },
  {
    name: 'in another company',
    change: (store: ReturnType<typeof signIn>) =>
      store.dispatch({ type: 'SELECT_MY_COMPANY', payload: { CompanyKey: 'company-2' } }),
  },
  { name: 'ten seconds later', change: () => jest.advanceTimersByTimeAsync(10_000) },
  { name: 'after the phone slept', change: () => jest.setSystemTime(Date.now() + 60_000) },
  { name: 'after a change', change: () => Api._postJson('request/remove') },
  { name: 'after the connection broke', early: () => Promise.reject(new TypeError('Gone')) },
  { name: 'after the service was down', early: () => json({}, 503) },
  { name: 'after a proxy came between', early: () => new Response('<html>', WEB_PAGE) },
])('a question $name has an answer of its own', async ({ change, day, early }) => {
  answerCalls();
  await startForTheFirstTime();
  const store = signIn('ana');
  const { routes } = answerCalls({ 'GET /schedule': early ?? (() => json('early')) });
  await startAgain();
  // Proves that the early call did go out; otherwise an answer of `own` would show nothing.
  expect(routes()).toEqual(ASKED);

  await change?.(store);
  // Replaced only now, so `own` can come from nothing but a call made after the change.
  answerCalls({ 'GET /schedule': () => json('own') });
  expect(await askForShifts(day)).toBe('own');
});

// Ten seconds spoil an answer that has arrived, but not one that is still awaited: here 40 seconds
// pass before anybody asks, and 8 more before it comes.
test('a question that is still on its way is never asked twice, however busy the service is', async () => {
  answerCalls();
  await startForTheFirstTime();
  const answer = Promise.withResolvers<Response>();
  const { routes } = answerCalls({ 'GET /schedule': () => answer.promise });
  await startAgain();
  await jest.advanceTimersByTimeAsync(40_000);
  const shifts = askForShifts();
  await jest.advanceTimersByTimeAsync(8000);
  answer.resolve(json('late'));
  expect(await shifts).toBe('late');
  expect(routes()).toEqual(ASKED);
});

test('an answer that came while the phone slept is of nobody knows when', async () => {
  answerCalls();
  await startForTheFirstTime();
  const answer = Promise.withResolvers<Response>();
  answerCalls({ 'GET /schedule': () => answer.promise });
  await startAgain();
  // The clock leaps an hour before the answer arrives. Its age can't be told from its arrival, so
  // it has to count as old.
  jest.setSystemTime(Date.now() + 3_600_000);
  answer.resolve(json('of an hour ago'));
  await untilSent();
  answerCalls({ 'GET /schedule': () => json('own') });
  expect(await askForShifts()).toBe('own');
});

test('a start that has not got far after ten seconds leaves the next one all its questions', async () => {
  const answer = Promise.withResolvers<Response>();
  answerCalls({ 'GET /user/getMobileUserInfo': () => answer.promise });
  await askLikeLastTime();
  const user = Api._getJson('user/getMobileUserInfo');
  // Twelve seconds take the start past the ten after which it could be thought finished, with only
  // one question asked so far. The two that follow have to be kept as well.
  await jest.advanceTimersByTimeAsync(12_000);
  answer.resolve(json({}));
  await user;
  await Api._getJson('navigation', { CompanyKey: 'company-1' });
  await askForShifts();
  await untilKept();

  const { routes } = answerCalls();
  await startAgain();
  expect(routes()).toEqual(['GET /user/getMobileUserInfo', ...ASKED]);
});

// `before` runs between the two starts, and each time the second one has to send nothing at all.
test.each([
  { name: 'by another person', before: () => void signIn('ben') },
  { name: 'once somebody has to prove who they are', before: forgetLastStart },
  { name: 'without a sign-in', before: () => void configureStore() },
  {
    name: 'by another version of the app, which says so in each question',
    // The argument is worked out before the mock takes effect, so the inner `readAppIdentity`
    // still gives the real identity and only the version differs.
    before: () =>
      void jest.spyOn(device, 'readAppIdentity').mockReturnValue({
        ...device.readAppIdentity(),
        version: '9.0.0',
      }),
  },
  {
    name: 'of the service that was left with an update',
    // `restoreAllMocks` puts the replaced address back after the test.
    before: () => void jest.replaceProperty(DozaraConfig, 'apiCoreUrl', 'https://new.example/api/'),
  },
])('nothing is asked ahead $name', async ({ before }) => {
  answerCalls();
  await startForTheFirstTime();
  before();

  const { routes } = answerCalls();
  await startAgain();
  expect(routes()).toEqual([]);
});

test('a start without a connection leaves the questions for the next one', async () => {
  answerCalls();
  await startForTheFirstTime();
  // This start asks nothing through `Api` in its ten seconds. Keeping its empty list would wipe
  // out the questions that the third start is to send.
  await startAgain();
  await jest.advanceTimersByTimeAsync(10_000);
  await untilSent();

  const { routes } = answerCalls();
  await startAgain();
  expect(routes()).toEqual(ASKED);
});
