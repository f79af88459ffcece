/*
 * Clocks a nurse in and out on the morning of a shift, first with location trouble and then with a
 * connection that fails at the worst moment. What the screen says is compared with the calls and
 * punches that the service has recorded, because the rule under test is that one intention makes
 * one punch. The shifts of the day are removed beforehand, so that nothing left from elsewhere in
 * the data takes part.
 */
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { button } from './support/visible.ts';

const DAY = '2026-03-10';
const AT_THE_DOOR = { latitude: 40.7128, longitude: -74.006, accuracy: 10 };
const CLOCK_IN = { path: 'timeclock/punches/clockin' };

test.use({ now: `${DAY}T06:55:00-04:00` });

test('a nurse clocks in with one tap, and out again, wherever their phone thinks it is', async ({
  app,
  service,
}) => {
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  const shiftKey = service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '07:00', end: '19:00' });
  // Nobody asks why they leave twelve hours early.
  service.changeTimeClock(NORTHFIELD, { noteAfterMinutes: 24 * 60 });
  service.changeRights(OWEN, NORTHFIELD, {
    isTimeClockGeoVerificationRequired: true,
    isValidTimeClockGeoVerificationRequired: true,
  });
  await app.open();
  await app.signIn(OWEN);

  await app.deviceAnswers('location', { permission: 'denied', whenAsked: 'blocked' });
  await button(app, 'Clock In').click();
  await expect(app.text('Device location services disabled')).toBeVisible();
  await app.text('OK').click();

  // Only the latitude differs: 41 instead of 40.7128 is roughly 32 kilometres north of the door,
  // far beyond the accuracy of 10.
  const elsewhere = { ...AT_THE_DOOR, latitude: 41 };
  await app.deviceAnswers('location', { permission: 'granted', position: elsewhere });
  await button(app, 'Clock In').click();
  await expect(app.text(/^Your time punch was not saved/)).toBeVisible();
  await app.text('OK').click();
  // Neither the refused permission nor the wrong place may have sent a punch.
  expect(service.calls(CLOCK_IN)).toHaveLength(0);

  await app.deviceAnswers('location', { permission: 'granted', position: AT_THE_DOOR });
  // The block repeats until the message shows, yet the count below allows one call, so neither the
  // second tap nor a repeat may send another.
  await expect(async () => {
    await button(app, 'Clock In').dblclick();
    await expect(app.text('Successfully Clocked In')).toBeVisible();
  }).toPass();
  await expect(app.text(/^Clocked in at 6:55 am for/)).toBeVisible();
  await app.takePicture('clocked in');
  expect(service.calls(CLOCK_IN)).toHaveLength(1);

  await button(app, 'Clock Out').click();
  await expect(app.text('Clock Out Successful!')).toBeVisible();
  await expect(button(app, 'Clock In')).toBeVisible();
  const punches = service.punches(OWEN, NORTHFIELD);
  expect(punches).toMatchObject([{ shiftKey, place: 'Main Entrance', end: expect.any(String) }]);
});

test('a punch whose answer is lost is made once, and told as done once that is known', async ({
  app,
  service,
}) => {
  const { page } = app;
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  await app.open();
  await app.signIn(OWEN);
  await expect(button(app, 'Clock In')).toBeVisible();

  app.expectError(/ERR_CONNECTION_RESET/);
  // Reads pass until the clock-in has reached the service. The POST is delivered by route.fetch
  // and its answer dropped, and from then on reads fail too, so the app cannot find out what
  // became of the punch.
  await page.route('**/timeclock/punches/*', async (route) => {
    if (route.request().method() === 'GET' && !service.calls(CLOCK_IN).length) {
      return route.continue();
    }
    if (route.request().method() === 'POST') await route.fetch();
    return route.abort('connectionreset');
  });
  await button(app, 'Clock In').click();
  await expect(app.text(/^No answer came from Dozara/)).toBeVisible();
  await app.text('OK').click();
  // While the outcome is unknown, Clock In is gone and cannot be tapped a second time.
  await expect(button(app, 'Clock In')).toHaveCount(0);

  await page.unroute('**/timeclock/punches/*');
  await button(app, 'Retry').click();
  await expect(app.text('Successfully Clocked In')).toBeVisible();
  expect(service.punches(OWEN, NORTHFIELD)).toHaveLength(1);
});
