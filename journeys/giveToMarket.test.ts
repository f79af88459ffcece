import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NOAH, NORTHFIELD, OWEN, SAMUEL } from './support/names.ts';
import { buttonWith, seen, shifts } from './support/visible.ts';

const DAY = '2026-06-11';
const POST = { path: 'swap/swapMarketCreate' };
const APPLY = { path: 'swap/swapMarket/staffApplyForShift' };

test.beforeEach(({ service }) => {
  for (const email of [MAYA, OWEN]) service.removeShifts(email, NORTHFIELD, DAY);
});

async function openMarket(app: App) {
  await seen(app, 'Tab:Schedules').click();
  await app.text('Available Shifts With My Schedule').click();
}

test('a shift is posted by one, wanted by another, given away by a third, and stands on the right schedule', async ({
  phoneOf,
  service,
}) => {
  service.addShift(MAYA, NORTHFIELD, { date: DAY, task: 'ICU D' });
  const maya = await phoneOf(MAYA);
  await maya.text(NORTHFIELD).click();
  await shifts(maya, DAY).click();
  await buttonWith(maya, /^Send to Available Shifts/).click();
  await buttonWith(maya, /^Send 1-Way/).click();
  await maya.page.getByRole('textbox', { name: 'Add Note' }).fill('Any day');
  await maya.takePicture('note');
  service.answer(POST, 200, { Data: [{ ValidationStatus: { Key: 1 } }] });
  await buttonWith(maya, 'Submit').click();
  await expect(maya.text('This task cannot be sent to Available Shifts')).toBeVisible();
  await seen(maya, 'Alert:Ok').click();
  await buttonWith(maya, 'Submit').dblclick();
  await expect(shifts(maya, DAY)).toBeVisible();
  expect(service.calls(POST).map(({ body }) => body)).toMatchObject([
    { SwapMarketSwapType: 0, SwapMarketItemCreates: [{ Note: 'Any day' }] },
    { SwapMarketSwapType: 0, SwapMarketItemCreates: [{ Note: 'Any day' }] },
  ]);

  const owen = await phoneOf(OWEN);
  await openMarket(owen);
  await shifts(owen, DAY).filter({ hasText: 'MBRO' }).click();
  await expect(owen.text('Maya Brooks: Any day')).toBeAttached();
  await buttonWith(owen, 'Apply for Shift').dblclick();
  await seen(owen, 'SwappingCart:Submit').dblclick();
  await expect(buttonWith(owen, /ICU D/)).toBeVisible();
  expect(service.calls(APPLY)).toHaveLength(1);

  const samuel = await phoneOf(SAMUEL);
  await openMarket(samuel);
  await seen(samuel, 'NavTab:SwapMarketActionNeeded').click();
  await buttonWith(samuel, /ICU D/).click();
  await buttonWith(samuel, 'Select Staff').click();
  await expect(buttonWith(samuel, 'Select Staff: Owen Pratt')).toBeVisible();
  await samuel.takePicture('staff');
  await buttonWith(samuel, 'Select Staff: Owen Pratt').click();
  await buttonWith(samuel, 'Submit Swap Offer').click();
  await samuel.text(/^Submit$/).click();
  await expect(samuel.text(/^No Available Shifts/)).toBeVisible();

  await seen(owen, 'Tab:Home').click();
  await expect(shifts(owen, DAY)).toContainText('ICU D');
  for (const tab of ['Tab:Requests', 'Tab:Home']) await seen(maya, tab).click();
  await expect(shifts(maya, DAY)).toHaveCount(0);
});

test('whoever comes too late is told, and an application that got no answer is sent as the same one', async ({
  phoneOf,
  service,
}) => {
  const shift = {
    date: DAY,
    key: service.addShift(MAYA, NORTHFIELD, { date: DAY, task: 'OR D' }),
  };
  const item = service.postShift(NORTHFIELD, shift);
  const owen = await phoneOf(OWEN);
  await openMarket(owen);
  await shifts(owen, DAY).filter({ hasText: 'MBRO' }).click();
  await buttonWith(owen, 'Pick Up Shift').click();

  service.answer(APPLY, 504);
  await seen(owen, 'SwappingCart:Submit').click();
  await expect(owen.text(/^No answer came/)).toBeVisible();
  await seen(owen, 'Alert:Ok').click();
  // Until then the first may still arrive.
  await owen.page.clock.fastForward('01:00');

  service.takePosted(NORTHFIELD, item, NOAH);
  await seen(owen, 'SwappingCart:Submit').click();
  await expect(owen.text(/no longer available/)).toBeVisible();
  await seen(owen, 'Alert:Ok').click();
  await owen.letFingerRest();
  await owen.page.goBack();
  await expect(owen.text('Assignment No Longer Valid')).toBeVisible();
  const keys = service.calls(APPLY).map(({ body }) => (body as { BundleKey: string }).BundleKey);
  expect(new Set(keys).size).toBe(1);
});
