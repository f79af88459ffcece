/*
 * Carries a trade of two shifts on the same day through its whole life on three phones: one nurse
 * proposes it, the colleague agrees, an administrator approves. Each step needs the one before it,
 * since the next phone finds the trade only once it has been passed on. In the end both nurses'
 * schedules, the history and the calls at the service are compared.
 */
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN, SAMUEL } from './support/names.ts';
import { seen, shifts } from './support/visible.ts';

const DAY = '2026-06-11';

const button = ({ page }: App, name: string | RegExp) => page.getByRole('button', { name });
/**
 * The part after the first comma is left open, so the same locator finds the trade whatever is
 * written there.
 */
const trade = (app: App) => button(app, /^2-Way Swap, .* from Maya Brooks to Owen Pratt/);

test('two nurses trade a night for a day: a colleague and an administrator agree', async ({
  phoneOf,
  service,
}) => {
  for (const [email, task] of [
    [MAYA, 'ICU N'],
    [OWEN, 'ICU D'],
  ] as const) {
    // Each nurse has just one shift on the day, so the crossed tasks at the end prove the trade.
    service.removeShifts(email, NORTHFIELD, DAY);
    service.addShift(email, NORTHFIELD, { date: DAY, task });
  }

  const maya = await phoneOf(MAYA);
  await maya.text(NORTHFIELD).click();
  await seen(maya, 'Tab:Swaps').click();
  await seen(maya, 'Swaps:Add').click();
  await shifts(maya, DAY).click();
  await button(maya, /Swap 2-Way/).click();
  await seen(maya, /^Swaps:SelectTwoWaySwapAssignment:/)
    .filter({ hasText: 'OPRA' })
    .first()
    .click();

  // In the cart it can still be looked over.
  await trade(maya).click();
  await maya.text('Add Note').click();
  await seen(maya, 'Alert:Prompt').fill('My son has his birthday');
  await maya.text('Add').last().click();
  await expect(maya.text('My son has his birthday')).toBeVisible();
  await maya.takePicture('swap in the cart');
  await seen(maya, 'Navigation:Back').click();
  await seen(maya, 'SwappingCart:Submit').dblclick();
  await maya.text('Close').click();

  const owen = await phoneOf(OWEN);
  await seen(owen, 'Tab:Swaps').click();
  await trade(owen).click();
  await expect(owen.text('Maya Brooks: My son has his birthday')).toBeVisible();
  await owen.takePicture('decision');
  await seen(owen, 'Swaps:SwapDetails:Approve').dblclick();
  // Once decided, the trade leaves the list of whoever decided it.
  await expect(trade(owen)).toHaveCount(0);

  const samuel = await phoneOf(SAMUEL);
  await seen(samuel, 'Tab:Swaps').click();
  await trade(samuel).click();
  await samuel.text('Approve Swap & Notify').click();
  await expect(trade(samuel)).toHaveCount(0);

  for (const [app, task] of [
    [maya, 'ICU D'],
    [owen, 'ICU N'],
  ] as const) {
    await seen(app, 'Tab:Home').click();
    // Home was opened before the trade was approved. Eight hours in the background, passed by
    // moving the clock, must make it show the new shift on return.
    await app.toBackground();
    await app.page.clock.fastForward('08:00:00');
    await app.toForeground();
    await expect(shifts(app, DAY)).toContainText(task);
  }
  await seen(owen, 'Tab:Swaps').click();
  await seen(owen, 'NavTab:SwapHistory').click();
  await expect(button(owen, /^2-Way Swap, Approved/)).toBeVisible();
  // Sending and the colleague's approval were tapped twice, yet each step may reach the service
  // once. The star stands for the part of the path that differs from trade to trade.
  for (const path of [
    'swap/submitSwapCart',
    'swap/staffApprove/*',
    'swap/adminApproveAndNotify/*',
  ]) {
    expect(service.calls({ path })).toHaveLength(1);
  }
});
