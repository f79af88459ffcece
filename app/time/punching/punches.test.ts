import type { AppStore } from 'app/root/store';
import { CompanyHeaderName, selectMyCompany } from 'app/session/companies';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, json } from 'app/session/testSupport';
import { timeClockApi } from '../api';
import { getPunchOnItsWay, type NewPunch, type ServiceMoment } from '../state';
import { clockIn, clockOut, transfer } from './punches';

const NOW = '2027-03-10T12:00:00Z' as ServiceMoment;
const punch: NewPunch = { taskKey: 'regular', locationKey: 'door', startDateTime: NOW };
const open = { TimePunchEventKey: 1, StartDateTime: NOW };
const rejected = { ...open, HasError: true, Errors: { GeoVerification: ['Too far away.'] } };

const wait = globalThis.setTimeout;
let store: AppStore;
let companies = 0;
beforeEach(() => {
  // The service is looked at again after seconds.
  const hurry = (run: () => void, ms = 0) => wait(run, ms / 100);
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(hurry as typeof setTimeout);
  // After a lost answer the next clock-in at the same company only looks, for a minute.
  store = openNorth({ CompanyKey: `north ${++companies}` });
});

const lost = () => new Response('', { status: 504 });
const refused = (ModelState: object) => () => json({ ModelState }, 400);

test('the second of two taps sends nothing, whatever it is for', async () => {
  const { callsTo } = answerCalls({ 'POST /timeclock/punches/clockin': () => json(open) });
  const first = store.dispatch(clockIn(punch));
  expect(getPunchOnItsWay(store.getState())).toBe('clockIn');
  expect(await store.dispatch(clockIn(punch))).toBeUndefined();
  expect(await store.dispatch(clockOut())).toBeUndefined();

  expect(await first).toEqual({ end: 'done', answer: open });
  expect(getPunchOnItsWay(store.getState())).toBeUndefined();
  expect(callsTo('POST /timeclock/punches/clockin')).toHaveLength(1);
  expect(callsTo('POST /timeclock/punches/clockout')).toHaveLength(0);
});

test.each([
  ['a clock-in that went through', clockIn(punch), open, { end: 'done', answer: open }],
  ['one that may still come', clockIn(punch), null, { end: 'unknown' }],
  ['one that the service holds something against', clockIn(punch), rejected, { end: 'refused' }],
  ['a clock-out that went through', clockOut(), null, { end: 'done' }],
  ['one that left the punch open', clockOut(), open, { end: 'unknown' }],
])('after a lost answer the service is asked: %s', async (_, act, current, outcome) => {
  const { callsTo } = answerCalls({
    'POST /timeclock/punches/clockin': lost,
    'POST /timeclock/punches/clockout': lost,
    'GET /timeclock/punches/current': () => json(current),
  });
  expect(await store.dispatch(act)).toMatchObject(outcome);
  const sent = [
    callsTo('POST /timeclock/punches/clockin'),
    callsTo('POST /timeclock/punches/clockout'),
  ];
  expect(sent.flat()).toHaveLength(1);
});

test.each(['{}', '{"Message":"An error has occurred."}', 'busy'])(
  '"200 OK" with %s is no punch, nor says that there is none',
  async (text) => {
    const failing = () => new Response(text);
    answerCalls({
      'POST /timeclock/punches/clockin': failing,
      'GET /timeclock/punches/current': failing,
    });
    expect(await store.dispatch(clockIn(punch))).toMatchObject({ end: 'unknown' });
  },
);

test.each([
  ['a clock-out', clockOut(), open, 'refused'],
  ['a clock-out', clockOut(), null, 'done'],
  [
    'a clock-out before an older punch',
    clockOut({}, { ...open, TimePunchEventKey: 2 }),
    open,
    'done',
  ],
  ['a transfer', transfer(punch), open, 'unknown'],
])('"200 OK" alone does not end %s', async (_, act, current, end) => {
  answerCalls({
    'POST /timeclock/punches/clockout': () => json({}),
    'POST /timeclock/punches/transfer': () => json({}),
    'GET /timeclock/punches/current': () => json(current),
    'GET /TimeClockLocation/FetchCurrentTimePunch': () =>
      json({ startDateTime: NOW, task: { taskKey: 'another' } }),
  });
  expect(await store.dispatch(act)).toMatchObject({ end });
});

test('a clock-in is looked for at its own company, also from another one', async () => {
  const { callsTo } = answerCalls({
    'POST /timeclock/punches/clockin'() {
      store.dispatch(selectMyCompany({ CompanyKey: 'south' }));
      return lost();
    },
    'GET /timeclock/punches/current': () => json(open),
  });
  expect(await store.dispatch(clockIn(punch))).toMatchObject({ end: 'done' });
  const [look] = callsTo('GET /timeclock/punches/current');
  expect(look?.headers.get(CompanyHeaderName)).toBe(`north ${companies}`);
});

test('what is held against an old punch is not what became of the new one', async () => {
  answerCalls({
    'POST /timeclock/punches/clockin': lost,
    'GET /timeclock/punches/current': () => json(rejected),
  });
  const companyKey = `north ${companies}`;
  await store.dispatch(timeClockApi.endpoints.timeClockGetCurrentPunch.initiate({ companyKey }));
  expect(await store.dispatch(clockIn(punch))).toMatchObject({ end: 'unknown' });
});

test.each([
  ['in the service’s own words', refused({ GeoVerification: ['Too far away.'] })],
  ['also when it has kept the punch', () => json(rejected)],
])('a refusal says why, %s', async (_, answer) => {
  answerCalls({ 'POST /timeclock/punches/clockin': answer });
  const outcome = await store.dispatch(clockIn(punch));
  expect(outcome).toMatchObject({ end: 'refused', reason: 'Too far away.' });
});

test('a transfer that the service holds something against is none', async () => {
  const { callsTo } = answerCalls({
    'POST /timeclock/punches/transfer': () => json({ HasError: true }),
  });
  const given = { ...punch, scheduleKey: 'night' };
  const door = { latitude: 40, longitude: -74, accuracy: 10 };
  expect(await store.dispatch(transfer(given, door))).toMatchObject({ end: 'refused' });
  const { accuracy: accuracyInMeters, ...place } = door;
  const [sent] = callsTo('POST /timeclock/punches/transfer').map(({ body }) => JSON.parse(body));
  expect(sent).toMatchObject({ ...given, ...place, accuracyInMeters });
});

test.each([
  ['the new place', 'door', 'done'],
  ['the old one, where it may still come', 'gate', 'unknown'],
])('a transfer without an answer is looked up: at %s', async (_, locationKey, end) => {
  answerCalls({
    'POST /timeclock/punches/transfer': lost,
    'GET /timeclock/punches/current': () => json(open),
    'GET /TimeClockLocation/FetchCurrentTimePunch': () =>
      json({ startDateTime: NOW, task: { taskKey: 'regular' }, location: { locationKey } }),
  });
  expect(await store.dispatch(transfer(punch))).toMatchObject({ end });
});
