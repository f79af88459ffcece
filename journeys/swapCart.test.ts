import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD } from './support/names.ts';
import { DAY, giveToMaya, openCart, shift } from './support/swapCart.ts';
import { buttonWith, seen } from './support/visible.ts';

const SUBMIT = { path: 'swap/submitSwapCart' };

test.use({ now: `${DAY}T05:00:00-04:00` });

const cards = (app: App) => seen(app, /^SwapsCard:/);
const submit = (app: App) => seen(app, 'SwappingCart:Submit');

test.beforeEach(async ({ app, service }) => {
  await openCart(app, service);
});

test('two swaps are sent together, once nothing speaks against them any more', async ({
  app,
  service,
}) => {
  await buttonWith(app, /Swap$/).click();
  await shift(app, 'OR D').click();
  await giveToMaya(app);
  await expect(cards(app)).toHaveCount(2);

  // Maya works at the same time, and then even on the same ward.
  service.addShift(MAYA, NORTHFIELD, { date: DAY, task: 'ICU D' });
  await submit(app).dblclick();
  await expect(app.text(/require admin approval/)).toBeVisible();
  service.addShift(MAYA, NORTHFIELD, { date: DAY, task: 'ED D' });
  await app.text('Submit').last().click();
  await expect(app.text(/has Emergency.* already on that day/)).toBeVisible();
  await expect(app.text(/^Submission Blocked/)).toBeVisible();
  await app.takePicture('blocked');

  await cards(app).filter({ hasText: 'Blocked' }).click();
  await buttonWith(app, 'Remove').click();
  await expect(cards(app)).toHaveCount(1);
  service.removeShifts(MAYA, NORTHFIELD, DAY);
  await submit(app).dblclick();
  await expect(app.text('Swapping Cart Submitted!')).toBeVisible();
  await app.text('Close').click();
  await expect(seen(app, 'Header:Home')).toBeVisible();

  const sent = service.calls(SUBMIT).map(({ body }) => body as Record<string, unknown>);
  expect(sent.map(({ EscalateValidationWarnings }) => EscalateValidationWarnings)).toEqual([
    false,
    true,
    false,
  ]);
  await app.page.getByRole('tab', { name: 'Swaps' }).click();
  await app.page.getByRole('tab', { name: 'Home' }).click();
  await expect(shift(app, 'ED D')).toBeVisible();
  await expect(app.text('Swapping Cart Submitted!')).toHaveCount(0);
});

test('a lost answer is looked up: what was sent is not sent again', async ({ app, service }) => {
  service.answer(SUBMIT, 504);
  await submit(app).click();
  await expect(app.text(/^No answer came/)).toBeVisible();
  await app.text(/^OK$/).click();
  await expect(cards(app)).toHaveCount(1);
  // Until then the first may still arrive.
  await app.page.clock.fastForward('01:00');

  await app.page.route('**/submitSwapCart', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await submit(app).click();
  await expect(app.text('Swapping Cart Submitted!')).toBeVisible();
});

for (const press of ['Cancel', 'Submit']) {
  test(`"${press}" on a shift to be posted leads back to the cart from which it was chosen`, async ({
    app,
  }) => {
    await buttonWith(app, /Swap$/).click();
    await shift(app, 'OR D').click();
    await buttonWith(app, /^Send 1-Way/).click();
    await buttonWith(app, press).click();
    await expect(cards(app)).toContainText('ED D');
    await expect(submit(app)).toBeEnabled();
  });
}

test('on the narrowest phones, the button that sends keeps its size and its words', async ({
  app,
  service,
}) => {
  await app.page.setViewportSize({ width: 320, height: 640 });
  const atRest = await submit(app).boundingBox();
  service.hold(SUBMIT);
  await submit(app).click();
  await expect(submit(app)).toHaveAttribute('aria-busy', 'true');
  await expect(submit(app)).toHaveText('Submit Swaps');
  expect(await submit(app).boundingBox()).toEqual(atRest);
  await app.takePicture('sending');
  service.release();
});
