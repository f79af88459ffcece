import { waitFor } from '@testing-library/react';
import { DozaraDate } from 'app/foundation/dates';
import { DismissibleAlert, DozaraToast } from 'app/kit';
import { CompanyHeaderName, selectMyCompany } from 'app/session/companies';
import { navigate, push } from 'app/session/navigation';
import { navigationSelectors, type RouteParams } from 'app/session/place';
import { answerCalls, type Call, json } from 'app/session/testSupport';
import { selfschedulingApi } from '../api';
import { openSelfSchedulingPeriod } from '../periods/openPeriod';
import { selfSchedulingSelectors } from '../state';
import { MARCH, openMarch } from '../testPeriod';
import { cancelAssignment, claimAssignment } from './claimAssignment';

const CLAIM = 'POST /selfscheduling/claim';
const CANCEL = 'POST /selfscheduling/cancel';
const DAY = 'GET /selfscheduling/plannedassignments';
const PERIODS = 'GET /selfscheduling/scheduleperiods';

type SplitParams = RouteParams['HomeSwapSplitShift'];

const day = new DozaraDate('2026-03-10');
const taskOf = (taskKey: string) => ({ taskKey, name: taskKey, abbreviation: taskKey });
const night = { task: taskOf('night'), startTime: '2026-03-10T19:00:00', endTime: '07:00:00' };
const claim = claimAssignment(day, night);
const cancel = cancelAssignment(day, 'entry', night);

const { getRunningClaim } = selfSchedulingSelectors;
const lost = () => new Response('', { status: 504 });
const held = {
  taskKey: 'night',
  startDateTime: '2026-03-10T19:00:00',
  endDateTime: '2026-03-11T07:00:00',
  scheduleEntryKey: 'entry',
};
const dayWith = (...assignmentOptions: (object | null)[]) => json({ assignmentOptions, tasks: {} });

const show = jest.spyOn(DozaraToast, 'show');
const ask = jest.spyOn(DismissibleAlert, 'ask').mockResolvedValue('ok');
beforeEach(() => {
  show.mockClear();
  ask.mockClear();
});
afterEach(() => jest.useRealTimers());
const told = () => show.mock.calls.map(([toast]) => toast.title);

test('all of a claim is in its address, with times as the clock shows them', async () => {
  const store = await openMarch();
  const { callsTo } = answerCalls({ [CLAIM]: () => json({}) });
  expect(await store.dispatch(claim)).toBe('granted');
  await store.dispatch(claimAssignment(day, { task: taskOf('any time') }));

  const [timed, untimed] = callsTo(CLAIM);
  expect(timed?.body).toBe('');
  expect(Object.fromEntries(timed?.url.searchParams ?? [])).toEqual({
    CompanyKey: 'north',
    ScheduleViewKey: 'icu',
    ScheduleViewPeriodKey: 'march',
    Date: '2026-03-10',
    TaskKey: 'night',
    StartTime: '19:00',
    EndTime: '7:00',
  });
  expect([...(untimed?.url.searchParams.keys() ?? [])]).not.toContain('StartTime');
});

test('a month with a damaged record shows what was claimed all the same', async () => {
  const store = await openMarch();
  answerCalls({
    'GET /selfscheduling/scheduleassignments': () => json({ assignments: [null, {}], tasks: {} }),
    [CLAIM]: () => json({}),
  });
  const month = selfschedulingApi.endpoints.selfSchedulingFetchScheduleAssignments.initiate({
    companyKey: 'north',
    scheduleViewPeriodKey: 'march',
  });
  await store.dispatch(month);
  expect(await store.dispatch(claim)).toBe('granted');
  const { data } = await store.dispatch(month);
  expect(data?.assignments).toContainEqual(expect.objectContaining({ taskKey: 'night' }));
});

test('what was given back isn’t swapped on another tab', async () => {
  const store = await openMarch();
  answerCalls({ [CANCEL]: () => json({}) });
  const scheduleEntry = { ScheduleKey: 'entry', Date: '2026-03-10', Task: { TaskKey: 'night' } };
  await store.dispatch(push('HomeSwapSplitShift', { params: { scheduleEntry } as SplitParams }));
  const isOpen = () =>
    navigationSelectors.getOpenRoutes(store.getState()).some(({ name }) => /Split/.test(name));
  expect(isOpen()).toBe(true);
  await store.dispatch(navigate('Schedule'));
  expect(await store.dispatch(cancel)).toBe('granted');
  expect(isOpen()).toBe(false);
});

test('while one runs, nothing else is claimed or given back', async () => {
  const store = await openMarch();
  const { calls } = answerCalls({ [CLAIM]: () => json({}) });
  const first = store.dispatch(claim);
  expect(getRunningClaim(store.getState())).toBeDefined();
  expect(await store.dispatch(claim)).toBeUndefined();
  expect(await store.dispatch(cancel)).toBeUndefined();

  expect(await first).toBe('granted');
  expect(getRunningClaim(store.getState())).toBeUndefined();
  expect(calls.filter(({ route }) => [CLAIM, CANCEL].includes(route))).toHaveLength(1);
  expect(told()).toEqual(['Assignment Confirmed']);
});

const AT = 'SelfSchedulingCalendar';

test.each([
  [
    'with "200 OK"',
    json({ error: 'Limit reached' }),
    'March 10, 2026: Limit reached',
    undefined,
    AT,
  ],
  [
    'by a closed period',
    json({ error: 'Closed' }, 403),
    'Closed',
    /^API Error \(403\): March 10, 2026: Closed$/,
    undefined,
  ],
  ['as gone', json({}, 404), 'Self Scheduling Unavailable', undefined, undefined],
  ['by somebody quicker', json({}, 409), 'Assignment Unavailable', undefined, AT],
  [
    'without a reason',
    json({}, 400),
    'Assignment Unavailable',
    /^API Error \(400\): March 10, 2026: Assignment Unavailable\. Dozara didn't accept this/,
    AT,
  ],
])('refused %s', async (_, answer, toast, alert, route) => {
  const store = await openMarch();
  const { callsTo } = answerCalls({
    [CLAIM]: () => answer.clone(),
    [PERIODS]: () => json({ items: [] }),
  });
  expect(await store.dispatch(claim)).toBe('refused');
  expect(told()).toEqual([toast]);
  const alerts = ask.mock.calls.map(([title, description]) => `${title}: ${description}`);
  expect(alerts).toEqual(alert ? [expect.stringMatching(alert)] : []);

  const inView = navigationSelectors.getCurrentRouteName(store.getState());
  if (route) expect(inView).toBe(route);
  else expect(inView).not.toBe(AT);
  await waitFor(() => expect(callsTo(PERIODS)).toHaveLength(route ? 0 : 1));
});

test.each([
  ['a claim that the day shows', claim, () => dayWith(held), 'granted', 'Assignment Confirmed'],
  ['a claim that it lacks', claim, () => dayWith({ ...held, scheduleEntryKey: null }), 'lost'],
  [
    'a claim of another shift of the same task',
    claim,
    () => dayWith({ ...held, startDateTime: '2026-03-10T23:00:00' }),
    'lost',
  ],
  [
    'a claim of a longer shift',
    claim,
    () => dayWith({ ...held, endDateTime: '2026-03-10T23:00:00' }),
    'lost',
  ],
  ['a removal that the day shows', cancel, () => dayWith(), 'granted', 'Assignment Removed'],
  ['a removal that it lacks', cancel, () => dayWith(held), 'lost'],
  ['a removal from a day that isn’t whole', cancel, () => dayWith(null), 'lost'],
  ['a claim when nothing is answered', claim, lost, 'lost'],
])('after a lost answer the day is asked: %s', async (_, act, answer, end, toast = 'No Answer') => {
  const store = await openMarch();
  const { callsTo } = answerCalls({ [CLAIM]: lost, [CANCEL]: lost, [DAY]: answer });
  expect(await store.dispatch(act)).toBe(end);
  expect(callsTo(DAY)).toHaveLength(1);
  expect(told()).toEqual([toast]);
});

test('nobody waits longer than fifteen seconds for the service', async () => {
  const store = await openMarch();
  jest.useFakeTimers();
  const { callsTo } = answerCalls({ [CLAIM]: () => new Promise(() => {}), [DAY]: lost });
  const end = store.dispatch(claim);
  await jest.advanceTimersByTimeAsync(14_900);
  expect(callsTo(DAY)).toHaveLength(0);
  expect(getRunningClaim(store.getState())).toBeDefined();
  await jest.advanceTimersByTimeAsync(200);
  expect(await end).toBe('lost');
  expect(callsTo(CLAIM)[0]?.signal.aborted).toBe(true);
});

test.each([
  ['a claim', claim, () => json({})],
  ['a closed period', claim, () => json({ error: 'Closed' }, 403)],
  ['a lost removal', cancel, lost],
])('%s of the company that was left changes nothing in the next one', async (_, act, answer) => {
  const store = await openMarch();
  const leave = () => {
    store.dispatch(selectMyCompany({ CompanyKey: 'south' }));
    return answer();
  };
  // The next company's day has no such shift: that proves no removal.
  const dayOf = ({ headers }: Call) =>
    headers.get(CompanyHeaderName) === 'north' ? dayWith(held) : dayWith();
  const { callsTo } = answerCalls({ [CLAIM]: leave, [CANCEL]: leave, [DAY]: dayOf });
  const end = await store.dispatch(act);
  expect(store.getState().selfScheduling.claim).toBeUndefined();
  if (act === cancel) expect(end).toBe('lost');
  expect(callsTo(PERIODS)).toHaveLength(0);
});

test('a closed period sends nobody away from another one that they have opened since', async () => {
  const store = await openMarch();
  answerCalls({
    [PERIODS]: () => json({ items: [] }),
    [CLAIM]() {
      store.dispatch(openSelfSchedulingPeriod({ ...MARCH, key: 'april' }));
      return json({ error: 'Closed' }, 403);
    },
  });
  expect(await store.dispatch(claim)).toBe('refused');
  expect(navigationSelectors.getCurrentRouteName(store.getState())).toBe(AT);
});

test('whoever has the phone after a sign-out is told nothing', async () => {
  const store = await openMarch();
  store.dispatch({ type: 'FETCH_CURRENT_USER_FULFILLED', payload: { UserKey: 'owen' } });
  answerCalls({
    [CLAIM]() {
      store.dispatch({ type: 'LOGOUT_FULFILLED' });
      return json({});
    },
  });
  await expect(store.dispatch(claim)).rejects.toMatchObject({ response: { isUnwanted: true } });
  expect(told()).toEqual([]);
});
