import type { Locator } from '@playwright/test';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN, PRIYA, SAMUEL } from './support/names.ts';
import { button, seen } from './support/visible.ts';
import { openMessages } from './support/ways.ts';

test.use({ now: '2026-03-07T05:00:00-05:00' });

const NARROWEST = { width: 320, height: 640 };
const TABLET = { width: 1180, height: 820 };

const linesOf = (text: Locator) =>
  text.evaluate(function countLines(element) {
    const words = document.createRange();
    words.selectNodeContents(element);
    return new Set(Array.from(words.getClientRects(), ({ top }) => top)).size;
  });

test('beside a long name, the day and the way to the next one stay whole', async ({
  app,
  service,
}) => {
  service.setSwitch(1144, true);
  await app.page.setViewportSize(NARROWEST);
  await app.page.route('**/fetchDailyConfigurations*', async (route) => {
    const response = await route.fetch();
    const [first, ...others] = await response.json();
    first.Name = 'Operating Rooms of the Children’s Hospital';
    await route.fulfill({ response, json: [first, ...others] });
  });
  await app.open();
  await app.signIn(PRIYA);
  await seen(app, 'Tab:Schedules').click();
  await button(app, 'Daily Schedule').first().click();

  await expect(button(app, 'Saturday, 3/7/2026')).toBeInViewport({ ratio: 1 });
  await button(app, 'Next day').click();
  await expect(button(app, 'Next day')).toBeInViewport({ ratio: 1 });
  await button(app, 'Sunday, 3/8/2026').click();
  await expect(app.text('March 2026')).toBeVisible();
  await app.takePicture('day');
});

test('a message that stays leaves every day of the month free', async ({ app }) => {
  await app.open();
  await app.signIn(OWEN);
  await app.text('Month').last().click();
  const lastDay = app.page.getByRole('gridcell', { name: /April 11/ }).filter({ visible: true });
  for (const size of [{ width: 390, height: 844 }, { width: 320, height: 568 }, TABLET]) {
    await app.page.setViewportSize(size);
    await expect(app.text('Adjust the first day of the week.')).toBeVisible();
    await lastDay.click({ trial: true });
    await app.takePicture(`message above the month, ${size.width}`);
  }
});

test('a month keeps its size while a sheet hides the message below it', async ({ app }) => {
  await app.open();
  await app.signIn(OWEN);
  await app.text('Month').last().click();
  const advice = app.text('Adjust the first day of the week.');
  await expect(advice).toBeVisible();
  const lastDay = app.page.locator('[role=gridcell][aria-label*="April 11"]').last();
  await app.letFingerRest();
  const place = await lastDay.boundingBox();
  await seen(app, 'Header:More').click();
  await expect(app.text('Schedule Settings')).toBeVisible();
  await expect(advice).toHaveCount(0);
  await app.letFingerRest();
  expect(await lastDay.boundingBox()).toEqual(place);
});

test('on the smallest phones, no half a line of a list looks out below a message', async ({
  app,
}) => {
  // Less the phone's own bars.
  await app.page.setViewportSize({ width: 320, height: 487 });
  await app.open();
  await app.signIn(OWEN);
  const advice = app.text('Adjust the first day of the week.');
  await expect(advice).toBeVisible();
  const today = app.text('Saturday, March 7, 2026').first();
  await app.letFingerRest();
  await expect(today).not.toBeInViewport();
  await seen(app, 'Toast:Close').click();
  await expect(today).toBeInViewport();
});

test('on the narrowest phones, the name of a column is never broken within a word', async ({
  app,
}) => {
  await app.page.setViewportSize(NARROWEST);
  await openMessages(app, SAMUEL);
  await seen(app, 'NavTab:DailyAssignmentNotificationTracker').click();
  expect(await linesOf(button(app, /^Message Sent/).getByText('Message'))).toBe(2);
  await app.takePicture('tracker');
});

test('on the narrowest phones, what has room for one line stays in it', async ({ app }) => {
  await app.page.setViewportSize(NARROWEST);
  await app.open();
  await app.signIn(OWEN);
  await app.text('Adjust Week Display now in Schedule Settings.').click();
  for (const text of ['Week Display', 'Default Schedule View', 'My Schedule']) {
    expect(await linesOf(app.text(text)), text).toBe(1);
  }
  await seen(app, 'Tab:Swaps').click();
  await seen(app, 'NavTab:SwapPendingOthers').click();
  await expect(seen(app, 'NavTab:SwapPendingOthers')).toHaveAttribute('aria-selected', 'true');
  expect(await linesOf(app.text('Pending Others'))).toBe(1);
  await seen(app, 'Tab:Requests').click();
  await seen(app, 'NavTab:RequestLimits').click();
  expect(await linesOf(app.text('1/1/26 - 12/31/26').first())).toBe(1);
});

test('on the narrowest phones, it can be read to its end who operates', async ({ app }) => {
  await app.page.setViewportSize(NARROWEST);
  await app.page.route('**/schedule?*', async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replaceAll(
      'Nair',
      'Nair-Featherstonehaugh of Wolverhampton',
    );
    await route.fulfill({ response, body });
  });
  await app.open();
  await app.signIn(PRIYA);
  const room = app.text(/^OR 1 \[Nair-Featherstonehaugh/).first();
  await expect(room).toBeVisible();
  const isCut = await room.evaluate(
    (chip) => chip.scrollWidth > chip.clientWidth || chip.scrollHeight > chip.clientHeight,
  );
  expect(isCut).toBe(false);
  await app.takePicture('surgeon');
});

test('on a tablet, a request and what became of it are read together', async ({ app }) => {
  await app.page.setViewportSize(TABLET);
  await app.open();
  await app.signIn(SAMUEL);
  await seen(app, 'Tab:Requests').click();
  const row = seen(app, /^Requests:\w+:/).first();
  await expect(row).toBeVisible();
  const { width = 0 } = (await row.boundingBox()) ?? {};
  expect(width).toBeGreaterThan(600);
  expect(width).toBeLessThan(700);
  await app.takePicture('requests');
});

test('on a tablet, a page of a few rows is as wide as those that scroll', async ({ app }) => {
  await app.page.setViewportSize(TABLET);
  await app.open();
  await app.signIn(PRIYA);
  await seen(app, /^Schedule:Select:PNAI:PREP:/)
    .first()
    .click();
  const label = await app.text(/^Room$/).boundingBox();
  const value = await app.text(/^PREP$/).boundingBox();
  expect((value?.x ?? 0) - (label?.x ?? 0)).toBeLessThan(640);
  await app.takePicture('room');
});

test('at the time clock, the longest task stays on the page', async ({ app, service }) => {
  const task = 'WOUND OSTOMY COMMITTEE MEETINGS WM';
  service.changeTimeClock(NORTHFIELD, { timeTasks: [task, 'Regular'] });
  service.addPunch(OWEN, NORTHFIELD, { task, start: '2026-03-07T09:00:00Z' });
  await app.open();
  await app.signIn(OWEN);
  await button(app, 'Transfer').click();
  // What goes on, and what may take its place.
  await expect(app.text(task)).toHaveCount(2);
  for (const name of await app.text(task).all()) await expect(name).toBeInViewport({ ratio: 1 });
});
