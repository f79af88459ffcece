import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN, PRIYA } from './support/names.ts';
import { seen, shifts } from './support/visible.ts';

const APPROVE = { path: 'swap/staffApprove/*' };

const card = ({ page }: App, task: string) =>
  page.getByRole('button', { name: new RegExp(`-Way Swap, .*${task} on June 18`) });

/** Each offers Owen a shift of their own task. */
test.beforeEach(async ({ service }) => {
  for (const task of ['ED D', 'ED N']) {
    const date = '2026-06-18';
    const key = service.addShift(PRIYA, NORTHFIELD, { date, task });
    service.addSwap(NORTHFIELD, { to: OWEN, shift: { key, date } });
  }
});

test('nothing is said to wait before the service has answered', async ({ phoneOf, service }) => {
  service.answer({ path: 'swap/pendingBundles' }, 500);
  const owen = await phoneOf(OWEN);
  await seen(owen, 'Tab:Swaps').click();
  await expect(owen.text(/Something went wrong/)).toBeVisible();
  service.answer({ path: 'swap/pendingBundles' }, 500);
  await seen(owen, 'Header:Refresh').click();
  await expect.poll(() => service.calls({ path: 'swap/pendingBundles' }).length).toBe(2);
  await expect(owen.text(/Something went wrong/)).toBeVisible();
  service.hold({ path: 'swap/pendingBundles' });
  await seen(owen, 'Tab:Home').click();
  await seen(owen, 'Tab:Swaps').click();
  await expect(owen.page.getByRole('progressbar').first()).toBeVisible();
  await expect(owen.text('No Swaps')).toHaveCount(0);
  service.release();
  await expect(card(owen, 'Emergency Day')).toBeVisible();
});

test('a swap that can’t be read takes away neither the others nor the app', async ({ app }) => {
  let isDamaged = true;
  await app.page.route('**/swap/pendingBundles*', async (route) => {
    const response = await route.fetch();
    const answer = await response.json();
    const [swap] = answer.Data.flatMap(({ Swaps }: { Swaps: object[] }) => Swaps).filter(
      ({ Task }: { Task: { Name: string } }) => Task.Name === 'Emergency Day',
    );
    if (isDamaged) {
      delete swap.Task;
      answer.Data.unshift(null);
    }
    await route.fulfill({ response, json: answer });
  });
  app.expectError(/Cannot read properties of undefined/);
  await app.open();
  await app.signIn(OWEN);
  await seen(app, 'Tab:Swaps').click();
  await expect(app.text("Something here can't be shown.")).toHaveCount(2);
  await expect(card(app, 'Emergency Night')).toBeVisible();
  await app.takePicture('unreadable swap');

  isDamaged = false;
  await seen(app, 'Header:Refresh').click();
  await expect(card(app, 'Emergency Day')).toBeVisible();
});

test('an answer that comes after "Back" closes nothing else, and says what it is about', async ({
  phoneOf,
  service,
}) => {
  const owen = await phoneOf(OWEN);
  await seen(owen, 'Tab:Swaps').click();
  await card(owen, 'Emergency Night').click();
  service.hold(APPROVE);
  await seen(owen, 'Swaps:SwapDetails:Approve').dblclick();
  await seen(owen, 'Navigation:Back').click();
  await card(owen, 'Emergency Day').click();
  await expect(seen(owen, 'Swaps:SwapDetails:Approve')).toBeVisible();
  service.release();
  await expect.poll(() => service.calls({ path: 'swap/pendingBundles' }).length).toBeGreaterThan(1);
  expect(service.calls(APPROVE)).toHaveLength(1);
  await expect(owen.text('Emergency Night on June 18, 2026')).toBeVisible();

  await seen(owen, 'Navigation:Back').click();
  await expect(card(owen, 'Emergency Day')).toBeVisible();
  await expect(card(owen, 'Emergency Night')).toHaveCount(0);
});

test('a swap that reaches the service late changes the schedule that is looked at by then', async ({
  phoneOf,
  service,
}) => {
  const date = '2026-06-10';
  const key = service.addShift(PRIYA, NORTHFIELD, { date, task: 'ED N' });
  service.addSwap(NORTHFIELD, { to: OWEN, shift: { key, date } });
  const owen = await phoneOf(OWEN);
  const shift = shifts(owen, '2026-06-10');
  const way = Promise.withResolvers<void>();
  await owen.page.route('**/swap/staffApprove/**', async (call) => {
    await way.promise;
    await call.continue();
  });
  await seen(owen, 'Tab:Swaps').click();
  await owen.page.getByRole('button', { name: /Emergency Night on June 10/ }).click();
  await seen(owen, 'Swaps:SwapDetails:Approve').click();
  await seen(owen, 'Tab:Home').click();
  await expect(seen(owen, 'Header:Home')).toBeVisible();
  await expect(shifts(owen).first()).toBeVisible();
  await expect(shift).toHaveCount(0);
  way.resolve();
  await expect(shift).toContainText('ED N');
});

test('whoever taps a swap twice has not approved it', async ({ phoneOf, service }) => {
  const owen = await phoneOf(OWEN);
  await seen(owen, 'Tab:Swaps').click();
  await card(owen, 'Emergency Night').click();
  const button = await seen(owen, 'Swaps:SwapDetails:Approve').boundingBox();
  await seen(owen, 'Navigation:Back').click();
  await expect(card(owen, 'Emergency Night')).toBeVisible();

  const { mouse, clock } = owen.page;
  const [x, y] = [(button?.x ?? 0) + 50, (button?.y ?? 0) + 10];
  // Otherwise a busy machine would tap too late for a second tap.
  await clock.pauseAt(await owen.page.evaluate(() => Date.now() + 10_000));
  await mouse.click(x, y);
  await expect(seen(owen, 'Swaps:SwapDetails:Approve')).toBeVisible();
  await clock.runFor(400);
  await mouse.click(x, y);
  await clock.resume();
  await expect(seen(owen, 'Swaps:SwapDetails:Approve')).toBeVisible();
  expect(service.calls(APPROVE)).toHaveLength(0);
});

test('who has gone back hears of their approval, with nothing over the buttons', async ({
  app,
  service,
}) => {
  await app.open();
  await app.signIn(OWEN);
  await seen(app, 'Tab:Swaps').click();
  await card(app, 'Emergency Day').click();
  service.hold(APPROVE);
  await seen(app, 'Swaps:SwapDetails:Approve').click();
  await seen(app, 'Navigation:Back').click();
  service.release();
  await expect(app.text('Your Approval Was Sent')).toBeVisible();
  // The message would go by itself.
  await seen(app, 'Swaps:Add').click({ timeout: 2000 });
});
