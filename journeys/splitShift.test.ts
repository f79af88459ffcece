import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { buttonWith, shifts } from './support/visible.ts';

/** The clocks change in the night that follows. */
const DAY = '2026-03-07';
const SPLIT = { path: 'swap/submitSplitShift' };

test.use({ now: '2026-03-07T09:00:00-05:00' });

const submit = ({ page }: App) => page.getByTestId('Navigation:Submit');
const step = (app: App, name: string) =>
  expect(buttonWith(app, `${name}, current step`)).toBeVisible();

test.beforeEach(async ({ app, service }) => {
  for (const day of [DAY, '2026-03-08']) service.removeShifts(OWEN, NORTHFIELD, day);
  service.addShift(OWEN, NORTHFIELD, { date: DAY, task: 'ED N', start: '19:00', end: '07:00' });
  await app.open();
  await app.signIn(OWEN);
  await shifts(app, DAY).click();
  await buttonWith(app, 'Split Shift').click();
});

async function cutAt(app: App, hour: string, half: 'AM' | 'PM') {
  await buttonWith(app, 'Add a Split Time').click();
  await app.page.getByRole('combobox', { name: 'Hour' }).selectOption(hour);
  await app.page.getByRole('combobox', { name: 'AM or PM' }).selectOption(half);
  await buttonWith(app, 'Set Start Time').click();
}

async function giveTo({ page, ...app }: App, abbreviation: string) {
  await buttonWith({ page, ...app }, /^Choose Staff/).click();
  await page.getByTestId(`Swaps:SelectStaff:${abbreviation}`).filter({ visible: true }).dblclick();
}

test('a night shift is cut after midnight, and its end given to a colleague', async ({
  app,
  service,
}) => {
  await cutAt(app, '7', 'AM');
  await expect(app.text('Split time must be between start time and end time')).toBeVisible();
  await app.takePicture('no such time');
  await app.text('OK').click();
  await cutAt(app, '3', 'AM');
  await expect(buttonWith(app, /^Keep/)).toBeVisible();
  await app.takePicture('first shift');
  await buttonWith(app, /^Keep/).dblclick();
  await step(app, 'Shift 2');
  await expect(buttonWith(app, /^Keep/)).toHaveCount(0);
  await giveTo(app, 'MBRO');
  await app.page.getByPlaceholder('(Tap to add)').fill('Thank you');
  await app.takePicture('review');

  const SecondShiftError = 'Maya has a day off';
  service.answer(SPLIT, 200, { IsValid: false, SecondShiftError });
  await submit(app).dblclick();
  await expect(submit(app)).toBeDisabled();
  await expect(app.text('To submit, choose Shift 2 anew')).toBeVisible();
  await app.text(SecondShiftError).click();
  await step(app, 'Shift 2');
  await giveTo(app, 'PNAI');
  await submit(app).dblclick();
  await expect(app.page.getByTestId('Header:Swaps').filter({ visible: true })).toBeVisible();

  const sent = service.calls(SPLIT).map(({ body }) => body);
  expect(sent).toHaveLength(2);
  expect(sent[1]).toMatchObject({
    SplitTime: '2026-03-08T03:00:00',
    FirstShiftActionType: 0,
    SecondShiftActionType: 2,
    SecondShiftNotes: null,
  });
});

test('each "Back" takes back one step, and none what was sent', async ({ app, service }) => {
  await cutAt(app, '11', 'PM');
  await giveTo(app, 'MBRO');
  await buttonWith(app, /^Choose Staff/).click();
  await expect(app.page.getByTestId('Swaps:SelectStaff:MBRO')).toHaveCount(0);
  await app.takePicture('colleagues');
  await app.page.goBack();
  await step(app, 'Shift 2');
  await app.page.goBack();
  await step(app, 'Shift 1');
  await app.page.goBack();
  await step(app, 'Split Shift');
  await cutAt(app, '11', 'PM');
  await buttonWith(app, /^Keep/).click();
  await buttonWith(app, /^Send to Available Shifts/).click();

  service.hold(SPLIT);
  await submit(app).click();
  await expect.poll(() => service.calls(SPLIT)).toHaveLength(1);
  await app.page.goBack();
  await step(app, 'Review');
  service.release();
  await expect(app.page.getByTestId('Header:Home').filter({ visible: true })).toBeVisible();
  await expect(shifts(app, DAY)).toHaveCount(2);
});

test('a lost answer is looked up: what was split is not split again', async ({ app, service }) => {
  await cutAt(app, '3', 'AM');
  await buttonWith(app, /^Keep/).click();
  await buttonWith(app, /^Send to Available Shifts/).click();
  service.answer(SPLIT, 504);
  await submit(app).click();
  await expect(app.text(/^No answer came/)).toBeVisible();
  await app.text('OK').click();
  // Until then the first may still arrive.
  await app.page.clock.fastForward('01:00');

  await app.page.route('**/submitSplitShift', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await submit(app).click();
  await expect(app.page.getByTestId('Header:Home').filter({ visible: true })).toBeVisible();
  await expect(shifts(app, '2026-03-08')).toHaveCount(1);
});
