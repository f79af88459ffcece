import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';

const MAYA = 'maya.brooks@example.org';
const NORTHFIELD = 'Northfield General Hospital';
const RIVERSIDE = 'Riverside Children’s Clinic';
const PERIODS = { path: 'schedule/staffTargetPeriod' };

/** A Sunday, on which periods of two and of four weeks end. */
test.use({ now: '2026-06-07T09:00:00-04:00' });

const button = ({ page }: App, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true });

async function changeCompany({ page, text }: App, company: string) {
  await page.getByTestId('Header:HamburgerMenu').filter({ visible: true }).click();
  await page.getByTestId('Header:HamburgerMenu:NewSelectCompany').click();
  await text(company).click();
}

test('a nurse sees how far they are towards their hours, in each company', async ({ app }) => {
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  await expect(button(app, /^\d+ of 8.*May 25 - Jun 7$/)).toBeVisible();
  await app.takePicture('last day of a period');

  await button(app, 'Next period').click();
  await expect(app.text('Monday, June 8, 2026').first()).toBeInViewport();
  await button(app, /Jun 8 - Jun 21$/).click();
  await app.takePicture('targets');
  await app.text('Monthly Hours').click();
  await expect(button(app, /^\d+ Hours.*Jun 1 - Jun 30$/)).toBeVisible();

  await changeCompany(app, RIVERSIDE);
  await expect(button(app, /^\d+ of 150.*Contract Hours 11 May - 7 Jun$/)).toBeVisible();
  await button(app, 'Previous period').click();
  await expect(button(app, /13 Apr - 10 May$/)).toBeVisible();
  await app.takePicture('other company');

  await changeCompany(app, NORTHFIELD);
  await expect(button(app, /Monthly Hours/)).toBeVisible();
});

test('a target that could not be loaded is not taken for none', async ({ app, service }) => {
  service.answer(PERIODS, 500);
  app.expectError(/500/);
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  await expect(app.text('Your staff target could not be loaded.')).toBeVisible();
  await app.takePicture('failed');
  await button(app, 'Retry').click();
  await expect(button(app, /May 25 - Jun 7$/)).toBeVisible();

  service.changeRights(MAYA, RIVERSIDE, { isStaffTargetsEnabled: false });
  service.setSwitch(951, false);
  service.clearCalls();
  await changeCompany(app, RIVERSIDE);
  await expect(button(app, 'Clock In')).toBeVisible();
  expect(service.calls({ path: 'schedule/staffTargets' })).toHaveLength(0);
});
