import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { configureStore } from 'app/root/store';
import { CompanyHeaderName, populateCompanies, selectMyCompany } from 'app/session/companies';
import { followed, nameRecord } from 'app/session/place';
import { answerCalls, json, lookWithoutPauses, makeToken } from 'app/session/testSupport';
import { Api } from '../Api';
import { beginAct, within } from './act';
import { answerTo, outcomeOf } from './outcome';

const { change } = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    change: build.mutation<unknown, void>({ query: () => ({ url: '/thing', method: 'POST' }) }),
  }),
}).endpoints;

const PLAIN = { isSetting: true } as const;

const companies = ['north', 'south'].map((CompanyKey) => ({
  CompanyKey,
  Name: `The ${CompanyKey}`,
}));

let flush = async () => {};

function openNorth(answer = () => json({})) {
  const { store, persistor } = configureStore();
  flush = persistor.flush;
  const signIn = (sub: string) =>
    void store.dispatch({
      type: 'SET_USER_IDENTIFIERS',
      payload: {
        accessToken: makeToken({ minutesLeft: 24 * 60 }),
        idToken: makeToken({ minutesLeft: 24 * 60, sub }),
      },
    });
  signIn('ann');
  store.dispatch(populateCompanies(companies as never));
  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));
  const { callsTo } = answerCalls({ 'POST /thing': answer });
  return {
    handOn: () => signIn('ben'),
    open(key: string) {
      const { nav } = store.getState();
      store.dispatch(followed({ ...nav, index: 0, routes: [{ key, name: 'Page' }] }));
    },
    leave: () => void store.dispatch(selectMyCompany({ CompanyKey: 'south' })),
    companiesCalled: () =>
      callsTo('POST /thing').map(({ headers }) => headers.get(CompanyHeaderName)),
    clients: {
      older: () => Api._postJson('thing'),
      newer: () => store.dispatch(change.initiate()).unwrap(),
    },
  };
}

/** The time is the test's; whatever waits goes on by itself. */
const stopClock = () =>
  jest.useFakeTimers({
    now: Date.now(),
    doNotFake: ['setTimeout', 'queueMicrotask', 'nextTick'],
  });

beforeAll(lookWithoutPauses);
// Who was signed in is kept on the phone, and would come back in the next test.
afterEach(async () => {
  jest.useRealTimers();
  await flush();
  localStorage.clear();
});

describe.each(['older', 'newer'] as const)('a change by the %s of the two clients', (client) => {
  test('is made in the company in which it was pressed', async () => {
    const { clients, leave, companiesCalled } = openNorth();
    const act = beginAct();
    const atOnce = outcomeOf(clients[client], PLAIN);
    leave();
    await atOnce;
    await outcomeOf(clients[client], PLAIN, act);
    await within(act, clients[client]);
    expect(companiesCalled()).toEqual(['north', 'north', 'north']);
  });

  test('is not sent an hour after it was pressed', async () => {
    const { clients, companiesCalled } = openNorth();
    stopClock();
    const act = beginAct();
    jest.setSystemTime(Date.now() + 3_600_000);
    expect(await outcomeOf(clients[client], PLAIN, act)).toMatchObject({
      end: 'refused',
      reason: expect.stringContaining('nothing was sent'),
    });
    expect(companiesCalled()).toEqual([]);
  });

  test('is neither made nor told once somebody else has the phone', async () => {
    const { clients, handOn, companiesCalled } = openNorth();
    const act = beginAct();
    handOn();
    await expect(outcomeOf(clients[client], PLAIN, act)).rejects.toBeDefined();
    expect(companiesCalled()).toEqual([]);
  });

  test('is told to nobody if its answer comes once somebody else has the phone', async () => {
    const phone = openNorth(function answerTooLate() {
      phone.handOn();
      return json({});
    });
    const outcome = outcomeOf(phone.clients[client], PLAIN);
    await expect(outcome).rejects.toMatchObject({ response: { isUnwanted: true } });
  });

  test('tells its company once another one is open', async () => {
    const { clients, leave } = openNorth(() => json({ ModelState: { Day: ['It is full'] } }, 400));
    const outcome = outcomeOf(clients[client], PLAIN);
    leave();
    expect(await outcome).toMatchObject({ end: 'refused', reason: 'The north: It is full' });
  });
});

test('a question that is told like a change names its company, too', async () => {
  const { leave } = openNorth();
  const question = Promise.withResolvers();
  const end = answerTo(question.promise);
  leave();
  question.reject(new TypeError('Failed to fetch'));
  expect(await end).toMatchObject({
    end: 'refused',
    reason: expect.stringMatching(/^The north: /),
  });
});

describe('what must not be made twice', () => {
  const failing = () => json({}, 504);
  const endOf = ({ end }: { end: string }) => end;

  test('is only looked for until the first try has had time enough', async () => {
    const { clients, companiesCalled } = openNorth(failing);
    stopClock();
    let isThere = false;
    const save = () =>
      outcomeOf(clients.older, { once: 'a punch', wasDone: async () => isThere }).then(endOf);

    expect(await save()).toBe('unknown');
    // Whoever presses again hears until when nothing is sent.
    expect(await outcomeOf(clients.older, { once: 'a punch' })).toMatchObject({
      end: 'unknown',
      reason: expect.stringMatching(/wait a minute/),
    });
    expect(companiesCalled()).toHaveLength(1);
    jest.setSystemTime(Date.now() + 60_000);
    expect(await save()).toBe('unknown');
    expect(companiesCalled()).toHaveLength(2);
    isThere = true;
    expect(await save()).toBe('done');
    expect(companiesCalled()).toHaveLength(2);
  });

  test.each([
    ['can be sent again after that where the service never tells', async () => undefined, 2],
    ['is not sent while nobody can look', () => Promise.reject(new Error('Away')), 1],
  ])('%s', async (name, wasDone, sent) => {
    const { clients, companiesCalled } = openNorth(failing);
    stopClock();
    const save = () => outcomeOf(clients.older, { once: name, wasDone });
    await save();
    jest.setSystemTime(Date.now() + 60_001);
    await save();
    expect(companiesCalled()).toHaveLength(sent);
  });

  test('is sent once by two presses before the answer is there', async () => {
    const { clients, companiesCalled } = openNorth();
    const save = () => outcomeOf(clients.older, { once: 'pressed twice' }).then(endOf);
    expect(await Promise.all([save(), save()])).toEqual(['done', 'done']);
    expect(companiesCalled()).toEqual(['north']);
    await save();
    expect(companiesCalled()).toHaveLength(2);
  });

  test('is looked for first where people may not see yet that it is done', async () => {
    const { clients, companiesCalled } = openNorth();
    let isHeld = true;
    const clues = { once: 'a claim', isSeenLate: true, wasDone: async () => isHeld };
    const claim = () => outcomeOf(clients.older, clues).then(endOf);
    expect([await claim(), await claim(), await claim()]).toEqual(['done', 'done', 'done']);
    expect(companiesCalled()).toHaveLength(1);
    // Somebody has taken it away since.
    isHeld = false;
    expect(await claim()).toBe('done');
    expect(companiesCalled()).toHaveLength(2);
  });

  test('is another thing for another person, and in another company', async () => {
    const { clients, leave, handOn, companiesCalled } = openNorth(failing);
    const save = () => outcomeOf(clients.older, { once: 'a note' });
    await save();
    leave();
    await save();
    handOn();
    await save();
    expect(companiesCalled()).toEqual(['north', 'south', 'south']);
  });
});

describe('what leads one way, as a decision does,', () => {
  const endings = (wasDone: () => Promise<boolean>) => ({ ends: 'approve 7', wasDone });

  test('is sent once by two presses before the answer is there, wherever they come from', async () => {
    const { clients, companiesCalled } = openNorth();
    const clues = endings(async () => false);
    await Promise.all([outcomeOf(clients.older, clues), outcomeOf(clients.older, clues)]);
    expect(companiesCalled()).toHaveLength(1);
  });

  test.each([
    ['is known to be done when its answer was lost and it came through late', [], 1],
    ['is sent again at once when nothing came of it', [false], 2],
    ['counts as done when the first try came through just before the second', [false, true], 2],
  ])('%s', async (_name, looks, sent) => {
    const answers = [json({}, 504), json({ ModelState: { Day: ['Decided already'] } }, 400)];
    const { clients, companiesCalled } = openNorth(() => answers.shift() ?? json({}));
    stopClock();
    let isLate = false;
    const wasDone = async () => isLate && (looks.shift() ?? true);
    expect(await outcomeOf(clients.older, endings(wasDone))).toMatchObject({ end: 'unknown' });
    isLate = true;
    expect(await outcomeOf(clients.older, endings(wasDone))).toMatchObject({ end: 'done' });
    expect(companiesCalled()).toHaveLength(sent);
  });
});

test('after a service that says itself that it failed, nobody waits for another try', async () => {
  const answers = [json({}, 500)];
  const { clients, companiesCalled } = openNorth(() => answers.shift() ?? json({}));
  stopClock();
  const save = () => outcomeOf(clients.older, { once: 'a shift', wasDone: async () => false });
  expect(await save()).toMatchObject({ end: 'refused' });
  expect(await save()).toMatchObject({ end: 'done' });
  expect(companiesCalled()).toHaveLength(2);
});

test('what became of a press names its record once another is in view', async () => {
  const { clients, open } = openNorth(() => json({ ModelState: { Day: ['It is full'] } }, 400));
  const forget = ['first', 'second'].map((key) => nameRecord(key, `The ${key} request`));
  open('first');
  const [first, second] = [outcomeOf(clients.older, PLAIN), outcomeOf(clients.newer, PLAIN)];
  expect(await first).toMatchObject({ reason: 'It is full' });
  open('second');
  expect(await second).toMatchObject({ reason: 'The first request: It is full' });
  for (const end of forget) end();
});

test('who signs out while a lost change is looked for leaves nobody to tell', async () => {
  const { clients, handOn } = openNorth(() => json({}, 504));
  const wasDone = async () => {
    handOn();
    return undefined;
  };
  await expect(outcomeOf(clients.older, { ...PLAIN, wasDone })).rejects.toMatchObject({
    response: { isUnwanted: true },
  });
});
