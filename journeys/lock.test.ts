import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { GRACE, MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { typePin } from './support/pin.ts';
import { buttonWith, seen } from './support/visible.ts';

const LEO = 'leo.marsh@example.org';

const HIDES_DATA_IN_PLACE = 517;

async function openHome(app: App, email = GRACE) {
  await app.open();
  await app.signIn(email);
  await app.text(NORTHFIELD).click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
}

test('whoever comes back types their PIN, and only that leads on', async ({ app, service }) => {
  await openHome(app);
  const [call] = service.calls({ path: 'user/staff' });
  await app.toBackground();
  await app.toForeground();
  await expect(app.text('Enter PIN')).toBeVisible();
  await app.takePicture('PIN');

  await app.openLink(`/UniversalLinks/Company/${call?.query.CompanyKey}/Requests`);
  await app.page.goBack();
  await typePin(app, 'Enter PIN', '9999');
  await expect(app.text('Incorrect PIN')).toBeVisible();

  service.answer({ path: 'user/pin/authenticate' }, 500, {});
  await typePin(app, 'Enter PIN', '1234');
  await expect(app.text(/went wrong at Dozara/)).toBeVisible();
  await expect(app.text('Incorrect PIN')).toBeHidden();

  await typePin(app, 'Enter PIN', '1234');
  await expect(seen(app, 'Header:Requests')).toBeVisible();
});

for (const [what, name] of [
  ['a sheet', 'More'],
  ['the dates to choose from', /select date/],
] as const) {
  test(`the PIN takes the keys from ${what}`, async ({ app }) => {
    await openHome(app);
    await buttonWith(app, name).click();
    await expect(app.page.getByRole('dialog').filter({ visible: true })).toBeVisible();
    await app.toBackground();
    await app.toForeground();
    await typePin(app, 'Enter PIN', '1234');
    await expect(app.text('Enter PIN')).toBeHidden();
  });
}

test('nothing of the app shows between the return and the PIN', async ({ app, service }) => {
  await openHome(app);
  service.delay({ path: 'user/getMobileUserInfo' }, 300, 'always');
  await app.toBackground();
  await app.page.evaluate(() => {
    const glimpses: (string | undefined)[] = [];
    Object.assign(window, { glimpses });
    requestAnimationFrame(function look() {
      const inFront = document.elementFromPoint(200, 820)?.closest('[role=tab]');
      if (inFront) glimpses.push(inFront.textContent ?? '');
      requestAnimationFrame(look);
    });
  });
  await app.toForeground();
  await expect(app.text('Enter PIN')).toBeVisible();
  expect(await app.page.evaluate(() => (window as unknown as { glimpses: [] }).glimpses)).toEqual(
    [],
  );

  await typePin(app, 'Enter PIN', '1234');
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await expect
    .poll(() => app.page.evaluate(() => (window as unknown as { glimpses: [] }).glimpses.length))
    .toBeGreaterThan(0);
});

test('a phone that nobody touches locks itself', async ({ app }) => {
  await openHome(app);
  const { clock } = app.page;
  for (let times = 0; times < 3; times += 1) {
    await seen(app, 'Header:Home').click();
    await clock.fastForward(299_000);
  }
  await expect(seen(app, 'Header:Home')).toBeVisible();

  await clock.fastForward(1000);
  await expect(app.text('Enter PIN')).toBeVisible();
});

test('a first PIN is chosen on the way in, and stays between person and service', async ({
  app,
  service,
}) => {
  const printed: string[] = [];
  app.page.on('console', (message) => printed.push(message.text()));
  const sentPins = () =>
    service.calls({ path: 'user/pin' }).filter(({ path }) => path.endsWith('user/pin'));
  await app.open();
  await app.signIn(LEO);

  await typePin(app, 'Create PIN', '7351');
  await typePin(app, 'Confirm PIN', '9999');
  await expect(app.text('PIN does not match')).toBeVisible();
  expect(sentPins()).toHaveLength(0);

  service.answer({ path: 'user/pin' }, 200, { HasError: true, ErrorMessage: 'Too simple' });
  await typePin(app, 'Confirm PIN', '7351');
  await expect(app.text('Too simple')).toBeVisible();
  await app.takePicture('refused');
  await app.text('OK').click();

  await typePin(app, 'Confirm PIN', '7351');
  await expect(app.text('Select a Company')).toBeVisible();
  const stored = await app.page.evaluate(() => JSON.stringify({ ...localStorage }));
  expect([...printed, stored, app.page.url()].join()).not.toContain('7351');

  await app.open();
  await typePin(app, 'Enter PIN', '7351');
  await expect(app.text('Select a Company')).toBeVisible();
});

test('a face in place of a PIN', async ({ app }) => {
  await app.open();
  await app.deviceAnswers('biometrics', { sensor: 'face' });
  await app.signIn(LEO);
  await app.takePicture('choice');
  await app.text('Use Face ID').click();
  await app.text(NORTHFIELD).click();
  await expect(seen(app, 'Header:Home')).toBeVisible();

  await app.deviceAnswers('biometrics', { sensor: 'face', failure: 'user_cancel' });
  await app.toBackground();
  await app.toForeground();
  await expect(app.text('Use Face ID')).toBeVisible();
  await app.takePicture('face');
  await app.text('Log Out').click();
  await expect(app.page.getByRole('button', { name: 'Log In' })).toBeVisible();
});

test('where data is hidden in place, a return asks for nothing', async ({ app, service }) => {
  service.setSwitch(HIDES_DATA_IN_PLACE, true);
  await openHome(app);
  service.clearCalls();
  await app.toBackground();
  await app.toForeground();
  await expect.poll(() => service.calls({ path: 'user/info' })).toHaveLength(1);
  await expect(seen(app, 'Header:Home')).toBeVisible();
});

test('an update may wait as often as the service allows', async ({ app, service }) => {
  service.setAppVersion(false, 2);
  const skipped = () => app.page.evaluate(() => localStorage.getItem('AppUpdateSkipCountKey'));
  await app.open();
  await expect(
    app.text(/^There is a newer version of Dozara available\. Update now\?$/),
  ).toBeVisible();
  await app.takePicture('update');
  await app.text('Not Now').click();
  await expect.poll(skipped).toBe('1');

  await app.open();
  await expect(app.text(/Update will be required with next app launch/)).toBeVisible();
  await app.text('Not Now').click();
  await expect.poll(skipped).toBe('2');

  await app.open();
  await expect(app.text('You must update before continuing to the app.')).toBeVisible();
  await expect(app.text('Not Now')).toBeHidden();

  service.setAppVersion(true);
  await app.open();
  await expect.poll(skipped).toBe('0');
  await expect(app.text('Update Available')).toBeHidden();
});

test('a version check without an answer keeps nobody out', async ({ app, service }) => {
  service.silence({ path: 'appInfo/version' }, 'always');
  await app.open();
  await app.signIn(OWEN);
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await app.open();
  await expect(seen(app, 'Header:Home')).toBeVisible();
});

test('a connection lost while a PIN is checked leaves the keyboard to the next try', async ({
  app,
  service,
}) => {
  await openHome(app);
  await app.toBackground();
  await app.toForeground();
  const CHECK = { path: 'user/pin/authenticate' };
  service.delay(CHECK, 3000);
  const earlier = service.calls(CHECK).length;
  await typePin(app, 'Enter PIN', '9999');
  await expect.poll(() => service.calls(CHECK).length).toBeGreaterThan(earlier);
  await app.loseNetwork();
  await expect(app.text('No Connection')).toBeVisible();
  await expect(app.text('Incorrect PIN')).toBeVisible();
  await app.findNetwork();
  await expect(app.text('No Connection')).toBeHidden();
  await typePin(app, 'Enter PIN', '1234');
  await expect(seen(app, 'Header:Home')).toBeVisible();
});

test('a lost connection covers the app until it is back', async ({ app }) => {
  await openHome(app, MAYA);
  await app.loseNetwork();
  await expect(app.text('No Connection')).toBeVisible();
  for (let taps = 0; taps < 10; taps += 1) await app.text('No Connection').click();
  await expect(app.text('Last crash date:')).toBeVisible();
  await app.takePicture('diagnostics');
  await app.findNetwork();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await expect(app.text('Last crash date:')).toBeHidden();
});
