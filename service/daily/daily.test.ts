import assert from 'node:assert/strict';
import { test } from 'node:test';
import { NORTHFIELD, serveNorthfield } from '../testing/northfield.ts';

const HOSPITAL = 'Northfield General Hospital';
const PRIYA = 'priya.nair@example.org';
/** A Wednesday. */
const DAY = '2027-03-10';

const service = serveNorthfield(`${DAY}T15:00:00Z`);

async function get(path: string, params: Record<string, string>, headers = {}) {
  const query = new URLSearchParams(params);
  const answer = await service.ask(PRIYA, `${path}?${query}`, { headers });
  assert.ok(answer.status < 300, `${path}: ${answer.status}`);
  return answer.status === 204 ? undefined : answer.json();
}

const patientIn = (record: { Fields: { Name?: string; Label?: string; Value: string }[] }) =>
  record.Fields.find(({ Name, Label }) => (Name ?? Label) === 'Patient')?.Value;

test('a case is the same in the schedule, in the day by person, and by itself', async () => {
  const [configuration] = await get('daily/fetchDailyConfigurations', { CompanyKey: NORTHFIELD });
  const day = await get('capacitySchedule', {
    CompanyKey: NORTHFIELD,
    DailyConfigurationKey: configuration.DailyConfigurationKey,
    Date: DAY,
  });
  const { items, tasks } = await get('schedule', {
    CompanyKey: NORTHFIELD,
    ...{ StartDate: DAY, EndDate: DAY, ScheduleListMode: '0' },
  });
  const encounters = items.filter(({ itemType }: { itemType: number }) => itemType === 2);
  assert.equal(encounters.length, 2);

  for (const { key, startTime, taskKey, staffKey } of encounters) {
    const inDay = day.staffEncounters.find(
      (one: { encounterKey: string; staffMemberKey: string }) =>
        one.encounterKey === key && one.staffMemberKey === staffKey,
    );
    const alone = await get('daily/getEncounterDetails', {
      companyKey: NORTHFIELD,
      encounterKey: key,
    });
    assert.deepEqual([inDay.startTimeLocal, alone.StartTimeLocal], [startTime, startTime]);
    assert.deepEqual([inDay.roomKey, alone.Room.Name], [taskKey, tasks[taskKey].name]);
  }
});

test('a patient’s name comes only with the header that asks for it', async () => {
  const team = { surgeon: PRIYA };
  const encounterKey = service.steer.addCase(HOSPITAL, { date: DAY, team, patient: 'Ida Moss' });
  const { dailyCaseKey = '' } =
    service.steer.cases(HOSPITAL, DAY).find((one) => one.encounterKey === encounterKey) ?? {};
  const named = { phiEnabled: 'true' };

  for (const [path, params] of [
    ['daily/getEncounterDetails', { companyKey: NORTHFIELD, encounterKey }],
    ['schedule/daily/case', { CompanyKey: NORTHFIELD, DailyCaseKey: dailyCaseKey }],
  ] as const) {
    assert.equal(patientIn(await get(path, params)), '******');
    assert.equal(patientIn(await get(path, params, named)), 'Ida Moss');
  }
});
