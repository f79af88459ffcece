import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, PRIYA } from './support/names.ts';
import { button, seen } from './support/visible.ts';
import { writeNewMessage } from './support/writeMessage.ts';

const DAY = { path: 'capacitySchedule' };

/** The clocks go forward in the night to the 8th. */
test.use({ now: '2026-03-07T05:00:00-05:00' });

const lines = ({ page }: App, hours: string) =>
  page.getByRole('button', { name: hours }).filter({ visible: true });

async function openDay(app: App) {
  await app.open();
  await app.signIn(PRIYA);
  await seen(app, 'Tab:Schedules').click();
  await button(app, 'Daily Schedule').first().click();
}

test('who works in which room, day by day', async ({ app, service }) => {
  service.setSwitch(1144, true);
  const asked = () => service.calls(DAY).map(({ query }) => query.Date);
  await openDay(app);
  await expect(app.text('Nair, Priya (PNAI)')).toBeVisible();
  await expect(lines(app, '7:00a-3:30p OR 1').first()).toBeVisible();
  await expect(lines(app, 'Overnight 10:00p-6:00a').first()).toBeVisible();
  expect(asked()).toEqual(['2026-03-07']);
  await app.takePicture('day');

  // The day passed by is answered last.
  service.delay({ ...DAY, query: { Date: '2026-03-08' } }, 1500);
  service.removeCases(NORTHFIELD, '2026-03-09');
  await button(app, 'Next day').click();
  await button(app, 'Next day').click();
  await expect(app.text('Monday, 3/9/2026')).toBeVisible();
  await expect(app.text('Nair, Priya (PNAI)')).toBeVisible();
  await app.page.waitForTimeout(2000);
  await expect(lines(app, 'OR 1')).toHaveCount(0);
  expect(asked()).toEqual(['2026-03-07', '2026-03-08', '2026-03-09']);

  await swipeBack(app);
  await expect(app.text('Sunday, 3/8/2026')).toBeVisible();
  await expect.poll(asked).toHaveLength(4);
  service.answer(DAY, 502);
  await swipeBack(app);
  await expect(app.text('Saturday, 3/7/2026')).toBeVisible();
  await expect(app.text('Something went wrong at Dozara.')).toBeVisible();
  await app.takePicture('failed');
  service.answer(DAY, 502);
  await button(app, 'Retry').click();
  await expect.poll(asked).toHaveLength(6);
  await expect(app.text('Something went wrong at Dozara.')).toBeVisible();
  await app.toBackground();
  await app.toForeground();
  await expect(lines(app, '7:00a-3:30p OR 1').first()).toBeVisible();

  await button(app, 'OR').click();
  // As after a tablet was turned: less room than when the app began.
  await app.page.setViewportSize({ width: 330, height: 844 });
  await expect(button(app, 'Clinic')).toBeInViewport({ ratio: 1 });
  await app.page.setViewportSize({ width: 390, height: 844 });
  await button(app, 'Clinic').click();
  await expect(button(app, 'Clinic')).toBeVisible();
  await expect(lines(app, 'OR 1')).toHaveCount(0);
  await button(app, 'Clinic').click();
  await button(app, 'OR').click();

  // Today is another day after midnight.
  await app.page.clock.fastForward('19:30:00');
  await expect(app.text('Sunday, 3/8/2026')).toBeVisible();
  await expect.poll(() => asked().at(-1)).toBe('2026-03-08');

  const before = asked().length;
  async function lookAtCase(hours: string) {
    await lines(app, '7:00a-3:30p OR 1').first().click();
    await expect(app.text(hours)).toBeVisible();
    await seen(app, 'Navigation:Back').click();
    await expect(app.text('Sunday, 3/8/2026')).toBeVisible();
  }
  await lookAtCase('7a-3:30p');
  await app.page.waitForTimeout(500);
  expect(asked()).toHaveLength(before);

  // Whoever reads there that it begins later doesn't find the old hour on the way back.
  for (const { encounterKey } of service.cases(NORTHFIELD, '2026-03-08', PRIYA)) {
    service.changeCase(NORTHFIELD, encounterKey, { start: '2026-03-08T08:15:00' });
  }
  await lookAtCase('8:15a-3:30p');
  await expect(lines(app, '8:15a-3:30p OR 1').first()).toBeVisible();
  expect(asked()).toHaveLength(before + 1);

  // Nor does whoever has changed something themselves.
  await seen(app, 'Tab:Messages').click();
  await writeNewMessage(app, 'Ada Abbott', 'I begin at 8:15');
  await button(app, 'Send').click();
  await app.hears('Your message has been successfully sent');
  await seen(app, 'Tab:Schedules').click();
  await expect.poll(asked).toHaveLength(before + 2);
});

test('a search finds people without asking the service, and goes with its bar', async ({
  app,
  service,
}) => {
  service.setSwitch(1144, true);
  await openDay(app);
  await expect(app.text('Brooks, Maya (MBRO)')).toBeVisible();
  await button(app, 'Search').click();
  const field = seen(app, 'TextSearch:SearchField');
  await expect(field).toBeFocused();
  await field.fill(' PRATT ');
  await expect(app.text('Brooks, Maya (MBRO)')).toHaveCount(0);
  await expect(app.text('Pratt, Owen (OPRA)')).toBeVisible();
  await field.fill('zzz');
  await expect(app.text('No Cases')).toBeVisible();
  await app.takePicture('nobody');
  await button(app, 'Clear').click();
  await expect(app.text('Brooks, Maya (MBRO)')).toBeVisible();

  await field.fill('zzz');
  await button(app, 'Cancel').click();
  await app.page.waitForTimeout(1000);
  await expect(app.text('Brooks, Maya (MBRO)')).toBeVisible();
  expect(service.calls(DAY)).toHaveLength(1);

  // Whoever comes again finds everybody, and not only whom they looked for.
  await button(app, 'Search').click();
  await field.fill('pratt');
  await expect(app.text('Brooks, Maya (MBRO)')).toHaveCount(0);
  await seen(app, 'Navigation:Back').click();
  await button(app, 'Daily Schedule').first().click();
  await expect(app.text('Brooks, Maya (MBRO)')).toBeVisible();
  await expect(field).toHaveCount(0);
});

test('a case that couldn’t be made doesn’t leave the day looking complete', async ({
  app,
  service,
}) => {
  service.setSwitch(1144, true);
  await app.page.route('**/capacitySchedule*', async (route) => {
    const response = await route.fetch();
    const answer = await response.json();
    answer.staffEncounters.push(null);
    await route.fulfill({ response, json: answer });
  });
  await openDay(app);
  await expect(app.text('Nair, Priya (PNAI)')).toBeVisible();
  await expect(app.text('An assignment may be missing here.')).toBeVisible();
  await app.takePicture('incomplete');
});

test('the older layout shows the same day', async ({ app, service }) => {
  service.setSwitch(1144, false);
  await openDay(app);
  await expect(app.text('(PNAI)')).toBeVisible();
  await expect(lines(app, '7a-3:30p').first()).toBeVisible();
  await app.takePicture('older');
  await button(app, 'Saturday, 3/7/2026').click();
  await app.page.getByRole('gridcell', { name: 'March 10,' }).filter({ visible: true }).click();
  await expect(app.text('Tuesday, 3/10/2026')).toBeVisible();
  await expect.poll(() => service.calls(DAY).at(-1)?.query.Date).toBe('2026-03-10');
});

async function swipeBack({ page }: App) {
  const phone = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', x: number) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y: 500 }] });
  await touch('touchStart', 60);
  for (let x = 90; x <= 300; x += 30) await touch('touchMove', x);
  // A finger that lifts while it still moves may pass by a day in the browser.
  await page.waitForTimeout(100);
  await touch('touchMove', 301);
  await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
