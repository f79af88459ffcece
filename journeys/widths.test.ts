import { expect, test } from './support/journey.ts';
import { PRIYA, SAMUEL } from './support/names.ts';
import { button, seen } from './support/visible.ts';
import { openMessages } from './support/ways.ts';

test.use({ now: '2026-03-07T05:00:00-05:00' });

const NARROWEST = { width: 320, height: 640 };
const TABLET = { width: 1180, height: 820 };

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

test('on the narrowest phones, the name of a column is never broken within a word', async ({
  app,
}) => {
  await app.page.setViewportSize(NARROWEST);
  await openMessages(app, SAMUEL);
  await seen(app, 'NavTab:DailyAssignmentNotificationTracker').click();
  const lines = await button(app, /^Message Sent/)
    .getByText('Message')
    .evaluate((name) => {
      const words = document.createRange();
      words.selectNodeContents(name);
      return new Set(Array.from(words.getClientRects(), ({ top }) => top)).size;
    });
  expect(lines).toBe(2);
  await app.takePicture('tracker');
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
