import assert from 'node:assert/strict';
import { test } from 'node:test';
import { keyOf } from '../../hospital/keys.ts';
import { NORTHFIELD, serveNorthfield } from '../../testing/northfield.ts';

const MAYA = 'maya.brooks@example.org';
const COMPANY = 'Northfield General Hospital';
/** 22:30 in New York, where nights began at 19:00. */
const CLOCK = '2027-03-10T03:30:00Z';

type Item = { date: string; key: string; staffKey: string; taskKey: string; isStruck: boolean };
type List = { items: Item[]; staff: Record<string, object>; tasks: Record<string, object> };

const service = serveNorthfield(CLOCK);

async function listOf(path: string, params: Record<string, string> = {}): Promise<List> {
  const query = new URLSearchParams({
    CompanyKey: NORTHFIELD,
    StartDate: '2027-03-09T00:00:00',
    EndDate: '2027-03-16T23:59:59',
    ScheduleListMode: '0',
    ...params,
  });
  const answer = await service.ask(MAYA, `${path}?${query}`);
  assert.equal(answer.status, 200);
  return (await answer.json()) as List;
}

test('people see their own shifts of both days and all between, or everybody’s', async () => {
  const own = await listOf('schedule');
  assert.deepEqual(
    new Set(own.items.map(({ staffKey }) => staffKey)),
    new Set(Object.keys(own.staff)),
  );
  assert.equal(Object.keys(own.staff).length, 1);

  const all = await listOf('schedule', { ScheduleListMode: '1' });
  const days = [...new Set(all.items.map(({ date }) => date))];
  assert.deepEqual(
    [days.length, days[0], days.at(-1)],
    [8, '2027-03-09T00:00:00', '2027-03-16T00:00:00'],
  );
  for (const { staffKey, taskKey } of all.items)
    assert.ok(all.staff[staffKey] && all.tasks[taskKey]);
});

test('what a scheduler changes shows at the next call', async () => {
  const day = '2027-03-12';
  const onDay = async () =>
    (await listOf('schedule')).items.filter(({ date }) => date.startsWith(day));

  service.steer.removeShifts(MAYA, COMPANY, day);
  assert.deepEqual(await onDay(), []);

  const key = service.steer.addShift(MAYA, COMPANY, { date: day, start: '19:00', end: '07:00' });
  service.steer.changeShifts(MAYA, COMPANY, day, { isStruck: true });
  assert.deepEqual(
    (await onDay()).map((item) => [item.key, item.isStruck]),
    [[key, true]],
  );
});

test('a link in real time shows who is on duty now, also since yesterday', async () => {
  const now = { StartDate: '2027-03-10T00:00:00', EndDate: '2027-03-10T23:59:59' };
  const last = service.steer.addShift(MAYA, COMPANY, {
    date: '2027-03-09',
    start: '20:00',
    end: '06:00',
  });
  const over = service.steer.addShift(MAYA, COMPANY, {
    date: '2027-03-09',
    start: '08:00',
    end: '16:00',
  });
  const link = { LinkKey: keyOf('link', 900), ScheduleListMode: '3', ...now };
  const keys = (await listOf('schedule/link', link)).items.map(({ key }) => key);
  assert.deepEqual([keys.includes(last), keys.includes(over)], [true, false]);
});

test('one entry opens with the people, hours and rights that belong to it', async () => {
  const [first] = (await listOf('schedule')).items;
  assert.ok(first);
  const query = new URLSearchParams({
    CompanyKey: NORTHFIELD,
    ScheduleEntryKey: first.key,
    Date: first.date,
  });
  const answer = await service.ask(MAYA, `schedule/entry?${query}`);
  const { item } = (await answer.json()) as { item: Record<string, unknown> };
  assert.deepEqual(
    [item.scheduleKey, item.date, item.currentUserIsStaffMember],
    [first.key, first.date, true],
  );
});
