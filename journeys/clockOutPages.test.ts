import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN, RIVERSIDE } from './support/names.ts';
import { button, seen } from './support/visible.ts';
import { changeCompany, openFromMenu } from './support/ways.ts';

const ASKS_ON_PAGES = 957;
const ATTEST = { path: 'timeclock/punches/attestToTimePunch' };

test.use({ now: '2026-03-11T07:05:00-04:00' });

/** A night with a break at another place, after which it goes on. */
test.beforeEach(({ service }) => {
  for (const day of ['2026-03-10', '2026-03-11']) service.removeShifts(OWEN, NORTHFIELD, day);
  const date = '2026-03-10';
  const key = service.addShift(OWEN, NORTHFIELD, { date, start: '19:00', end: '07:00' });
  const shift = { key, date };
  service.changeTimeClock(NORTHFIELD, { isAttested: true });
  service.addPunch(OWEN, NORTHFIELD, {
    shift,
    start: '2026-03-10T23:00:00Z',
    end: '2026-03-11T02:30:00Z',
    place: 'Main Entrance',
  });
  service.addPunch(OWEN, NORTHFIELD, { shift, start: '2026-03-11T03:00:00Z', place: 'East Wing' });
});

async function clockOut(app: App) {
  await app.open();
  await app.signIn(OWEN);
  await button(app, 'Clock Out').click();
  await expect(app.text('Are you ending your shift?')).toBeVisible();
}

test('a nurse ends a night without a break, and says why', async ({ app, service }) => {
  service.changeRights(OWEN, NORTHFIELD, { isMealBreakSignOffEnabled: true });
  await clockOut(app);
  await expect(app.text('WED Mar 11 7:05a')).toBeVisible();
  await expect(app.page.getByRole('img', { name: 'until another day' })).toHaveCount(1);
  await app.takePicture('question');

  await button(app, 'Yes').dblclick();
  await expect(app.text(/^I took my meal break/)).toBeVisible();
  await app.takePicture('attestation');
  await button(app, /^No\b/).click();
  await seen(app, 'TimeClock:Meal Break Override').click();
  await app.page
    .getByPlaceholder(/search/i)
    .filter({ visible: true })
    .fill('RELIEF');
  await expect(app.text('1 Override')).toBeVisible();
  await app.takePicture('overrides');
  await seen(app, 'TimeClock:Override:No Relief Available').click();
  await expect(seen(app, 'TimeClock:Meal Break Override')).toContainText('No Relief Available');

  // A choice that was given up is gone.
  await button(app, 'Cancel').click();
  await button(app, /^No\b/).click();
  await expect(seen(app, 'TimeClock:Meal Break Override')).toContainText('Select');
  await seen(app, 'TimeClock:Meal Break Override').click();
  await seen(app, 'TimeClock:Override:Patient Emergency').click();
  await app.takePicture('override');
  service.delay(ATTEST, 1000);
  await button(app, 'Submit Override').dblclick();

  await expect(app.text('Clock Out Successful!')).toBeVisible();
  await expect(button(app, 'Clock In')).toBeVisible();
  expect(service.calls(ATTEST)).toHaveLength(1);
  expect(service.punches(OWEN, NORTHFIELD).at(-1)).toMatchObject({ mealBreakOverrideKey: 1 });
});

test.describe('asked in alerts', () => {
  test.beforeEach(({ service }) => service.setSwitch(ASKS_ON_PAGES, false));

  test('whoever reads the question the next morning knows which shift it means', async ({
    app,
  }) => {
    await clockOut(app);
    await app.toBackground();
    await app.page.clock.fastForward('23:00:00');
    await app.toForeground();
    const question = app.text(/Are you ending your shift\?/);
    await expect(question).toContainText('on March 10, 2026');
    await expect(question).toContainText(NORTHFIELD);
    await app.takePicture('asked later');
  });

  test('whoever finds the phone once the session has ended is asked nothing', async ({
    app,
    service,
  }) => {
    service.changeTimeClock(NORTHFIELD, { isAttested: true, noteAfterMinutes: 0 });
    await app.open();
    await app.signIn(OWEN);
    await button(app, 'Clock Out').click();
    await expect(app.text('Clock Out Note')).toBeVisible();
    app.expectError(/SignedOut/);
    service.expireAccessTokens();
    service.refuseRefresh();
    await app.toBackground();
    await app.toForeground();
    await app.text('Ok').click();
    await expect(app.page.getByRole('alertdialog')).toHaveCount(0);
    await app.page.getByRole('button', { name: 'Log In' }).click({ trial: true });
  });
});

test('hours whose confirmation is lost stay on the page until the service has it', async ({
  app,
  service,
}) => {
  await clockOut(app);
  await button(app, 'Yes').click();
  await expect(app.text(/^I took my meal break/)).toBeVisible();

  app.expectError(/ERR_CONNECTION_RESET/);
  await app.page.route('**/attestToTimePunch', (route) => route.abort('connectionreset'));
  await button(app, 'Yes').click();
  await expect(app.text(/^No Answer$/)).toBeVisible();
  await expect(app.text('Clock Out Successful!')).toHaveCount(0);
  await app.takePicture('not saved');
  await seen(app, 'Alert:Ok').click();
  await app.page.unroute('**/attestToTimePunch');

  // Whoever went elsewhere meanwhile is told there, and stays there.
  service.hold(ATTEST);
  await button(app, 'Yes').click();
  await expect.poll(() => service.calls(ATTEST)).toHaveLength(1);
  await app.text('Requests').click();
  service.release();
  await expect(app.text('Clock Out Successful!')).toBeVisible();
  await expect(seen(app, 'Header:Requests')).toBeVisible();
  await app.text('Home').click();
  await expect(button(app, 'Clock In')).toBeVisible();
  expect(service.punches(OWEN, NORTHFIELD).at(-1)).toMatchObject({ attestationMessageKey: 31 });
});

test('what a company still wants to know about a punch waits while its owner is in another one', async ({
  app,
  service,
}) => {
  service.changeTimeClock(NORTHFIELD, { isAttested: true, noteAfterMinutes: 0 });
  const date = '2026-03-11';
  const key = service.addShift(MAYA, NORTHFIELD, { date, start: '05:00', end: '13:00' });
  service.addPunch(MAYA, NORTHFIELD, { shift: { key, date }, start: `${date}T09:00:00Z` });
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  await button(app, 'Clock Out').click();
  const note = app.page.getByPlaceholder('Enter Note...').filter({ visible: true });
  await note.fill('The relief came early');

  const goElsewhere = async () => {
    await seen(app, 'Tab:Requests').click();
    await changeCompany(app, RIVERSIDE);
  };
  await goElsewhere();
  await app.text('Add Note').click();
  await expect(note).toHaveValue('The relief came early');
  await button(app, 'Save').click();
  await expect(app.text('Are you ending your shift?')).toBeVisible();

  await button(app, 'Yes').click();
  await expect(app.text(/^I took my meal break/)).toBeVisible();
  await goElsewhere();
  await app.text('Confirm Hours').click();
  await button(app, 'Yes').click();
  await button(app, 'Yes').click();
  await expect(button(app, 'Clock In')).toBeVisible();
  expect(service.punches(MAYA, NORTHFIELD).at(-1)).toMatchObject({
    clockOutNote: 'The relief came early',
    attestationMessageKey: 31,
  });
  await goElsewhere();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await expect(app.text('Confirm Hours')).toHaveCount(0);
});

test('nobody is asked about hours of a person who has signed out', async ({ app }) => {
  await clockOut(app);
  await seen(app, 'Tab:Requests').click();
  await openFromMenu(app, 'SignOut');
  await expect(app.text('Log In')).toBeVisible();
  await expect(app.text('Confirm Hours')).toHaveCount(0);
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await expect(app.text('Confirm Hours')).toHaveCount(0);
});
