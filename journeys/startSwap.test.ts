import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { button, shifts } from './support/visible.ts';

const DAY = '2026-03-10';

test.use({ now: `${DAY}T05:00:00-04:00` });

const colleagues = ({ page }: App) =>
  page.getByTestId(/^Swaps:SelectStaff:/).filter({ visible: true });
const trades = ({ page }: App) =>
  page.getByTestId(/^Swaps:SelectTwoWaySwapAssignment:/).filter({ visible: true });
const cart = ({ page }: App) => page.getByTestId('Header:Swapping Cart').filter({ visible: true });

test('a shift is given to a colleague once, however often one taps', async ({ app, service }) => {
  const STAFF = { path: 'swap/skilledStaff' };
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '19:00', end: '07:00' });
  service.answer(STAFF, 500);
  await app.open();
  await app.signIn(OWEN);

  await shifts(app, DAY).click();
  await button(app, 'Swap').click();
  await button(app, /Swap 1-Way/).click();
  app.expectError(/500/);
  await button(app, 'Retry').click();
  await expect(app.text(/^TUE, MAR 10, 2026$/)).toBeVisible();
  await expect(colleagues(app).filter({ hasText: 'Not Assigned' }).first()).toBeVisible();
  await app.takePicture('colleagues');
  await colleagues(app).first().dblclick();
  await expect(cart(app)).toBeVisible();

  await app.page.goBack();
  await colleagues(app).nth(1).click();
  await expect(app.text('Assignment already selected for swap.')).toHaveCount(1);
  await app.text('See Cart').click();
  await expect(cart(app)).toBeVisible();

  await app.page.goBack();
  await app.page.getByRole('tab', { name: 'Swaps' }).click();
  await app.text('See Cart (1)').click();
  await expect(cart(app)).toBeVisible();
});

test('a shift is traded from the Swaps tab for one that nothing speaks against', async ({
  app,
  service,
}) => {
  const { page } = app;
  service.changeRights(OWEN, NORTHFIELD, { canToggleInvalidSwapOptions: true });
  await app.open();
  await app.signIn(OWEN);
  await page.getByRole('tab', { name: 'Swaps' }).click();
  await button(app, 'Add Swap').click();
  await page
    .getByTestId(/^Schedule:Select:OPRA/)
    .filter({ visible: true })
    .first()
    .click();
  await button(app, /Swap 2-Way/).click();

  await expect(trades(app).first()).toBeVisible();
  await expect(button(app, /with conflicts$/)).toHaveCount(0);
  await button(app, 'Load Earlier Dates').click();
  await expect.poll(() => service.calls({ path: 'swap/validate' })).toHaveLength(2);

  await page.getByTestId('SwapTwoWayTabBar:Alerts').click();
  await button(app, /with warnings$/)
    .first()
    .click();
  await expect(app.text(/unavailable due to/).first()).toBeVisible();
  await app.text('Close').click();
  await page.getByTestId('SwapTwoWayTabBar:Assignments').click();
  await trades(app).first().click();
  await expect(cart(app)).toBeVisible();
});
