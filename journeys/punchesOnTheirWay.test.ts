import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { button, seen, shifts } from './support/visible.ts';

const DAY = '2026-03-10';
const LIST = 'managetimepunch/punches';
const SAVE = { path: 'managetimepunches/modifytimepunch' };

test.use({ now: `${DAY}T20:00:00-04:00` });

test.beforeEach(({ service }) => {
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  // Nobody has to choose one.
  service.changeTimeClock(NORTHFIELD, { places: [] });
});

async function openPunches(app: App) {
  await app.open();
  await app.signIn(OWEN);
  await shifts(app, DAY).click();
  await button(app, 'Manage Time Punches').click();
}

for (const { kind, status, isLate } of [
  { kind: 'a missing punch', status: 500, isLate: false },
  { kind: 'a missing punch', status: 504, isLate: true },
  { kind: 'a correction', status: 500, isLate: true },
  { kind: 'a correction', status: 504, isLate: true },
]) {
  const when = isLate ? 'a moment later' : 'all the same';
  test(`${kind} that fails with ${status}, and is saved ${when}, is never asked for again`, async ({
    app,
    service,
  }) => {
    const shift = { date: DAY, start: '07:00', end: '19:00' };
    const key = service.addShift(OWEN, NORTHFIELD, shift);
    if (kind === 'a correction') {
      const times = { start: `${DAY}T11:20:00Z`, end: `${DAY}T23:00:00Z` };
      service.addPunch(OWEN, NORTHFIELD, { shift: { key, date: DAY }, ...times });
    }
    function isLookedFor() {
      const paths = service.calls().map(({ path }) => path.toLowerCase());
      const sentAt = paths.indexOf(SAVE.path);
      return sentAt >= 0 && paths.lastIndexOf(LIST) > sentAt;
    }
    await openPunches(app);
    await seen(app, 'ManageTimePunches:Punch').click();
    await app.page.getByRole('textbox', { name: 'Note', exact: true }).fill('Badge left at home');

    service.lose(SAVE, 1, { status, isLate });
    await button(app, 'Submit').click();
    await expect.poll(isLookedFor, { message: 'The app looks whether it was saved' }).toBe(true);
    service.release();
    const told = await app.hears(/save|Dozara|try again/i);
    expect.soft(told).not.toContain('Please try again');
    if (!told.includes('Save Completed')) {
      if (await seen(app, 'Alert:Ok').isVisible()) await seen(app, 'Alert:Ok').click();
      await button(app, 'Submit').click();
    }
    await expect(app.text('Save Completed!')).toBeVisible();
    expect(service.calls(SAVE)).toHaveLength(1);
  });
}

test('a second try sends nothing while nobody knows what became of the first', async ({
  app,
  service,
}) => {
  service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '07:00', end: '19:00' });
  await openPunches(app);
  await seen(app, 'ManageTimePunches:Punch').click();
  service.lose(SAVE, 1, { isLate: true });
  for (const _try of ['first', 'second']) {
    await button(app, 'Submit').click();
    await app.hears(/No answer came/);
    await seen(app, 'Alert:Ok').click();
  }
  expect(service.calls(SAVE)).toHaveLength(1);
});

test('a night that is added has no end that nobody chose', async ({ app, service }) => {
  service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '19:00', end: '07:00' });
  await openPunches(app);
  await button(app, 'Add Time Punch').click();
  await seen(app, 'EditTimePunch:Out Date').click();
  await app.page
    .getByLabel(/March 11/)
    .filter({ visible: true })
    .click();
  await expect(seen(app, 'EditTimePunch:Out Date')).toContainText('3/11/2026');
  await expect(seen(app, 'EditTimePunch:Out Time')).toContainText(/7:00 am|Select/);
});
