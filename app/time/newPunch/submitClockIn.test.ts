import 'app/main';
import { DismissibleAlert, DozaraToast } from 'app/kit';
import { type AppStore, configureStore } from 'app/root/store';
import { CompanyHeaderName, selectMyCompany } from 'app/session/companies';
import { navigationApi } from 'app/session/navItems';
import { navigate, reset } from 'app/session/navigation';
import { back, navigationSelectors } from 'app/session/place';
import { answerCalls, json, lookWithoutPauses } from 'app/session/testSupport';
import { toastID } from '../clockToasts';
import { leaveNotePage } from '../pages/leaveNotePage';
import { beginClockPress } from '../punching/clockPress';
import type { NewPunch, ServiceMoment } from '../state';
import { submitClockIn } from './submitClockIn';

const CLOCK_IN = 'POST /timeclock/punches/clockin';
const CURRENT = 'GET /timeclock/punches/current';
const PROMPT = 'GET /timeclock/punches/gettimeclocknotepromptinfo';

const NOW = '2027-03-10T12:00:00Z' as ServiceMoment;
const punch: NewPunch = { taskKey: 'regular', startDateTime: NOW };
const open = { TimePunchEventKey: 1, StartDateTime: NOW };
const rejected = { ...open, HasError: true, Errors: { GeoVerification: ['Too far away.'] } };
const late = { IsClockIn: true, IsEarly: false, IsLate: true, TimePunchEventKey: 1 };

let store: AppStore;
let north = '';
let openings = 0;
const company = (CompanyKey: string) => ({ CompanyKey, IanaTimeZone: 'America/New_York' });
const inView = () => navigationSelectors.getCurrentRouteName(store.getState());
const told = jest.spyOn(DismissibleAlert, 'ask');

beforeAll(lookWithoutPauses);

beforeEach(async () => {
  answerCalls({ 'GET /navigation': () => json({ isScheduledUser: true, isSwapEnabled: true }) });
  told.mockClear();
  DozaraToast.closeAll();
  store = configureStore().store;
  // After a lost answer the next clock-in at the same company only looks, for a minute.
  north = `north ${++openings}`;
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [company(north), company('south')] });
  store.dispatch(selectMyCompany({ CompanyKey: north }));
  const { initiate } = navigationApi.endpoints.navigationFetchNavigation;
  await store.dispatch(initiate({ companyKey: north }));
  await store.dispatch(reset('HomeMain', { key: null }));
  await store.dispatch(navigate('ClockInPage'));
});

const clockedIn = () => json(open);
const nobody = () => json(null);
const lost = () => json({}, 504);
const refused = () => json({ ModelState: { GeoVerification: ['Too far away.'] } }, 400);

test.each([
  { name: 'a punch', current: nobody, sent: 1, end: 'closed', route: 'HomeHome', isGood: true },
  {
    name: 'a late one',
    current: nobody,
    prompt: late,
    sent: 1,
    end: 'closed',
    route: 'NoteEntryPage',
  },
  {
    name: 'a refusal',
    current: nobody,
    answer: refused,
    sent: 1,
    end: 'open',
    alert: 'Clock In Error',
  },
  {
    name: 'a punch made at a terminal',
    current: clockedIn,
    sent: 0,
    end: 'closed',
    route: 'HomeHome',
    alert: 'Already Clocked In',
  },
  {
    name: 'the last try, which went through',
    current: clockedIn,
    wasUnsure: true,
    sent: 0,
    end: 'closed',
    route: 'HomeHome',
    isGood: true,
  },
  {
    name: 'a punch in place of one with errors',
    current: () => json(rejected),
    sent: 1,
    end: 'closed',
    route: 'HomeHome',
    isGood: true,
  },
  {
    name: 'the last try, which the service holds something against',
    current: () => json(rejected),
    wasUnsure: true,
    sent: 0,
    end: 'open',
    alert: 'Clock In Error',
  },
  {
    name: 'a service that can’t be asked',
    current: () => json({}, 500),
    wasUnsure: true,
    sent: 0,
    end: 'unsure',
    alert: 'No Answer',
  },
])('Submit ends with $name', async (given) => {
  const { wasUnsure = false, route = 'ClockInPage', isGood = false } = given;
  if (wasUnsure) {
    const looks = [nobody()];
    answerCalls({ [CURRENT]: () => looks.shift() ?? json({}, 500), [CLOCK_IN]: lost });
    expect(await store.dispatch(submitClockIn(punch, { wasUnsure: false }))).toBe('unsure');
    told.mockClear();
  }
  const { callsTo } = answerCalls({
    [CURRENT]: given.current,
    [CLOCK_IN]: given.answer ?? clockedIn,
    [PROMPT]: () => json(given.prompt ?? {}),
  });
  expect(await store.dispatch(submitClockIn(punch, { wasUnsure }))).toBe(given.end);
  expect(callsTo(CLOCK_IN)).toHaveLength(given.sent);
  expect(inView()).toBe(route);
  expect(DozaraToast.isActive(toastID)).toBe(isGood);
  expect(told.mock.calls.map(([title]) => title)).toEqual(given.alert ? [given.alert] : []);
});

test('whoever locks the phone meanwhile finds the page for the note behind the lock', async () => {
  answerCalls({
    [CURRENT]: nobody,
    async [CLOCK_IN]() {
      await store.dispatch(navigate('EnhancedSecurityPicker'));
      return json(open);
    },
    [PROMPT]: () => json(late),
  });
  await store.dispatch(submitClockIn(punch, { wasUnsure: false }));
  expect(inView()).toBe('EnhancedSecurityPicker');
  expect(navigationSelectors.getNavRouteBehindLock(store.getState())?.name).toBe('NoteEntryPage');
});

test.each([
  { when: 'before anything was sent', at: CURRENT },
  { when: 'while it was sent', at: CLOCK_IN },
])('another company, opened $when, gets neither punch nor question', async ({ at }) => {
  const answer = (route: string, body: unknown) => () => {
    if (route === at) store.dispatch(selectMyCompany({ CompanyKey: 'south' }));
    return json(body);
  };
  const { callsTo } = answerCalls({
    [CURRENT]: answer(CURRENT, null),
    [CLOCK_IN]: answer(CLOCK_IN, open),
  });
  await store.dispatch(submitClockIn(punch, { wasUnsure: false }));
  const asked = [...callsTo(CLOCK_IN), ...callsTo(PROMPT)];
  expect(asked.map(({ headers }) => headers.get(CompanyHeaderName))).toEqual([north, north]);
  expect(DozaraToast.isActive(toastID)).toBe(true);
  expect(told).not.toHaveBeenCalled();
});

test.each([
  { isClockIn: true, isTimePunchAttestationEnabled: true, to: 'ClockInPage' },
  { isClockIn: false, to: 'ClockInPage' },
  { isClockIn: false, isTimePunchAttestationEnabled: true, to: 'ClockOutPage' },
  {
    isClockIn: false,
    isTimePunchAttestationEnabled: true,
    toAttestation: true,
    to: 'ClockOutAttestation',
  },
  {
    isClockIn: false,
    isTimePunchAttestationEnabled: true,
    isElsewhere: true,
    to: 'ClockInPage',
    isLast: false,
  },
])('after a note comes $to', async (given) => {
  const { to, isElsewhere = false, isLast = to === 'ClockInPage', ...params } = given;
  await store.dispatch(navigate('NoteEntryPage'));
  const press = store.dispatch(beginClockPress());
  if (isElsewhere) store.dispatch(back());
  store.dispatch(leaveNotePage(press, { isEarly: true, timePunchEventKey: 1, ...params }));
  expect(inView()).toBe(to);
  // The last page says that all is done.
  expect(DozaraToast.isActive(toastID)).toBe(isLast);
});
