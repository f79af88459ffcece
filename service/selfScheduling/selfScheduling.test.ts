import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { accounts } from '../accounts.ts';
import { keyOf } from '../hospital/keys.ts';
import { NoticeType } from '../notices/noticeBook.ts';
import { type Service, startService } from '../server.ts';
import { createBrowser, type Tokens } from '../testing/browser.ts';

const HOSPITAL = 'Northfield General Hospital';
const CompanyKey = keyOf('company', 1);
const MAYA = 'maya.brooks@example.org';
const MARCH = { start: '2026-03-01', end: '2026-03-31' };
const DAY = { date: '2026-03-10', task: 'ICU D' };

let service: Service;
const tokens = new Map<string, Tokens>();

before(async () => {
  service = await startService();
});
beforeEach(() => {
  service.steer.reset({ clock: '2026-02-10T15:00:00Z' });
});
after(() => service.close());

type Answer = Record<string, unknown> & { status: number; error?: string };
type Row = { taskKey: string; numerator: number; denominator: number; scheduleEntryKey?: string };

async function call(email: string, method: string, path: string, query: object): Promise<Answer> {
  const known = tokens.get(email) ?? (await createBrowser(service.url).signIn(email));
  tokens.set(email, known);
  const parameters = new URLSearchParams({ CompanyKey, ...query });
  const response = await fetch(`${service.url}/api/selfscheduling/${path}?${parameters}`, {
    method,
    headers: {
      Authorization: `Bearer ${known.access_token}`,
      'X-Dozara-CompanyKey': CompanyKey,
    },
  });
  return { ...(await response.json()), status: response.status };
}

/** What somebody sees of the ward's day, and can do there. */
function pageOf(email: string, period: string) {
  const ofPeriod = { SchedulePeriodKey: period };
  const change = { ScheduleViewKey: keyOf('scheduleView', 1), ScheduleViewPeriodKey: period };
  const day = async () => {
    const answer = await call(email, 'GET', 'plannedassignments', {
      ...ofPeriod,
      Date: 'Mar 10, 2026',
    });
    return answer.assignmentOptions as Row[];
  };
  return {
    day,
    option: async () => (await day())[0] as Row,
    claim: (TaskKey: string) =>
      call(email, 'POST', 'claim', { ...change, Date: DAY.date, TaskKey }),
    cancel: (ScheduleEntryKey = '') =>
      call(email, 'POST', 'cancel', { ...change, Date: DAY.date, ScheduleEntryKey }),
    hasRoom: async (query = {}) => {
      const answer = await call(email, 'GET', 'availability', { ...ofPeriod, ...query });
      return answer.items as Record<string, boolean>;
    },
    own: async () => {
      const query = { ScheduleViewPeriodKey: period };
      const answer = await call(email, 'GET', 'scheduleassignments', query);
      return answer.assignments as { date: string; taskKey: string; isPending: boolean }[];
    },
  };
}

const isThere = (email: string) =>
  accounts.some(
    (one) => one.email === email && one.places.some(({ company }) => company === HOSPITAL),
  );

test('ten people claim three places at once: three have them, seven are told', async () => {
  // A scheduler without shifts is on no schedule.
  const staff = accounts.filter(({ email }) => !email.startsWith('samuel'));
  const people = staff.map(({ email }) => email).slice(0, 10);
  for (const email of people) {
    if (!isThere(email)) service.steer.joinCompany(email, HOSPITAL);
    service.steer.changeRights(email, HOSPITAL, {
      isScheduledUser: true,
      isSelfSchedulingEnabled: true,
    });
    service.steer.removeShifts(email, HOSPITAL, DAY.date);
  }
  const period = service.steer.addPeriod(HOSPITAL, MARCH);
  service.steer.setPlaces(HOSPITAL, DAY, { free: 3 });
  const { taskKey, numerator } = await pageOf(MAYA, period).option();

  const answers = await Promise.all(people.map((email) => pageOf(email, period).claim(taskKey)));
  assert.deepEqual(new Set(answers.map(({ status }) => status)), new Set([200]));
  assert.equal(answers.filter(({ error }) => error === undefined).length, 3);

  for (const [index, email] of people.entries()) {
    const isHeld = answers[index]?.error === undefined;
    const option = await pageOf(email, period).option();
    assert.equal(option.numerator, numerator + 3);
    assert.equal(option.scheduleEntryKey !== undefined, isHeld);
    const own = (await pageOf(email, period).own()).filter(({ date }) => date.startsWith(DAY.date));
    assert.equal(own.length, isHeld ? 1 : 0);
  }
});

test('a day is full once its last place is taken, and free when one is given back', async () => {
  const period = service.steer.addPeriod(HOSPITAL, MARCH);
  service.steer.removeShifts(MAYA, HOSPITAL, DAY.date);
  const maya = pageOf(MAYA, period);
  const key = `${DAY.date}T00:00:00`;
  const first = await maya.hasRoom();
  assert.equal(Object.keys(first).length, 31);
  assert.equal(first['2026-03-20T00:00:00'], false);

  service.steer.setPlaces(HOSPITAL, DAY, { free: 1 });
  const { taskKey } = await maya.option();
  assert.equal((await maya.hasRoom({ TaskKey: taskKey }))[key], true);
  assert.deepEqual(await maya.claim(taskKey), { status: 200 });
  assert.equal((await maya.hasRoom({ TaskKey: taskKey }))[key], false);

  const { scheduleEntryKey } = await maya.option();
  assert.deepEqual(await maya.cancel(scheduleEntryKey), { status: 200 });
  assert.equal((await maya.hasRoom({ TaskKey: taskKey }))[key], true);
  assert.match((await maya.cancel(scheduleEntryKey)).error ?? '', /no longer/);
});

test('whoever comes too late, or has had enough, is refused', async () => {
  const period = service.steer.addPeriod(HOSPITAL, MARCH);
  service.steer.removeShifts(MAYA, HOSPITAL, DAY.date);
  const maya = pageOf(MAYA, period);
  service.steer.setPlaces(HOSPITAL, DAY, { free: 1 });
  const { taskKey } = await maya.option();
  service.steer.changeSelfScheduling(HOSPITAL, { mostPerPerson: 0 });
  assert.equal((await maya.claim(taskKey)).error, 'Limit reached');
  service.steer.takePlaces(HOSPITAL, DAY);
  assert.match((await maya.claim(taskKey)).error ?? '', /quicker/);
  service.steer.closePeriod(HOSPITAL, period);
  assert.equal((await maya.claim(taskKey)).status, 403);
});

test('people are told when a period opens and when it closes, not of how it was', async () => {
  const told = () =>
    service.steer
      .notices(MAYA, HOSPITAL)
      .filter(({ type }) => type >= NoticeType.selfSchedulingOpened)
      .map(({ type, about }) => [type, about?.SchedulePeriodKey]);
  assert.deepEqual(told(), []);
  const upcoming = service.steer
    .periods(HOSPITAL)
    .find(({ firstStage }) => firstStage === 'upcoming');
  const key = upcoming?.periodKey ?? '';
  service.steer.openPeriod(HOSPITAL, key);
  assert.deepEqual(told(), [[NoticeType.selfSchedulingOpened, key]]);
  service.steer.closePeriod(HOSPITAL, key);
  assert.deepEqual(told().at(-1), [NoticeType.selfSchedulingClosed, key]);
});

test('a large hospital answers for a whole month within a moment', async () => {
  service.steer.reset({ hospital: 'large', clock: '2026-02-10T15:00:00Z' });
  const [period] = service.steer.periods(HOSPITAL);
  const maya = pageOf(MAYA, period?.periodKey ?? '');
  await maya.day();
  const start = performance.now();
  assert.equal(Object.keys(await maya.hasRoom()).length, 31);
  assert.ok(performance.now() - start < 2000);
  service.steer.reset({ hospital: 'small' });
});
