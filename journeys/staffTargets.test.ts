import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, RIVERSIDE } from './support/names.ts';
import { buttonWith } from './support/visible.ts';
import { changeCompany } from './support/ways.ts';

const PERIODS = { path: 'schedule/staffTargetPeriod' };

/** A Sunday, on which periods of two and of four weeks end. */
test.use({ now: '2026-06-07T09:00:00-04:00' });

test('a nurse sees how far they are towards their hours, in each company', async ({ app }) => {
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  await expect(buttonWith(app, /^\d+ of 8.*May 25 - Jun 7$/)).toBeVisible();
  await app.takePicture('last day of a period');

  await buttonWith(app, 'Next period').click();
  await expect(app.text('Monday, June 8, 2026').first()).toBeInViewport();
  await buttonWith(app, /Jun 8 - Jun 21$/).click();
  await app.takePicture('targets');
  await app.text('Monthly Hours').click();
  await expect(buttonWith(app, /^\d+ Hours.*Jun 1 - Jun 30$/)).toBeVisible();

  await changeCompany(app, RIVERSIDE);
  await expect(buttonWith(app, /^\d+ of 150.*Contract Hours 11 May - 7 Jun$/)).toBeVisible();
  await buttonWith(app, 'Previous period').click();
  await expect(buttonWith(app, /13 Apr - 10 May$/)).toBeVisible();
  await app.takePicture('other company');

  await changeCompany(app, NORTHFIELD);
  await expect(buttonWith(app, /Monthly Hours/)).toBeVisible();
});

test('a target that could not be loaded is not taken for none', async ({ app, service }) => {
  service.answer(PERIODS, 500);
  app.expectError(/500/);
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  await expect(app.text('Your staff target could not be loaded.')).toBeVisible();
  await app.takePicture('failed');
  await buttonWith(app, 'Retry').click();
  await expect(buttonWith(app, /May 25 - Jun 7$/)).toBeVisible();
});

for (const isAbove of [true, false]) {
  const place = isAbove
    ? 'above the clock, targets need a right'
    : 'below the clock they need none';
  test(place, async ({ app, service }) => {
    service.setSwitch(951, isAbove);
    service.changeRights(MAYA, NORTHFIELD, { isStaffTargetsEnabled: false });
    await app.open();
    await app.signIn(MAYA);
    await app.text(NORTHFIELD).click();
    await expect(buttonWith(app, 'Clock In')).toBeVisible();
    await expect(buttonWith(app, /May 25 - Jun 7$/)).toHaveCount(isAbove ? 0 : 1);
  });
}
