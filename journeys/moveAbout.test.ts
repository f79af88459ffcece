import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NOAH, NORTHFIELD, OWEN } from './support/names.ts';
import { button, buttonWith, seen, shifts } from './support/visible.ts';
import { openMenu, openMessages } from './support/ways.ts';

const RUTH = 'ruth.odell@example.org';
const LONG_NAME = 'The United Hospitals and Rehabilitation Centers of the Northern Valleys';

const menuItem = ({ page }: App, name: string | RegExp) => page.getByRole('menuitem', { name });

test('tabs and menu lead everywhere; the back button never leaves the app', async ({ app }) => {
  await app.open();
  await app.signIn(NOAH);
  await seen(app, 'Tab:Swaps').click();
  await expect(seen(app, 'Header:Swaps')).toBeVisible();

  await openMenu(app);
  await menuItem(app, 'Time').click();
  await expect(seen(app, 'Header:Time')).toBeVisible();

  await app.page.goBack();
  await app.page.goBack();
  await expect(seen(app, 'Header:Time')).toBeVisible();
});

test('"Back" closes what is on top, and the keys go on where they were', async ({ app }) => {
  const { page } = app;
  await app.open();
  await app.signIn(NOAH);
  await shifts(app).first().press('Enter');
  await expect(app.text('Assignment Detail')).toBeVisible();
  await page.goBack();
  await expect(shifts(app).first()).toBeFocused();

  const date = buttonWith(app, /select date/);
  await date.press('Enter');
  await expect(page.getByRole('dialog', { name: 'Select Date' })).toBeVisible();
  await app.takePicture('dates');
  await page.goBack();
  await expect(date).toBeFocused();
});

test('the menu opens the web site outside the app', async ({ app, context }) => {
  await app.open();
  await app.signIn(RUTH);
  await openMenu(app);
  const opening = context.waitForEvent('page');
  await menuItem(app, 'Full Site').click();
  expect((await opening).url()).toContain('/site/Dashboard/');
  await expect(seen(app, 'Header:Schedules')).toBeVisible();
});

test('unread messages are counted on the tab and in the menu', async ({ app }) => {
  await app.open();
  await app.signIn(MAYA);
  await app.page.getByRole('button', { name: NORTHFIELD }).click();
  await expect(seen(app, 'Tab:Messages')).toHaveText(/4/);
  await openMenu(app);
  await expect(menuItem(app, /Notification Center, 4 unread/)).toBeVisible();
  await app.takePicture('menu');
});

for (const width of [320, 390, 820]) {
  test(`the longest names and the longest menu fit ${width} points`, async ({ app, service }) => {
    service.changeCompany(NORTHFIELD, { name: LONG_NAME, abbreviation: '' });
    await app.page.setViewportSize({ width, height: 844 });
    await app.open();
    await app.signIn(NOAH);
    await openMenu(app);

    await expect(menuItem(app, LONG_NAME)).toBeInViewport({ ratio: 1 });
    await app.takePicture('menu');
    await menuItem(app, 'Sign Out').scrollIntoViewIfNeeded();
    await expect(menuItem(app, 'Sign Out')).toBeInViewport({ ratio: 1 });
    expect(await app.page.evaluate(() => document.documentElement.scrollWidth)).toBe(width);
  });
}

test('the lit tab goes back, and asks what "Back" asks', async ({ app }) => {
  await openMessages(app, OWEN);
  await button(app, 'Compose Message').click();
  const ben = app.page.getByRole('checkbox', { name: 'Ben Berger' });
  await app.page.getByRole('checkbox', { name: 'Ada Abbott' }).click();
  await ben.click();
  await seen(app, 'Tab:Messages').click();
  await expect(app.text('Message Not Sent')).toBeVisible();
  await app.text('Cancel').click();
  await expect(ben).toBeChecked();

  await seen(app, 'Tab:Schedules').click();
  const schedules = seen(app, 'Schedules:SelfScheduling:Open').getByRole('button');
  const period = seen(app, /^SelfScheduling:OpenPeriod:ICU/);
  await schedules.click();
  await period.click();
  await expect(period).toBeHidden();
  for (const page of [period, schedules]) {
    await seen(app, 'Tab:Schedules').click();
    await expect(page).toBeVisible();
  }
});
