/*
 * Makes sure that ending a swap cart, by sending or by discarding it, leaves no cart screen behind
 * on the tabs. The setup before each test puts one swap into the cart, and the loop at the end
 * turns every way of ending it into a test of its own. Each test ends the cart first and only then
 * walks through Home and Swaps.
 */
import type { Service } from '../service/server.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { DAY, giveToMaya, openCart, shift } from './support/swapCart.ts';
import { buttonWith, seen } from './support/visible.ts';

const SUBMIT = { path: 'swap/submitSwapCart' };

test.use({ now: `${DAY}T05:00:00-04:00` });

/** The first swap begins on Home, the second is chosen from its cart. */
test.beforeEach(async ({ app, service }) => {
  await openCart(app, service);
  await buttonWith(app, /^. Swap$/).click();
  await shift(app, 'OR D').click();
  await giveToMaya(app);
});

const ENDS = [
  {
    name: 'sent',
    async end(app: App, service: Service['steer']) {
      // The hold must come before the tap on Submit: the answer then arrives while Messages is
      // open, not the cart.
      service.hold(SUBMIT);
      await seen(app, 'SwappingCart:Submit').click();
      await seen(app, 'Tab:Messages').click();
      service.release();
      await app.text('Close').click();
    },
  },
  {
    name: 'discarded',
    async end(app: App) {
      await seen(app, 'Navigation:Close').click();
      await app.text('Proceed').click();
    },
  },
];

for (const { name, end } of ENDS) {
  test(`once a cart is ${name}, nothing of it is left open on any tab`, async ({
    app,
    service,
  }) => {
    await end(app, service);
    await expect(seen(app, 'Header:Swapping Cart')).toHaveCount(0);
    await seen(app, 'Tab:Home').click();
    await expect(seen(app, 'Header:Home')).toBeVisible();
    await seen(app, 'Tab:Swaps').click();
    await expect(seen(app, 'Swaps:Add')).toBeVisible();
  });
}
