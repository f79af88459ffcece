import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN, PRIYA } from './support/names.ts';
import { CLAIM, claimAtOnce, day, MARCH, openContest } from './support/selfScheduling.ts';
import { button, seen } from './support/visible.ts';

const DAY = { path: 'selfscheduling/plannedassignments' };

const TENTH = { date: '2026-03-10', task: 'ICU D' };
const BANNER = 'Self Scheduling Period Open';
test.use({ now: '2026-02-10T09:00:00-05:00' });

const box = ({ page }: App, task: string) =>
  page.getByRole('checkbox', { name: `Assignment ${task}` });

async function openTenth(app: App) {
  await app.text(BANNER).click();
  await seen(app, /^SelfScheduling:OpenPeriod:ICU:Mar 1 - Mar 31, 2026/).click();
  await day(app, '10').click();
  await expect(app.text('March 10, 2026')).toBeVisible();
}

/** A finger that slows down before it leaves the glass: to the left below 0. Frame by frame, which only the page itself can do. */
const swipe = ({ page }: App, length: number) =>
  page.evaluate(async (end) => {
    // The browser knows of no such finger.
    Element.prototype.setPointerCapture = () => {};
    Element.prototype.releasePointerCapture = () => {};
    const [x, y] = [200, 400];
    const day = document.elementFromPoint(x, y);
    const touch = (type: string, clientX: number) => {
      const finger = { pointerId: 9, pointerType: 'touch', isPrimary: true, buttons: 1 };
      day?.dispatchEvent(new PointerEvent(type, { ...finger, bubbles: true, clientX, clientY: y }));
    };
    touch('pointerdown', x);
    for (const part of [0, 0.86, 0.97, 0.99, 1]) {
      await new Promise(requestAnimationFrame);
      touch('pointermove', x + part * end);
    }
    touch('pointerup', x + end);
  }, length);

/** On a busy machine frames may come too slowly for a fling. Then people do it again. */
const swipeTo = (app: App, date: string, length: number) =>
  expect(async () => {
    await swipe(app, length);
    await expect(app.text(date)).toBeVisible({ timeout: 3000 });
  }).toPass();

test('the banner leads to the open periods, and comes back only for a new one', async ({
  app,
  service,
}) => {
  service.removePeriods(NORTHFIELD);
  service.addPeriod(NORTHFIELD, MARCH);
  const later = { opens: '2026-02-12T08:00:00', closes: '2026-02-20T17:00:00' };
  const april = { start: '2026-04-01', end: '2026-04-30', unit: 'ED', ...later };
  const next = service.addPeriod(NORTHFIELD, april);
  await app.open();
  await app.signIn(OWEN);
  // The second tap isn't meant for the tab that comes into its place.
  await app.text(BANNER).dblclick();
  await expect(seen(app, /^SelfScheduling:OpenPeriod/)).toHaveCount(1);
  await seen(app, 'NavTab:UpcomingSelfSchedulingPeriods').click();
  await expect(
    seen(app, 'SelfScheduling:UpcomingPeriod:ED:Apr 1 - Apr 30, 2026:2/12:800a'),
  ).toBeVisible();
  await app.takePicture('upcoming');

  await button(app, 'Back').click();
  await seen(app, 'SelfScheduling:DismissBanner').click();
  await expect(app.text(BANNER)).toBeHidden();
  const resume = async () => {
    const asked = service.calls({ path: 'selfscheduling/scheduleperiods' }).length;
    await app.toBackground();
    await app.toForeground();
    await expect
      .poll(() => service.calls({ path: 'selfscheduling/scheduleperiods' }).length)
      .toBeGreaterThan(asked);
  };
  await resume();
  await expect(app.text(BANNER)).toBeHidden();
  service.openPeriod(NORTHFIELD, next);
  await resume();
  await expect(app.text(BANNER)).toBeVisible();
});

test('a shift is claimed and given back on the page of its day', async ({ app, service }) => {
  service.removePeriods(NORTHFIELD);
  service.addPeriod(NORTHFIELD, MARCH);
  service.removeShifts(OWEN, NORTHFIELD, TENTH.date);
  service.setPlaces(NORTHFIELD, TENTH, { free: 1 });
  service.setPlaces(NORTHFIELD, { ...TENTH, task: 'ICU N' }, { free: 0 });
  await app.open();
  await app.signIn(OWEN);
  await openTenth(app);
  await app.letFingerRest();
  await swipeTo(app, 'March 11, 2026', -90);
  await swipeTo(app, 'March 10, 2026', 90);
  await expect(box(app, 'Intensive Care Night')).toBeDisabled();

  service.answer(CLAIM, 200, { error: 'Limit reached' });
  await box(app, 'Intensive Care Day').click();
  await app.hears('Limit reached');
  await expect(box(app, 'Intensive Care Day')).not.toBeChecked();

  // What is known stays while the service can't be asked.
  service.answer(DAY, 503);
  app.expectError(/503/);
  await app.page.clock.fastForward(11_000);
  const retry = app.page.getByRole('button', { name: 'Retry' });
  await expect(retry).toBeVisible();
  await app.takePicture('old rows');
  await expect(box(app, 'Intensive Care Day')).toBeVisible();
  await retry.click();
  await expect(retry).toBeHidden();

  service.clearCalls();
  service.hold(CLAIM);
  await box(app, 'Intensive Care Day').click();
  await expect(app.text('Confirming...')).toBeVisible();
  await app.page.goBack();
  await app.takePicture('confirming');
  await expect(app.text('March 10, 2026')).toBeVisible();
  service.release();
  await app.hears('Assignment Confirmed');
  await expect(day(app, '10')).toContainText('ICU D7a-7p');
  const [claim] = service.calls(CLAIM);
  expect(claim?.query).toMatchObject({ Date: TENTH.date, StartTime: '7:00', EndTime: '19:00' });

  await day(app, '10').click();
  await expect(box(app, 'Intensive Care Day')).toBeChecked();
  await app.takePicture('held');
  await box(app, 'Intensive Care Day').click();
  await app.hears('Assignment Removed');
  await expect(day(app, '10')).not.toContainText('ICU D');
});

test('a claim that nobody hears of is looked up, for its own day, and calls nobody back', async ({
  app,
  service,
}) => {
  service.removePeriods(NORTHFIELD);
  service.addPeriod(NORTHFIELD, MARCH);
  service.removeShifts(OWEN, NORTHFIELD, TENTH.date);
  service.setPlaces(NORTHFIELD, TENTH, { free: 1 });
  await app.open();
  await app.signIn(OWEN);
  await openTenth(app);

  service.delay(CLAIM, 60_000);
  await box(app, 'Intensive Care Day').click();
  await expect(app.text('Confirming...')).toBeVisible();
  await seen(app, 'SelfScheduling:NextDay').press('Enter');
  await expect(app.text('March 10, 2026')).toBeVisible();
  await seen(app, 'SelfSchedulingPage:Info').click();
  await expect(app.text('All Shifts at Capacity')).toBeVisible();
  await app.page.clock.fastForward(15_000);
  await app.hears('Assignment Confirmed');
  await app.takePicture('looked up');

  await seen(app, 'SelfSchedulingInfoPage:Back').click();
  await expect(box(app, 'Intensive Care Day')).toBeChecked();
  await seen(app, 'SelfScheduling:NextDay').click();
  await expect(app.text('March 11, 2026')).toBeVisible();
});

test('two people tick the last place at once: one has it, the other is told and sees it full', async ({
  phoneOf,
  service,
}) => {
  const people = [OWEN, PRIYA];
  openContest(service, { people, place: TENTH, free: 1 });
  const phones = await Promise.all(people.map(phoneOf));
  for (const phone of phones) await openTenth(phone);

  const tick = (phone: App) => box(phone, 'Intensive Care Day').click();
  const granted = await claimAtOnce(service, phones, tick, async (phone, isTheirs) => {
    if (isTheirs) await expect(day(phone, '10')).toContainText('ICU D');
    else await expect(box(phone, 'Intensive Care Day')).toBeDisabled();
  });
  expect(granted).toBe(1);
});
