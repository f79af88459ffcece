import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { buttonWith, seen } from './support/visible.ts';

const POSTED = '2026-06-24';

const shiftOn = (app: App, day: string) => buttonWith(app, new RegExp(`^6/${day}/2026`)).first();

async function filterByStaff(app: App, name: string | RegExp) {
  await seen(app, 'Swaps:Filter').click();
  await app.page.getByText('Staff', { exact: true }).filter({ visible: true }).click();
  await app.text(name).click();
  await app.text('Apply').click();
  await buttonWith(app, 'Apply Filters').click();
  await expect(app.text('Filtering Enabled')).toBeVisible();
}

test('what another filter leaves of the shifts on offer begins with the first of them', async ({
  app,
  service,
}) => {
  service.removeShifts(MAYA, NORTHFIELD, POSTED);
  const shift = { date: POSTED, key: service.addShift(MAYA, NORTHFIELD, { date: POSTED }) };
  service.postShift(NORTHFIELD, shift);
  await app.open();
  await app.signIn(OWEN);
  await seen(app, 'Tab:Schedules').click();
  await buttonWith(app, 'Available Shifts').first().click();
  await expect(shiftOn(app, '10')).toBeInViewport();

  await filterByStaff(app, 'Maya Brooks');
  await expect(shiftOn(app, '24')).toBeInViewport();
  await buttonWith(app, /close/i).click();
  await expect(shiftOn(app, '10')).toBeInViewport();

  await shiftOn(app, '10').hover();
  await app.page.mouse.wheel(0, 1500);
  await expect(shiftOn(app, '10')).not.toBeInViewport();
  await filterByStaff(app, /open shift/i);
  await expect(shiftOn(app, '10')).toBeInViewport();
});
