import assert from 'node:assert/strict';
import { test } from 'node:test';
import { keyOf } from '../hospital/keys.ts';
import { serveNorthfield } from '../testing/northfield.ts';

const HOSPITAL = 'Northfield General Hospital';
const OWEN = 'owen.pratt@example.org';
const TaskKey = keyOf('timeTask', 1);

const service = serveNorthfield('2027-03-10T11:30:00Z');

async function call(path: string, body?: object) {
  const answer = await service.ask(OWEN, path, { body });
  const text = await answer.text();
  return { status: answer.status, body: text ? JSON.parse(text) : undefined };
}

test('a punch is kept with its shift, once, and one of half past seven for seven isn’t late yet', async () => {
  const shift = { date: '2027-03-10', start: '07:00', end: '19:00' };
  service.steer.removeShifts(OWEN, HOSPITAL, shift.date);
  const ScheduleKey = service.steer.addShift(OWEN, HOSPITAL, shift);
  const entries = await call(`timeclock/tasks/${TaskKey}/entries?StartDateTime=now`);
  assert.equal(entries.body.Data[0].ScheduleKey, ScheduleKey);

  const StartDateTime = (await call('timeclock/now')).body.DateTimeUtc;
  const punch = { TaskKey, ScheduleKey, StartDateTime };
  const { body } = await call('timeclock/punches/clockin', punch);
  assert.equal(body.StartDateTime, StartDateTime);
  assert.equal((await call('timeclock/punches/clockin', punch)).status, 400);

  const key = body.TimePunchEventKey;
  const prompt = `timeclock/punches/gettimeclocknotepromptinfo?IsClockIn=true&TimePunchEventKey=${key}`;
  const { IsEarly, IsLate } = (await call(prompt)).body;
  // 11:30 UTC is 7:30 in New York.
  assert.deepEqual({ IsEarly, IsLate }, { IsEarly: false, IsLate: false });

  assert.equal((await call('timeclock/punches/clockout', {})).status, 204);
  assert.equal((await call('timeclock/punches/current')).status, 204);
  assert.equal(service.steer.punches(OWEN, HOSPITAL).length, 1);
});

test('a time that comes twice is asked about, and then means the one that was chosen', async () => {
  service.steer.reset({ clock: '2026-11-02T15:00:00Z' });
  const date = '2026-11-01';
  const ScheduleEntryKey = service.steer.addShift(OWEN, HOSPITAL, { date, start: '00:00' });
  const punch = {
    ScheduleEntryKey,
    TimeClockTaskKey: TaskKey,
    EffectiveStartDateTimeLocal: `${date}T01:30:00`,
    EffectiveEndDateTimeLocal: `${date}T08:00:00`,
  };
  const asked = await call('manageTimePunches/modifyTimePunch', punch);
  assert.deepEqual(asked.body.DstValidationErrors, {
    IsStartTimeAmbiguous: true,
    IsEndTimeAmbiguous: false,
  });

  const DstOptions = { StartDstSelection: 2, EndDstSelection: 0 };
  const saved = await call('manageTimePunches/modifyTimePunch', { ...punch, DstOptions });
  assert.equal(saved.body.Status, 'Success');
  const staff = keyOf('staff', 1);
  const list = `/managetimepunch/punches?ScheduleKey=${ScheduleEntryKey}&StaffMemberKey=${staff}`;
  const [item] = (await call(list.slice(1))).body.items;
  // After the change, half past one to eight are six and a half hours.
  assert.equal(`${item.durationHours}:${item.durationMinutes}`, '6:30');
});
