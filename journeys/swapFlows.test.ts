import type { Service } from '../service/server.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { buttonWith, seen, shifts } from './support/visible.ts';

const DAY = '2026-06-11';
const SUBMIT = { path: 'swap/submitSwapCart' };

const shift = (app: App, task: string) => shifts(app, DAY).filter({ hasText: task });

async function giveToMaya(app: App) {
  await buttonWith(app, /^Swap 1-Way/).click();
  await seen(app, 'Swaps:SelectStaff:MBRO').click();
  await expect(seen(app, 'Header:Swapping Cart')).toBeVisible();
}

/** The first swap begins on Home, the second is chosen from its cart. */
test.beforeEach(async ({ app, service }) => {
  for (const email of [OWEN, MAYA]) service.removeShifts(email, NORTHFIELD, DAY);
  for (const task of ['ED D', 'OR D']) service.addShift(OWEN, NORTHFIELD, { date: DAY, task });
  await app.open();
  await app.signIn(OWEN);
  await shift(app, 'ED D').click();
  await seen(app, 'ScheduleEntryDetails:SwapButton').click();
  await giveToMaya(app);
  await buttonWith(app, /^. Swap$/).click();
  await shift(app, 'OR D').click();
  await giveToMaya(app);
});

const ENDS = [
  {
    name: 'sent',
    async end(app: App, service: Service['steer']) {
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
