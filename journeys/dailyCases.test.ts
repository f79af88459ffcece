import type { Service } from '../service/server.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, PRIYA } from './support/names.ts';
import { button } from './support/visible.ts';

const HIDES_DATA_IN_PLACE = 517;
const CASE = { path: 'schedule/daily/case' };
const SURGEON = { path: 'schedule/daily/surgeon' };

/** The first of her day at the clinic. */
function visitOf(service: Service['steer']) {
  const visits = service.cases(NORTHFIELD, '2026-06-10', PRIYA);
  const visit = visits.find(({ room }) => !room.startsWith('OR'));
  if (!visit) throw new Error('Nobody comes to the clinic');
  return visit;
}

test('a surgeon opens a visit of their day, and what is known of its surgeon', async ({
  app,
  service,
}) => {
  const visit = visitOf(service);
  await app.open();
  await app.signIn(PRIYA);
  service.answer(CASE, 500);
  await button(app, new RegExp(visit.room)).first().click();
  await expect(app.text(/^Something went wrong/)).toBeVisible();
  await app.text('Retry').click();
  await expect(app.text(visit.procedure)).toBeVisible();
  for (const [width, height] of [
    [320, 568],
    [390, 844],
    [820, 1180],
  ] as const) {
    await app.page.setViewportSize({ width, height });
    await app.takePicture(`case ${width}`);
  }
  await button(app, 'Details').click();
  await expect(app.text('Preference Level')).toBeVisible();
  for (const [width, height] of [
    [820, 1180],
    [390, 844],
    [320, 568],
  ] as const) {
    await app.page.setViewportSize({ width, height });
    await app.takePicture(`surgeon ${width}`);
  }
  expect(service.calls(SURGEON)).toHaveLength(1);
  expect(service.calls(SURGEON)[0]?.query.DailyCaseKey).toBe(visit.dailyCaseKey);
});

test('a patient is masked until the PIN is given, and again once the app was left', async ({
  app,
  service,
}) => {
  service.setSwitch(HIDES_DATA_IN_PLACE, true);
  service.changeCompany(NORTHFIELD, { isEnhancedMobileSecurity: true });
  service.changeAccount(PRIYA, {
    isEnhancedSecurity: true,
    pin: '1234',
    mobileAuthorizationType: 3,
  });
  const visit = visitOf(service);
  await app.open();
  await app.signIn(PRIYA);
  await button(app, new RegExp(visit.room)).first().click();
  await expect(app.text(visit.patient)).toBeVisible();

  await app.toBackground();
  await app.toForeground();
  await expect(app.text(visit.procedure)).toBeVisible();
  await expect(app.text(visit.patient)).toHaveCount(0);
  await app.takePicture('masked');

  await button(app, /^Patient/).click();
  await app.text('PIN').click();
  await app.page.getByRole('textbox', { name: '4 Digit PIN' }).fill('1234');
  await app.text('Submit').click();
  await expect(app.text(visit.patient)).toBeVisible();
  await expect(app.text(visit.procedure)).toBeVisible();
  await app.takePicture('revealed');
});
