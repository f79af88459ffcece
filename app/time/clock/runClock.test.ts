import { waitFor } from '@testing-library/react';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { DozaraToast } from 'app/kit';
import type { AppStore } from 'app/root/store';
import { CompanyHeaderName, selectMyCompany } from 'app/session/companies';
import { navigationApi } from 'app/session/navItems';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, json, lookWithoutPauses, makeToken } from 'app/session/testSupport';
import { timeClockApi } from '../api';
import { transfer } from '../punching/punches';
import { getClockState, type ServiceMoment } from '../state';
import { pressClock } from './runClock';
import { followWhileShown } from './whereabouts';

const NOW = '2027-03-10T12:00:00Z' as ServiceMoment;
const NIGHT = {
  ScheduleKey: 'night',
  Date: '2027-03-10',
  Task: { TaskKey: 'icu', Abbreviation: 'ICU' },
};
const open = { TimePunchEventKey: 1, StartDateTime: NOW };
const NORTH = { companyKey: 'north' };
const CLOCK_IN = 'POST /timeclock/punches/clockin';

let store: AppStore;
beforeAll(lookWithoutPauses);
beforeEach(() => {
  store = openNorth();
  const features = [{ FeatureKey: FeatureKey.MobileLocationClockInAssociation, IsEnabled: true }];
  store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: features, meta: { requestId: 0 } });
  DozaraToast.closeAll();
});

const answers = {
  'GET /timeclock/punches/current': () => json(null),
  'GET /timeclock/now': () => json({ DateTimeUtc: NOW }),
  'GET /TimeClockLocation/FetchTimePunchClockInData': () =>
    json({ timeTasks: [{ taskKey: 'a/b', abbreviation: 'REG' }] }),
  'GET /timeclock/tasks/a%2Fb/entries': () => json({ Data: [NIGHT] }),
  [CLOCK_IN]: () => json(open),
};

const isAtRest = () => getClockState(store.getState()).at === 'rest';
const untilRest = async () => {
  while (!isAtRest()) await new Promise((resolve) => setTimeout(resolve, 20));
};

test('a clock-in counts from the service’s own time, whatever fails after it', async () => {
  const { callsTo } = answerCalls({
    ...answers,
    'GET /timeclock/punches/gettimeclocknotepromptinfo': () => json({}, 500),
  });
  store.dispatch(pressClock('clockIn'));
  store.dispatch(pressClock('clockIn'));
  await untilRest();
  const sent = callsTo(CLOCK_IN).map(({ body }) => JSON.parse(body ?? ''));
  expect(sent).toEqual([
    { CompanyKey: 'north', TaskKey: 'a/b', ScheduleKey: 'night', StartDateTime: NOW },
  ]);
  expect(DozaraToast.isActive('toastId')).toBe(true);
});

test.each([true, false])(
  'the only task clocks somebody in, though its name is missing (%s)',
  async (isOn) => {
    const features = [{ FeatureKey: FeatureKey.MobileLocationClockInAssociation, IsEnabled: isOn }];
    store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: features, meta: { requestId: 0 } });
    const { callsTo } = answerCalls({
      ...answers,
      'GET /TimeClockLocation/FetchTimePunchClockInData': () =>
        json({
          timeTasks: [{ taskKey: 'a/b', abbreviation: null }],
          allLocations: [{ locationKey: 'door', locationName: '' }],
        }),
      'GET /timeclock/tasks': () => json({ Data: [{ TaskKey: 'a/b', Abbreviation: '' }] }),
    });
    store.dispatch(pressClock('clockIn'));
    await untilRest();
    const sent = callsTo(CLOCK_IN).map(({ body }) => JSON.parse(body ?? ''));
    expect(sent).toMatchObject([{ TaskKey: 'a/b', ...(isOn && { LocationKey: 'door' }) }]);
  },
);

test.each([
  'GET /timeclock/now',
  'GET /timeclock/punches/current',
  'GET /TimeClockLocation/FetchTimePunchClockInData',
])('nothing is sent when %s fails, and the next press counts again', async (question) => {
  let status = 500;
  const { callsTo } = answerCalls({
    ...answers,
    [question]: () =>
      status === 200 ? answers[question as keyof typeof answers]() : json({}, status),
  });
  store.dispatch(pressClock('clockIn'));
  await untilRest();
  expect(callsTo(CLOCK_IN)).toHaveLength(0);

  status = 200;
  store.dispatch(pressClock('clockIn'));
  await untilRest();
  expect(callsTo(CLOCK_IN)).toHaveLength(1);
});

test.each([
  { by: 'the company', isApproved: (latitude: number) => latitude === 40, refusal: undefined },
  { by: 'the service', isApproved: () => true, refusal: { ...open, HasError: true } },
])('whoever was refused by $by and walks to the door is looked for anew', async (given) => {
  const location = {
    permission: 'granted',
    position: { latitude: 41, longitude: -74, accuracy: 9 },
  };
  globalThis.dozaraTwins = { answers: { location } };
  const leave = followWhileShown();
  const rights = {
    isTimeClockGeoVerificationRequired: true,
    isValidTimeClockGeoVerificationRequired: true,
  };
  const { callsTo } = answerCalls({
    ...answers,
    'GET /navigation': () => json(rights),
    'GET /timeclock/geoverify': ({ url }) =>
      json({ isGeoVerified: given.isApproved(Number(url.searchParams.get('Latitude'))) }),
    [CLOCK_IN]: () => json(given.refusal ?? open),
  });
  await store.dispatch(navigationApi.endpoints.navigationFetchNavigation.initiate(NORTH));
  store.dispatch(pressClock('clockIn'));
  await untilRest();

  location.position = { ...location.position, latitude: 40 };
  store.dispatch(pressClock('clockIn'));
  await untilRest();
  expect(JSON.parse(callsTo(CLOCK_IN).at(-1)?.body ?? '')).toMatchObject({ Latitude: 40 });
  leave();
});

test('a press belongs to its company, whatever is open by then, and so does what was found out for it', async () => {
  const [north, south] = [Promise.withResolvers<Response>(), Promise.withResolvers<Response>()];
  const moments = [north.promise, south.promise];
  const { calls, callsTo } = answerCalls({
    ...answers,
    'GET /timeclock/now': () => moments.shift() ?? json({ DateTimeUtc: NOW }),
  });
  const untilAsked = (times: number) =>
    waitFor(() => expect(callsTo('GET /timeclock/now')).toHaveLength(times));
  store.dispatch(pressClock('clockIn'));
  await untilAsked(1);
  store.dispatch(selectMyCompany({ CompanyKey: 'south' }));
  store.dispatch(pressClock('clockIn'));
  await untilAsked(2);

  const earlier = '2027-03-10T11:00:00Z';
  north.resolve(json({ DateTimeUtc: earlier }));
  await waitFor(() => expect(callsTo(CLOCK_IN)).toHaveLength(1));
  south.resolve(json({ DateTimeUtc: NOW }));
  await untilRest();
  const sent = callsTo(CLOCK_IN).map(({ body }) => JSON.parse(body ?? ''));
  expect(sent).toMatchObject([
    { CompanyKey: 'north', StartDateTime: earlier },
    { CompanyKey: 'south', StartDateTime: NOW },
  ]);
  for (const { url, body, headers } of calls) {
    const named = url.searchParams.get('CompanyKey') ?? JSON.parse(body || '{}').CompanyKey;
    if (named) expect(headers.get(CompanyHeaderName)).toBe(named);
  }
});

test('nobody is clocked in once they have signed out', async () => {
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { idToken: makeToken({ sub: 'ann' }) } });
  const { callsTo } = answerCalls({
    ...answers,
    'GET /timeclock/now'() {
      store.dispatch({ type: 'LOGOUT_FULFILLED' });
      return json({ DateTimeUtc: NOW });
    },
  });
  store.dispatch(pressClock('clockIn'));
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(callsTo(CLOCK_IN)).toHaveLength(0);
});

test('whoever opens another company while they clock in still learns that it was done', async () => {
  answerCalls({
    ...answers,
    [CLOCK_IN]() {
      store.dispatch(selectMyCompany({ CompanyKey: 'south' }));
      return json(open);
    },
  });
  store.dispatch(pressClock('clockIn'));
  await waitFor(() => expect(DozaraToast.isActive('toastId')).toBe(true));
});

test('a press that sent nothing, as another punch was on its way, never says that it was done', async () => {
  const { promise, resolve } = Promise.withResolvers<Response>();
  const { callsTo } = answerCalls({
    ...answers,
    'POST /timeclock/punches/transfer': () => promise,
  });
  const other = store.dispatch(transfer({ taskKey: 'b', startDateTime: NOW }));
  store.dispatch(pressClock('clockIn'));
  await untilRest();
  expect(callsTo(CLOCK_IN)).toHaveLength(0);
  expect(DozaraToast.isActive('toastId')).toBe(false);
  resolve(json({}, 400));
  await other;
});

test('a note after a clock-out belongs to the punch that was open then, not to one from hours ago', async () => {
  const [earlier, ended] = [open, { ...open, TimePunchEventKey: 2 }];
  const PROMPT = 'GET /timeclock/punches/gettimeclocknotepromptinfo';
  const CLOCK_OUT = 'POST /timeclock/punches/clockout';
  let current: object | null = earlier;
  const { callsTo } = answerCalls({
    ...answers,
    'GET /timeclock/punches/current': () => json(current),
    [CLOCK_OUT]() {
      current = null;
      return json({});
    },
  });
  await store.dispatch(timeClockApi.endpoints.timeClockGetCurrentPunch.initiate(NORTH));
  jest.useFakeTimers({ now: Date.now() + 3_600_000, advanceTimers: true });
  current = ended;
  store.dispatch(pressClock('clockOut'));
  await untilRest();
  jest.useRealTimers();
  expect(callsTo(PROMPT)[0]?.url.search).toMatch(/=2(&|$)/);
});
