import type { App } from './support/app.ts';
import { DAY, giveShift } from './support/changes.ts';
import { expect, test } from './support/journey.ts';
import { chooseTask } from './support/makeRequest.ts';
import { MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { cartSent } from './support/shiftChanges.ts';
import { button, buttonWith, seen, shifts } from './support/visible.ts';
import { openNotifications } from './support/ways.ts';

const APPLY = { path: 'swap/swapMarket/staffApplyForShift' };
const NIGHT = '2026-06-12';

test.beforeEach(async ({ app, service }) => {
  for (const date of [DAY, NIGHT]) service.removeShifts(MAYA, NORTHFIELD, date);
  await app.open();
  await app.signIn(MAYA);
});

const enter = (app: App) => app.text(NORTHFIELD).click();

test('a swap that is sent on Home leaves a half-written request as it is', async ({
  app,
  service,
}) => {
  giveShift('ED D')(service);
  await enter(app);
  await seen(app, 'Tab:Requests').click();
  await button(app, 'Create Request').click();
  await chooseTask(app, 'VAC');
  await seen(app, 'Tab:Home').click();
  await cartSent.open(app);
  await cartSent.press(app);
  await app.text('Close').click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await seen(app, 'Tab:Requests').click();
  await expect(seen(app, 'GuidedRequest:Task')).toContainText('VAC');
});

test('each posted shift has a cart of its own, with its note, until it is sent', async ({
  app,
  service,
}) => {
  const post = (date: string, task: string) =>
    service.postShift(NORTHFIELD, {
      date,
      key: service.addShift(OWEN, NORTHFIELD, { date, task }),
    });
  post(DAY, 'ICU D');
  const SwapMarketItemKey = post(NIGHT, 'ICU N');
  service.addNotice(MAYA, NORTHFIELD, { type: 23, title: 'Posted', about: { SwapMarketItemKey } });
  await enter(app);
  await seen(app, 'Tab:Schedules').click();
  await app.text('Available Shifts With My Schedule').click();
  await shifts(app, DAY).filter({ hasText: 'OPRA' }).click();
  await buttonWith(app, 'Apply for Shift').click();
  await buttonWith(app, 'Add Note').click();
  await app.page.getByTestId('Alert:Prompt').fill('Gladly');
  await app.text('Add').last().click();

  await openNotifications(app);
  await buttonWith(app, /Posted/).click();
  await buttonWith(app, 'Apply for Shift').click();
  await expect(seen(app, /^SwapCartCard:/)).toContainText('ICU N');
  await seen(app, 'Tab:Schedules').click();
  await expect(seen(app, /^SwapCartCard:/)).toContainText('ICU D');

  // Nobody hears that it has arrived.
  service.answer(APPLY, 504);
  await seen(app, 'SwappingCart:Submit').click();
  await expect(app.text(/^No answer came/)).toBeVisible();
  await seen(app, 'Alert:Ok').click();
  await app.letFingerRest();
  await app.page.goBack();
  await app.page.clock.fastForward('01:00');
  await buttonWith(app, 'Apply for Shift').click();
  await expect(app.text(/Gladly/)).toBeVisible();
  await seen(app, 'SwappingCart:Submit').click();
  expect(await app.hears('Application Submitted')).toContain('Intensive Care Day on June 11');
  const sent = service.calls(APPLY).map(({ body }) => body as { BundleKey: string; Note: string });
  expect(sent.map(({ Note }) => Note)).toEqual(['Gladly', 'Gladly']);
  expect(new Set(sent.map(({ BundleKey }) => BundleKey)).size).toBe(1);
});
