/*
 * Moves a nurse who is clocked in to another place of work at noon, and covers the case in which
 * there is nowhere else to go. The longer test lets one thing after another fail, first the time,
 * then the transfer itself and then its answer, and expects the form to keep its choices
 * throughout. The punches in the service decide at the end whether the transfer was made once.
 */
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { button, seen } from './support/visible.ts';

const DAY = '2026-03-10';
const TRANSFER = { path: 'timeclock/punches/transfer' };

test.use({ now: `${DAY}T12:00:00-04:00` });

test('who can only stay where they are hears that', async ({ app, service }) => {
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  // The only task and the only place are those of the running punch, so nothing is left to choose.
  service.changeTimeClock(NORTHFIELD, { timeTasks: ['Regular'], places: ['Main Entrance'] });
  service.addPunch(OWEN, NORTHFIELD, {
    task: 'Regular',
    place: 'Main Entrance',
    start: `${DAY}T11:00:00Z`,
  });
  await app.open();
  await app.signIn(OWEN);
  await button(app, 'Transfer').click();
  await expect(app.text('There is nothing else to transfer to')).toBeVisible();
  await expect(button(app, 'Submit Transfer')).toBeDisabled();
  await app.takePicture('nothing else');
});

test('at noon a nurse goes on elsewhere; a lost answer never moves them twice', async ({
  app,
  service,
}) => {
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  const key = service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '07:00', end: '19:00' });
  service.changeTimeClock(NORTHFIELD, {
    timeTasks: ['Regular', 'Training'],
    places: ['Main Entrance', 'East Wing'],
  });
  // Neither is offered here any more.
  const shift = { key, date: DAY };
  const begun = { task: 'Called In', place: 'Parking Deck', start: `${DAY}T11:00:00Z`, shift };
  service.addPunch(OWEN, NORTHFIELD, begun);
  await app.open();
  await app.signIn(OWEN);

  app.expectError(/400|500|ERR_CONNECTION_RESET/);
  let askedForTime = 0;
  // Counts the requests for the time and fails the second alone. The first and those from the
  // third on pass, so Retry succeeds.
  await app.page.route('**/timeclock/now*', (route) =>
    // The bar asks first.
    ++askedForTime === 2 ? route.fulfill({ status: 500 }) : route.continue(),
  );
  await button(app, 'Transfer').click();
  await expect(seen(app, 'TimeClock:Time Task')).toContainText('Called In');
  await expect(seen(app, 'TimeClock:Location')).toContainText('Parking Deck');
  await expect(app.text('Choose what you transfer to')).toBeVisible();
  await seen(app, 'TimeClock:Location').click();
  await seen(app, 'TimeClock:Location:East Wing').first().click();
  // A new place is chosen, yet without the time the transfer cannot be submitted.
  await expect(button(app, 'Submit Transfer')).toBeDisabled();
  await app.takePicture('without time');
  await button(app, 'Retry').click();
  await expect(button(app, 'Submit Transfer')).toBeEnabled();

  // A refusal with status 200, told only by the body. The form has to stay usable, as the next
  // submission relies on the place chosen before.
  service.answer(TRANSFER, 200, { HasError: true });
  await button(app, 'Submit Transfer').click();
  await expect(app.text('Transfer Error')).toBeVisible();
  await app.takePicture('refused');
  await seen(app, 'Alert:Ok').click();

  // The service has it, and nobody hears of that.
  await app.page.route('**/*{transfer,current,FetchCurrentTimePunch}*', async (route) => {
    if (route.request().method() === 'POST') await route.fetch();
    return route.abort('connectionreset');
  });
  await button(app, 'Submit Transfer').dblclick();
  await expect(app.text(/^No answer came from Dozara/)).toBeVisible();
  await seen(app, 'Alert:Ok').click();
  await app.takePicture('no answer');
  // Has to come before the next tap, or that would fail like the last one.
  await app.page.unrouteAll();
  await button(app, 'Submit Transfer').click();

  await expect(app.text('Transfer Successful')).toBeVisible();
  await expect(button(app, 'Clock Out')).toBeVisible();
  // Exactly two punches: the first ends at 16:00 UTC, which is noon here, and the second begins in
  // that same minute. The task was not touched and is carried over, although it is no longer
  // offered, and so is the shift. A transfer made twice would add a third.
  expect(service.punches(OWEN, NORTHFIELD)).toMatchObject([
    { place: 'Parking Deck', end: expect.stringMatching(/T16:00/) },
    {
      place: 'East Wing',
      task: 'Called In',
      start: expect.stringMatching(/T16:00/),
      shiftKey: key,
    },
  ]);
});
