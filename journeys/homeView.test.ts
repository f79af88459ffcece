import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, RIVERSIDE } from './support/names.ts';
import { buttonWith, seen, shifts } from './support/visible.ts';
import { changeCompany } from './support/ways.ts';

const LINK = { path: 'schedule/link' };
const GONE = 'Default Schedule View Unavailable';

const view = ({ page }: App, name: string) =>
  page.getByRole('radio', { name, exact: true }).filter({ visible: true });

async function openHome(app: App) {
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  await expect(shifts(app).first()).toBeVisible();
  await seen(app, 'Toast:Close').click();
}

async function startAgain(app: App) {
  await app.page.reload();
  await app.text(NORTHFIELD).click();
}

async function openSettings(app: App) {
  await app.letFingerRest();
  await seen(app, 'Header:More').click();
  await app.text('Schedule Settings').click();
}

/** The link of a ward: the nurse view of the same name comes after it. */
async function chooseWard(app: App, ward: string, displayBy: string) {
  await openSettings(app);
  await app.text('Default Schedule View').click();
  await view(app, ward).first().click();
  await app.text('Display by').click();
  await app
    .text(new RegExp(`^${displayBy}`))
    .last()
    .click();
  await seen(app, 'Navigation:Back').click();
}

test('the schedule chosen for Home stays, in its company, for as long as there is one', async ({
  app,
  service,
}) => {
  await openHome(app);
  await chooseWard(app, 'ICU', 'Staff');
  await expect(buttonWith(app, 'By Staff')).toBeVisible();
  await expect(shifts(app).first()).toBeVisible();
  expect(service.calls(LINK)[0]?.query).toMatchObject({ ScheduleListMode: '1' });

  await changeCompany(app, RIVERSIDE);
  await expect(buttonWith(app, /^By /)).toHaveCount(0);
  await changeCompany(app, NORTHFIELD);
  await expect(buttonWith(app, 'By Staff')).toBeVisible();

  const ownCalls = service.calls({ path: 'schedule' }).length;
  service.answer({ path: 'schedule/scheduleViews' }, 500);
  app.expectError(/API error on .*schedule\/scheduleViews, status: 500/);
  await startAgain(app);
  await expect(buttonWith(app, 'By Staff')).toBeVisible();
  await expect(shifts(app).first()).toBeVisible();
  expect(service.calls({ path: 'schedule' })).toHaveLength(ownCalls);

  const standardViews = [{ key: 'MySchedule', name: 'My Schedule' }];
  service.answer({ path: 'schedule/scheduleViews' }, 200, { standardViews, links: { data: [] } });
  await startAgain(app);
  await expect(app.text(GONE)).toHaveCount(1);
  await seen(app, 'Alert:Ok').click();
  await expect(buttonWith(app, /^By /)).toHaveCount(0);
  await expect(shifts(app).first()).toBeVisible();
});

test.describe('late in the evening', () => {
  test.use({ now: '2026-06-10T23:55:00-04:00' });

  test('who works now stays true over midnight and a failure', async ({ app, service }) => {
    await openHome(app);
    await chooseWard(app, 'ICU', 'Real Time');
    await expect(app.text('Wednesday, June 10, 2026')).toBeVisible();
    await expect(app.text('as of 11:55 pm')).toBeVisible();
    const nightShifts = await shifts(app).count();
    expect(nightShifts).toBeGreaterThan(0);

    await app.page.clock.fastForward('15:00');
    await expect(app.text('Thursday, June 11, 2026')).toBeVisible();
    await expect(shifts(app)).toHaveCount(nightShifts);
    expect(service.calls(LINK).at(-1)?.query.StartDate).toMatch(/^2026-06-11/);
    const asOf = await app.text(/^as of/).textContent();
    await app.takePicture('real time after midnight');

    service.answer(LINK, 500);
    app.expectError(/API error on .*schedule\/link, status: 500/);
    await app.page.clock.fastForward('03:00');
    await seen(app, 'Header:More').click();
    await app.text('Refresh').click();
    await expect(buttonWith(app, 'Retry')).toBeVisible();
    await expect(shifts(app)).toHaveCount(nightShifts);
    await expect(app.text(asOf as string)).toBeVisible();
  });
});

test('Home goes back to one’s own schedule, also from what only a link can show', async ({
  app,
}) => {
  await openHome(app);
  await chooseWard(app, 'ICU', 'Real Time');
  await openSettings(app);
  await app.text('Default Schedule View').click();
  await view(app, 'My Schedule').click();
  await seen(app, 'Navigation:Back').click();
  await expect(buttonWith(app, /Switch to Month/)).toBeVisible();
  await expect(shifts(app).first()).toBeVisible();

  await openSettings(app);
  await app.text('Schedule Layout').click();
  await expect(app.text('Month').last()).toBeVisible();
  await app.takePicture('layout');
  await app.text('Month').last().click();
  await seen(app, 'Navigation:Back').click();
  await expect(buttonWith(app, 'Next month')).toBeVisible();
  await startAgain(app);
  await expect(buttonWith(app, 'Next month')).toBeVisible();
  await openSettings(app);
  await buttonWith(app, 'Reset').click();
  await seen(app, 'Navigation:Back').click();
  await expect(shifts(app).first()).toBeVisible();
});

test('Home can show the shifts on offer, and leads to them', async ({ app, service }) => {
  await openHome(app);
  await openSettings(app);
  await app.text('Default Schedule View').click();
  await view(app, 'Available Shifts').click();
  await seen(app, 'Navigation:Back').click();

  await buttonWith(app, /one-way swap/)
    .first()
    .click();
  await expect(buttonWith(app, 'Apply for Shift')).toBeVisible();
  await expect(seen(app, 'Tab:Home')).toHaveAttribute('aria-selected', 'true');
  const { length: calls } = service.calls({ path: 'schedule' });
  await seen(app, 'Navigation:Back').click();
  await expect(buttonWith(app, /one-way swap/).first()).toBeVisible();
  // Nor does it show what everybody else works.
  expect(service.calls({ path: 'schedule' })).toHaveLength(calls);
});
