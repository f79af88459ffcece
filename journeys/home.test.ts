import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { CAMILA, KENJI, MAYA, NORTHFIELD, OWEN, RIVERSIDE } from './support/names.ts';
import { buttonWith, seen, shifts } from './support/visible.ts';

const SCHEDULE = { path: 'schedule' };

/** The day at the top is there twice: in its place, and above the list. */
const day = ({ page }: App, name: string | RegExp) =>
  page.getByRole('heading', { name }).filter({ visible: true }).first();

async function openHome(app: App, email = OWEN, company?: string) {
  await app.open();
  await app.signIn(email);
  if (company) await app.text(company).click();
  await expect(shifts(app).first()).toBeVisible();
  await seen(app, 'Toast:Close').click();
  // Only then does the list take touches again.
  await app.letFingerRest();
}

async function scroll({ page }: App, distance: number) {
  await page.mouse.move(200, 500);
  for (let done = 0; done < distance; done += 200) {
    await page.mouse.wheel(0, 200);
    await page.waitForTimeout(30);
  }
}

/** The first and the last day that the service was asked for, call by call. */
const daysAskedFor = (calls: { query: Record<string, string> }[]) =>
  calls.map(({ query }) => `${query.StartDate?.slice(0, 10)} ${query.EndDate?.slice(0, 10)}`);

const PEOPLE = [
  { zone: 'America/New_York', offset: '-05:00', email: OWEN, firstOfMonthView: '2025-02-23' },
  {
    zone: 'Europe/London',
    offset: '+00:00',
    email: MAYA,
    company: RIVERSIDE,
    firstOfMonthView: '2025-02-24',
  },
  {
    zone: 'Asia/Tokyo',
    offset: '+09:00',
    email: KENJI,
    firstOfMonthView: '2025-02-24',
  },
];

for (const { zone, offset, email, company, firstOfMonthView } of PEOPLE) {
  test.describe(zone, () => {
    test.use({ timezoneId: zone, now: `2025-03-05T23:30:00${offset}` });

    test('today comes first, and days follow as one scrolls', async ({ app, service }) => {
      await openHome(app, email, company);
      await expect(day(app, /March 5, 2025/)).toBeInViewport();
      await app.takePicture(`own schedule in ${zone.replace('/', ' ')}`);
      expect(daysAskedFor(service.calls(SCHEDULE))).toEqual(['2025-03-05 2025-04-02']);

      await scroll(app, 2400);
      await expect.poll(() => service.calls(SCHEDULE)).toHaveLength(2);
      const [, later] = daysAskedFor(service.calls(SCHEDULE));
      expect(later).toMatch(/^2025-04-02 2025-04-/);
      const ids = await shifts(app).evaluateAll((rows) => rows.map((row) => row.dataset.testid));
      expect(new Set(ids).size).toBe(ids.length);
    });

    test('any day is two taps away, and so is today', async ({ app, service }) => {
      await openHome(app, email, company);
      await buttonWith(app, /select date/).click();
      await app.page
        .getByRole('gridcell', { name: /March 27, 2025/ })
        .last()
        .click();
      await expect(day(app, /March 27, 2025/)).toBeInViewport();
      await expect.poll(() => service.calls(SCHEDULE)).toHaveLength(2);
      expect(daysAskedFor(service.calls(SCHEDULE))[1]).toBe('2025-03-27 2025-04-24');

      await buttonWith(app, 'Today').click();
      await expect(day(app, /March 5, 2025/)).toBeInViewport();
    });

    test('a month at a glance, from which a day opens', async ({ app, service }) => {
      await openHome(app, email, company);
      service.clearCalls();
      await app.text('Month').dblclick({ delay: 60 });
      const month = new RegExp(`^${firstOfMonthView} 2025-04-`);
      const timesAskedFor = () =>
        daysAskedFor(service.calls(SCHEDULE)).filter((days) => month.test(days)).length;
      await expect.poll(timesAskedFor).toBe(1);

      await seen(app, 'day-0320').first().dblclick({ delay: 60 });
      await expect(day(app, /March 20, 2025/)).toBeInViewport();
    });
  });
}

test.describe('in one company', () => {
  test.use({ now: '2025-03-05T09:00:00-05:00' });

  test('a service that is down is no free day', async ({ app, service }) => {
    service.answer(SCHEDULE, 502, {}, 'always');
    app.expectError(/API error on .*schedule, status: 502/);
    await app.open();
    await app.signIn(OWEN);
    await expect(buttonWith(app, 'Retry')).toBeVisible();
    await expect(app.text('No Assignments')).toHaveCount(0);
    await app.takePicture('schedule failed');

    await app.text('Month').click();
    await expect(buttonWith(app, 'Retry')).toBeVisible();
    await app.text('List').click();

    service.answerNormally();
    await buttonWith(app, 'Retry').click();
    await expect(shifts(app).first()).toBeVisible();
    await expect(buttonWith(app, 'Retry')).toHaveCount(0);
  });

  test('a shift that can’t be read takes neither the schedule away nor its day for free', async ({
    app,
    service,
  }) => {
    const missing = 'An assignment may be missing here';
    service.addShift(OWEN, NORTHFIELD, { date: '2025-03-05', item: { taskKey: 'gone' } });
    await openHome(app);
    await expect(app.text(missing)).toHaveCount(1);
    await app.takePicture('unreadable shift');
    await app.text('Month').click();
    await expect(
      app.page.getByRole('gridcell', { name: new RegExp(`March 5, 2025.*${missing}`) }),
    ).toBeVisible();
    await app.takePicture('unreadable shift in the month');
  });

  test('the next month is drawn before anybody turns to it', async ({ app, service }) => {
    await openHome(app);
    await app.text('Month').click();
    const april = app.page.locator('[role=grid][aria-label="April 2025"]');
    await expect(april.locator('[aria-label$=loaded]').first()).toBeAttached();
    await expect(april.locator('[aria-label$=loaded]')).toHaveCount(0);

    service.delay(SCHEDULE, 60_000, 'always');
    service.clearCalls();
    await buttonWith(app, 'Next month').click();
    await expect(april.getByRole('gridcell', { name: /April 15/ })).toBeInViewport();
    await expect
      .poll(() => daysAskedFor(service.calls(SCHEDULE)))
      .toEqual(['2025-04-27 2025-06-14']);
  });

  test('a session that expires while one scrolls loses no day', async ({ app, service }) => {
    await openHome(app);
    service.clearCalls();
    service.expireAccessTokens();
    await scroll(app, 2400);
    await expect
      .poll(() => service.calls(SCHEDULE).map(({ status }) => status))
      .toEqual([401, 200]);
    await scroll(app, 1200);
    await expect(app.text("Apr'25")).toBeVisible();
  });

  test('the search leaves what fits, until it is closed', async ({ app, service }) => {
    service.addShift(OWEN, NORTHFIELD, { date: '2025-03-07', task: 'Education' });
    await openHome(app);
    const others = shifts(app).filter({ hasNotText: 'EDU' });
    await expect(others.first()).toBeVisible();
    await seen(app, 'Header:Search').click();
    const field = app.page.getByPlaceholder('Search...');
    await expect(field).toBeFocused();

    await field.fill(' educ ');
    await expect(others).toHaveCount(0);
    await expect(seen(app, /EDU:2025-03-07$/)).toBeVisible();
    await expect(app.text('No Assignments')).toHaveCount(0);
    await app.takePicture('search');
    await field.fill('Pratt Owen');
    await expect(app.text('No Matches')).toBeVisible();

    await app.text('Cancel').click();
    await expect(others.first()).toBeVisible();
    await expect(field).toBeHidden();
  });

  test('an assignment opens once, and the schedule is there at once on return', async ({
    app,
    service,
  }) => {
    await openHome(app);
    const first = shifts(app).first();
    const id = await first.getAttribute('data-testid');
    await first.dblclick();
    await expect(seen(app, 'Header:Home')).toBeHidden();
    expect(await app.page.evaluate(() => String(getSelection()))).toBe('');

    service.hold(SCHEDULE);
    service.clearCalls();
    await seen(app, 'ScheduleEntryDetails:Back').click();
    await expect(seen(app, id as string)).toBeVisible();
    await expect.poll(() => service.calls(SCHEDULE)).toHaveLength(1);

    service.removeShifts(OWEN, NORTHFIELD, (id as string).slice(-10));
    service.answerNormally();
    await seen(app, 'Header:More').click();
    await app.text('Refresh').click();
    await expect(seen(app, id as string)).toBeHidden();
  });

  test('one bad item takes no other shift along', async ({ app, service }) => {
    service.addShift(OWEN, NORTHFIELD, { date: '2025-03-05', item: { taskKey: 'unknown' } });
    service.addShift(OWEN, NORTHFIELD, { date: '2025-03-05', task: 'Education' });
    await openHome(app);
    await expect(seen(app, /EDU:2025-03-05$/)).toBeVisible();
  });

  test('the first day of the week is explained once, and everybody’s own choice', async ({
    app,
  }) => {
    const firstWeekday = () =>
      app.page.getByRole('grid', { name: 'Week' }).getByRole('gridcell').first();
    await app.open();
    await app.signIn(OWEN);
    await expect(firstWeekday()).toHaveAccessibleName(/^Sunday/);
    await app.text(/Adjust Week Display now/).click();
    await expect(seen(app, 'Toast:Close')).toHaveCount(0);
    // The second tap must not close the sheet that the first one opens.
    await buttonWith(app, /Week Display/).dblclick();
    await app.takePicture('week display');
    // The second tap must not press "Reset", which lies behind the closing sheet.
    await app.text('Monday-Sunday').dblclick();
    await seen(app, 'Navigation:Back').click();
    await expect(firstWeekday()).toHaveAccessibleName(/^Monday/);

    await app.open();
    await expect(firstWeekday()).toHaveAccessibleName(/^Monday/);
    await expect(app.text(/Adjust Week Display now/)).toHaveCount(0);
  });
});

test.describe('on a phone in Auckland', () => {
  test.use({ timezoneId: 'Pacific/Auckland', now: '2026-03-04T15:05:00-05:00' });

  test('today is the hospital’s, until midnight there', async ({ app, service }) => {
    service.removeShifts(OWEN, NORTHFIELD, '2026-03-04');
    service.addShift(OWEN, NORTHFIELD, { date: '2026-03-04', start: '15:00', end: '23:00' });
    await openHome(app);
    const today = app.text('Today').last().locator('..');
    await expect(today).toHaveText(/^Wednesday, March 4/);
    await expect(shifts(app, '2026-03-04')).toContainText('3:00p');
    expect(daysAskedFor(service.calls(SCHEDULE))).toEqual(['2026-03-04 2026-04-01']);
    await app.takePicture('far away');

    await app.page.clock.fastForward('08:56:00');
    await expect(today).toHaveText(/^Thursday, March 5/);
  });
});

test.describe('Santiago', () => {
  test.use({ timezoneId: 'America/Santiago', now: '2026-09-05T23:58:00-04:00' });

  test('the next day begins by itself, also where its midnight is missing', async ({ app }) => {
    await openHome(app, CAMILA);
    await expect(
      app
        .text(/September 5, 2026/)
        .first()
        .locator('..'),
    ).toHaveText(/Today$/);
    await app.page.clock.fastForward('03:00');
    await expect(
      app
        .text(/September 6, 2026/)
        .first()
        .locator('..'),
    ).toHaveText(/Today$/);
    await expect(app.text(/September 7, 2026/).first()).toBeVisible();
  });
});
