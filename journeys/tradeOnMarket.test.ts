/*
 * Plays a trade on the shift market with two phones against one service: one nurse finds a posted
 * shift by its day and offers a shift of their own, the other accepts, and both schedules have to
 * show the result. The posted shift and the two that can be offered are set up first, on days
 * cleared for both nurses. Many taps are doubled, and the counts at the end show whether that
 * caused a second call.
 */
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { buttonWith, seen, shifts } from './support/visible.ts';

const DAYS = ['2026-06-17', '2026-06-13', '2026-06-15'] as const;
/**
 * Named by position, not by date: the posted shift is on the 17th, the two that can be offered are
 * on the 13th and the 15th.
 */
const [POSTED, FIRST, SECOND] = DAYS;
const APPLY = { path: 'swap/swapMarket/staffApplyForShift' };
const CHOOSE = { path: 'swapMarket/approveTwoWay' };

const day = ({ page }: App, name: RegExp) =>
  page.getByRole('gridcell', { name }).filter({ visible: true });
const ownShifts = (app: App) => seen(app, /^Swaps:SelectTwoWaySwapAssignment:/);

test('a shift on offer is found by its day, traded for the one that was tapped last, and stands on both schedules', async ({
  phoneOf,
  service,
}) => {
  for (const date of DAYS) {
    // Clears all three days for both, so that the shifts seen at the end can only come from the
    // trade.
    for (const email of [MAYA, OWEN]) service.removeShifts(email, NORTHFIELD, date);
  }
  const shift = {
    date: POSTED,
    key: service.addShift(MAYA, NORTHFIELD, { date: POSTED, task: 'ED D' }),
  };
  for (const [date, task] of [
    [FIRST, 'ED N'],
    [SECOND, 'ED L'],
  ] as const) {
    service.addShift(OWEN, NORTHFIELD, { date, task });
  }
  service.postShift(NORTHFIELD, shift, { swapType: 1 });

  const owen = await phoneOf(OWEN);
  await seen(owen, 'Tab:Schedules').click();
  await buttonWith(owen, 'Available Shifts').first().click();
  await buttonWith(owen, /month/i).click();
  await day(owen, /June 17/).click();
  const posted = buttonWith(owen, /ED D.*MBRO/);
  await expect(posted).toBeInViewport();
  await owen.takePicture('market from that day on');
  await posted.click();
  await seen(owen, 'Navigation:Back').click();
  // The way back from the details must return to the same day, not to the top of the market.
  await expect(posted).toBeInViewport();
  await posted.click();
  await owen.text('Select Swap (2-Way)').click();
  await ownShifts(owen).filter({ hasText: 'ED N' }).click();
  // The first choice, ED N, is left again. Only ED L, tapped afterwards, may end up in the cart.
  await owen.page.goBack();
  await ownShifts(owen).filter({ hasText: 'ED L' }).dblclick();
  await expect(owen.text('ED N')).toHaveCount(0);
  await expect(seen(owen, /^SwapCartCard:/)).toContainText('Owen PrattCredit: 12');
  await seen(owen, 'SwappingCart:Submit').dblclick();
  await expect(seen(owen, 'NavTab:SwapMarketHistory')).toBeVisible();

  const maya = await phoneOf(MAYA);
  await maya.text(NORTHFIELD).click();
  await seen(maya, 'Tab:Schedules').click();
  await maya.text('Available Shifts With My Schedule').click();
  await seen(maya, 'NavTab:SwapMarketActionNeeded').click();
  await buttonWith(maya, /ED D/).click();
  await maya.text('Review Swap Offers').click();
  await buttonWith(maya, /from Owen Pratt/).dblclick();
  await maya.takePicture('offer');
  await seen(maya, 'SwappingCart:Submit').dblclick();
  await expect(maya.text(/^No Available Shifts/)).toBeVisible();

  await seen(owen, 'Tab:Home').click();
  await expect(shifts(owen, POSTED)).toContainText('ED D');
  await seen(maya, 'Tab:Home').click();
  // The wheel scrolls what lies under the pointer, so the pointer has to be over the list first.
  await shifts(maya).first().hover();
  await maya.page.mouse.wheel(0, 500);
  await expect(shifts(maya, SECOND)).toContainText('ED L');
  // One application and one approval, although both were submitted with a double tap.
  for (const call of [APPLY, CHOOSE]) expect(service.calls(call)).toHaveLength(1);
});
