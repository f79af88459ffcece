import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NOAH, NORTHFIELD, OWEN, PRIYA } from './support/names.ts';
import {
  CLAIM,
  claimAtOnce,
  day,
  MARCH,
  openContest,
  openMarch,
  selectAssignments,
} from './support/selfScheduling.ts';
import { seen } from './support/visible.ts';

test.use({ now: '2026-02-10T09:00:00-05:00' });

async function quickSelect(app: App, task: string) {
  await seen(app, 'SelfScheduling:Calendar:SelectTask').click();
  // The month behind the sheet may hold the same name.
  await app.page.getByRole('radio', { name: task }).click();
}

test('one tap on a day claims a shift, once, and only where one is free', async ({
  app,
  service,
}) => {
  service.addPeriod(NORTHFIELD, MARCH);
  const onDay = (date: string) => ({ date: `2026-03-${date}`, task: 'ICU D' });
  for (const date of ['13', '18', '29', '31']) {
    service.removeShifts(OWEN, NORTHFIELD, `2026-03-${date}`);
    service.setPlaces(NORTHFIELD, onDay(date), { free: 1 });
  }
  service.setPlaces(NORTHFIELD, onDay('17'), { free: 0 });
  await app.open();
  await app.signIn(OWEN);
  await openMarch(app);
  // It may lie over the last days, which can be pulled out from under it.
  await expect(app.text('Import your personal calendar to Dozara.')).toBeVisible();

  await expect(day(app, '20:NoOpens')).toBeVisible();
  await expect(day(app, '17')).toBeVisible();
  service.clearCalls();
  await quickSelect(app, 'ICU D');
  await expect(day(app, '17:NoOpens')).toBeVisible();
  const [asked] = service.calls({ path: 'selfscheduling/availability' });
  expect(asked?.query).toMatchObject({ StartTime: '7:00', EndTime: '19:00' });

  service.hold(CLAIM);
  await day(app, '31').dblclick();
  await expect(app.text('Confirming...')).toBeVisible();
  await app.takePicture('confirming');
  service.release();
  await app.hears('Assignment Confirmed');
  await expect(day(app, '31:NoOpens')).toContainText('ICU D7a-7p');
  await day(app, '31:NoOpens').click();
  await day(app, '17:NoOpens').click();
  expect(service.calls(CLAIM)).toHaveLength(1);

  service.takePlaces(NORTHFIELD, onDay('13'));
  await day(app, '13').click();
  await app.hears('Somebody else was quicker.');
  await expect(day(app, '13:NoOpens')).not.toContainText('ICU D');

  // It went through, but nobody heard of it in time.
  service.delay(CLAIM, 60_000);
  await day(app, '29').click();
  await expect(app.text('Confirming...')).toBeVisible();
  await app.page.clock.fastForward(15_000);
  await app.hears('Assignment Confirmed');
  await expect(day(app, '29:NoOpens')).toContainText('ICU D');
  await app.takePicture('claimed');

  await seen(app, 'SelfSchedulingCalendar:Back').click();
  await selectAssignments(app);
  await expect(seen(app, 'SelfScheduling:Calendar:SelectTask')).toBeVisible();
  await expect(day(app, '17')).toBeVisible();
});

test('what was granted shows at once, however slow the month is, and is claimed once', async ({
  app,
  service,
}) => {
  service.addPeriod(NORTHFIELD, MARCH);
  for (const date of ['10', '11']) {
    service.removeShifts(OWEN, NORTHFIELD, `2026-03-${date}`);
    service.setPlaces(NORTHFIELD, { date: `2026-03-${date}`, task: 'ICU D' }, { free: 3 });
  }
  await app.open();
  await app.signIn(OWEN);
  await openMarch(app);
  await quickSelect(app, 'ICU D');
  await expect(day(app, '20:NoOpens')).toBeVisible();
  service.hold({ path: 'selfscheduling/scheduleassignments' }, 'always');
  for (const [index, date] of ['10', '11', '10'].entries()) {
    await day(app, date).click();
    await expect(day(app, date)).toContainText('ICU D7a-7p');
    await expect(app.text('Confirming...')).toHaveCount(0);
    if (index < 2) await app.hears(`March ${date}, 2026`);
  }
  await app.takePicture('granted');
  expect(service.calls(CLAIM)).toHaveLength(2);
  service.release();
});

test('what could not be loaded is neither free nor lost', async ({ app, service }) => {
  service.addPeriod(NORTHFIELD, MARCH);
  app.expectError(/50\d/);
  service.answer({ path: 'selfscheduling/scheduleassignments' }, 500);
  service.answer({ path: 'selfscheduling/quickselectoptions' }, 503);
  await app.open();
  await app.signIn(OWEN);
  await openMarch(app);
  await expect(day(app, '2')).toContainText('?');
  await app.takePicture('failed');
  await app.page.getByRole('button', { name: 'Retry' }).click();
  await expect(day(app, '2')).not.toContainText('?');

  await seen(app, 'SelfScheduling:Calendar:SelectTask').click();
  await app.takePicture('no tasks');
  await app.page.getByRole('button', { name: 'Retry' }).click();
  await app.text('ICU D').click();

  service.answer(CLAIM, 403, { error: 'Self scheduling is closed for ICU.' });
  app.expectError(/403/);
  await day(app, '2').click();
  await expect(app.text('API Error (403)')).toBeVisible();
  await app.takePicture('closed');
});

test('three people tap the same day, which has two places: two have one, the third is told', async ({
  phoneOf,
  service,
}) => {
  const people = [OWEN, PRIYA, NOAH];
  openContest(service, { people, place: { date: '2026-03-10', task: 'ICU D' }, free: 2 });
  const phones = await Promise.all(people.map(phoneOf));
  for (const phone of phones) {
    await phone.text('Self Scheduling Period Open').click();
    await seen(phone, /^SelfScheduling:OpenPeriod/).click();
    await quickSelect(phone, 'ICU D');
    await expect(day(phone, '20:NoOpens')).toBeVisible();
  }

  const tap = (phone: App) => day(phone, '10').click();
  const granted = await claimAtOnce(service, phones, tap, (phone, isTheirs) =>
    expect(day(phone, '10:NoOpens')).toHaveText(isTheirs ? '10ICU D7a-7p' : '10'),
  );
  expect(granted).toBe(2);
});
