import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { seen, shifts } from './support/visible.ts';

const COLLECTIONS = { path: 'schedule/linkCollection' };
const HANDOFF = { path: 'OnCall/StartAuthenticationHandoff' };

/** Tonight's nights on call have begun. */
test.use({ now: '2026-03-10T20:00:00-04:00' });

const row = ({ page }: App, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
const goBack = (app: App) => seen(app, 'Navigation:Back').click();

/** The list draws its rows in any order. */
const textsFromTop = ({ page }: App) =>
  page
    .getByText(/[a-z]/i)
    .filter({ visible: true })
    .evaluateAll((texts) =>
      texts
        // The tab bar covers part of the list.
        .filter((text) => !text.closest('[role=tab]'))
        .map((text) => ({ text: text.textContent, top: text.getBoundingClientRect().top }))
        .sort((one, other) => one.top - other.top)
        .map(({ text }) => text)
        .join(),
    );

async function openSchedules(app: App) {
  await app.open();
  await app.signIn(OWEN);
  await seen(app, 'Tab:Schedules').click();
}

test('three taps lead to the number of who is on call in another department', async ({ app }) => {
  await openSchedules(app);
  await row(app, 'Emergency On Call').click();
  await shifts(app).first().click();
  await expect(app.text('555-0117')).toBeVisible();
});

test('everybody’s shifts aren’t loaded again for each look at one, unless one has gone', async ({
  app,
  service,
}) => {
  const asked = () => service.calls({ path: 'schedule' }).length;
  await openSchedules(app);
  await row(app, 'Schedule By Staff').first().click();
  const hers = shifts(app).filter({ hasText: 'MBRO' }).first();
  await expect(hers).toBeVisible();
  const id = (await hers.getAttribute('data-testid')) as string;
  const before = asked();
  await hers.click();
  await expect(app.text('Assignment Detail')).toBeVisible();
  await seen(app, 'ScheduleEntryDetails:Back').click();
  await expect(seen(app, id)).toBeVisible();
  await app.page.waitForTimeout(500);
  expect(asked()).toBe(before);

  service.removeShifts(MAYA, NORTHFIELD, id.slice(-10));
  await hers.click();
  await expect(app.text(/^This is no longer available/)).toBeVisible();
  await seen(app, 'ScheduleEntryDetails:Back').click();
  await expect(seen(app, id)).toBeHidden();
  expect(asked()).toBe(before + 1);
});

test('a collection that is new today stands there tomorrow, though the app was never closed', async ({
  app,
  service,
}) => {
  await openSchedules(app);
  await row(app, 'Emergency On Call').click();
  await expect(shifts(app).first()).toBeVisible();
  const Links = [{ Label: 'Burns', LinkKey: 'burns', ScheduleKey: 'burns' }];
  service.answer(COLLECTIONS, 200, { Data: [{ Name: 'New Ward', Links }] }, 'always');
  await app.page.clock.fastForward('31:00');
  await goBack(app);
  await expect(row(app, 'Burns')).toBeVisible();
  await expect(row(app, 'Schedule By Staff')).toBeVisible();
});

test('the two schedules viewed last stand together, the newest first', async ({ app }) => {
  await openSchedules(app);
  for (const name of ['Schedule By Staff', 'Emergency On Call', 'Intensive Care On Call']) {
    await row(app, name).first().dblclick({ delay: 60 });
    await expect(shifts(app).first()).toBeVisible();
    // The second tap chose no other day.
    await expect(app.text('Tuesday, March 10, 2026').first()).toBeVisible();
    await goBack(app);
  }
  // Rows that lie behind the tabs would be read among them.
  await app.page.setViewportSize({ width: 390, height: 1600 });
  await row(app, 'Schedule By Staff').first().scrollIntoViewIfNeeded();
  await expect
    .poll(() => textsFromTop(app))
    .toMatch(/Recently Viewed,Intensive Care On Call,Emergency On Call,Wards/);
  await app.takePicture('recently viewed');
});

test('in a month of everybody’s shifts, whose they are can be read', async ({ app }) => {
  await openSchedules(app);
  await row(app, 'Schedule By Staff').click();
  await app.text('Month').click();
  const areCovered = await app
    .text(/^OPRA$/)
    .first()
    .evaluate((initials) => {
      const letters = document.createRange();
      letters.selectNodeContents(initials);
      const day = (initials.closest('[role=gridcell]') as Element).getBoundingClientRect();
      return letters.getBoundingClientRect().right > day.x + day.width / 2;
    });
  expect(areCovered).toBe(false);
});

test('without the right to schedule views none are asked for', async ({ app, service }) => {
  service.changeRights(OWEN, NORTHFIELD, { isScheduleViewsEnabled: false });
  await openSchedules(app);
  await expect(row(app, 'Schedule By Staff')).toBeVisible();
  await expect(app.text('Schedule Views')).toHaveCount(0);
  expect(service.calls({ path: 'schedule/views' })).toEqual([]);
});

test('what fails to load is missed, and comes with another try', async ({ app, service }) => {
  service.answer(COLLECTIONS, 500);
  service.answer(COLLECTIONS, 200, {});
  await openSchedules(app);
  await expect(row(app, 'Schedule By Staff')).toBeVisible();
  await expect(app.text(/API Error/)).toHaveCount(0);
  await row(app, 'Retry').click();
  await expect.poll(() => service.calls(COLLECTIONS)).toHaveLength(2);
  await row(app, 'Retry').click();
  await expect(row(app, 'Emergency On Call')).toBeVisible();
  await expect(row(app, 'Retry')).toHaveCount(0);
});

test('what takes long keeps nobody from the rest', async ({ app, service }) => {
  service.silence({ path: 'schedule/views' });
  await openSchedules(app);
  await expect.poll(() => service.calls(COLLECTIONS)).toHaveLength(1);
  await app.page.clock.fastForward('00:06');
  await row(app, 'Emergency On Call').click();
  await expect(shifts(app).first()).toBeVisible();
});

test('an on-call page opens once, and says when it can’t', async ({ app, service }) => {
  const PAGE = 'Regional On-Call Directory';
  service.answer(COLLECTIONS, 200, {
    Data: [{ Name: 'Pages', Links: [{ Label: PAGE, PublicUrl: 'https://on.call/page?a=1' }] }],
  });
  await openSchedules(app);
  service.answer(HANDOFF, 500);
  await row(app, PAGE).click();
  await expect(app.text("The on-call page couldn't be opened.")).toBeVisible();
  expect(await app.deviceCalls('inAppBrowser')).toEqual([]);

  service.delay(HANDOFF, 300);
  const opening = app.page.waitForEvent('popup');
  await row(app, PAGE).dblclick();
  await (await opening).waitForURL(/\/site\/api\/mobilehandoff/);
  await expect.poll(() => app.deviceCalls('inAppBrowser')).toHaveLength(1);
  expect(await app.deviceCalls('inAppBrowser')).toEqual([
    expect.objectContaining({
      detail: expect.stringMatching(/\/site\/api\/mobilehandoff\?relayStateKey=[\w%-]+$/),
    }),
  ]);
  expect(service.calls(HANDOFF).map(({ query }) => query)).toEqual(
    Array(2).fill({ RedirectUri: 'https://on.call/page?a=1' }),
  );
});

test('a time zone counts for all links that know it', async ({ app, service }) => {
  const links = () => service.calls({ path: 'schedule/link' }).map(({ query }) => query.TimeZoneId);
  await openSchedules(app);
  await app.text('Whole Hospital').scrollIntoViewIfNeeded();
  await row(app, 'All Sites').click();
  await expect(shifts(app).first()).toBeVisible();
  await seen(app, 'Header:More').click();
  await app.text('Select Time Zone').click();
  await expect(app.text('Central Time')).toBeVisible();
  await app.takePicture('time zones');
  await app.text('Central Time').click();
  await expect(app.text('CT')).toBeVisible();
  await expect.poll(links).toEqual([undefined, 'America/Chicago']);

  const tokyo = [{ Id: 'Asia/Tokyo', Abbreviation: 'JST', DisplayName: 'Japan' }];
  service.answer({ path: 'schedule/link/timeZones' }, 200, tokyo, 'always');
  await goBack(app);
  // The list stands where it was left.
  await expect(app.text('Whole Hospital').last()).toBeInViewport();
  await row(app, 'All Sites').first().click();
  await expect(app.text('Select a time zone to view accurate scheduling information')).toHaveCount(
    1,
  );
  await app.text('Select Time Zone').click();
  await app.text('Japan').click();
  await expect(app.text('JST')).toBeVisible();
});
