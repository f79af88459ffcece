import type { RecordedCall } from '../service/steer.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { refuseObjections } from './support/objections.ts';

const paths = (calls: RecordedCall[]) => calls.map(({ method, path }) => `${method} ${path}`);

test('a first sign-in leads to the companies, and from there into one', async ({
  app,
  service,
}) => {
  await app.open();
  await app.takePicture('sign in');
  await app.signIn();

  await app.text(NORTHFIELD).hover();
  await refuseObjections(app.page);
  const [introduction, ...more] = service.calls({ path: 'LoginWithIdToken' });
  expect(more).toEqual([]);
  expect(introduction?.headers).not.toHaveProperty('authorization');
  expect(introduction?.headers).not.toHaveProperty('x-dozara-companykey');
  expect(paths(service.calls())).toContain('GET user/getMobileUserInfo');

  await app.text(NORTHFIELD).click();
  await expect(app.text('Home').first()).toBeVisible();
  await expect
    .poll(() => service.calls({ path: 'badgeCounts' })[0]?.headers['x-dozara-companykey'])
    .toBeTruthy();
});

test('a person stays signed in when the app starts again', async ({ app, service }) => {
  await app.open();
  await app.signIn();
  await expect(app.text('Select a Company')).toBeVisible();

  service.expireAccessTokens();
  service.clearCalls();
  await app.open();

  await expect(app.text('Select a Company')).toBeVisible();
  expect(service.calls({ path: 'identity/token' })).toHaveLength(1);
});

test('a session that the issuer has ended ends in one sign-out, and one word about it', async ({
  app,
  service,
}) => {
  await app.open();
  await app.signIn();
  await expect(app.text('Select a Company')).toBeVisible();

  service.expireAccessTokens();
  service.refuseRefresh();
  service.clearCalls();
  await app.text(NORTHFIELD).click();

  // Behind the alert: no longer a button for whoever listens to the screen.
  await expect(app.text(/^Log In$/)).toBeVisible();
  expect(service.calls({ method: 'DELETE', path: 'device' })).toHaveLength(1);
  expect(service.calls({ path: 'identity/token/revocation' })).toHaveLength(1);

  await expect(app.text('Session Expired')).toHaveCount(1);
  await app.takePicture('expired');
  await app.text('Ok').click();

  service.refuseRefresh(false);
  await app.signIn();
  await expect(app.text('Select a Company')).toBeVisible();
  await app.text(NORTHFIELD).click();
  await expect(app.text('Home').first()).toBeVisible();
});

test('whoever may not use the company is signed out and told so', async ({ app, service }) => {
  service.answer({ path: 'navigation' }, 403, {}, 'always');
  await app.open();
  await app.signIn();
  await app.text(NORTHFIELD).click();

  await expect(app.text(/Please Contact your administrator/)).toHaveCount(1);
  await expect(app.text(/^API Error/)).toHaveCount(1);
  await app.text('OK').click();
  await expect(app.page.getByRole('button', { name: 'Log In' })).toBeVisible();
});

test('signing out leaves nothing for the next start', async ({ app, service }) => {
  await app.open();
  await app.signIn(OWEN);
  await app.page.getByRole('button', { name: /menu/i }).first().click();
  await app.text('Sign Out').click();

  const logIn = app.page.getByRole('button', { name: 'Log In' });
  await expect(logIn).toBeVisible();
  expect(service.calls({ path: 'identity/token/revocation' })).toHaveLength(1);
  await app.open();
  await expect(logIn).toBeVisible();
  expect(service.calls({ path: 'identity/token' })).toHaveLength(1);
});

test('closing the sign-in page is no error', async ({ app }) => {
  await app.open();
  const opening = app.page.waitForEvent('popup');
  const logIn = app.page.getByRole('button', { name: 'Log In' });
  await logIn.click();
  await (await opening).close();

  await expect(app.text('Log In')).toBeVisible();
  await expect(app.page.getByRole('alert')).toHaveCount(0);
  await app.signIn();
  await expect(app.text('Select a Company')).toBeVisible();
});

test('whoever waits for the end of their sign-in is told so, and can try again', async ({
  app,
  service,
}) => {
  for (const path of ['identity/.well-known/openid-configuration', 'identity/token']) {
    service.silence({ path });
  }
  const tryAgain = async () => {
    await expect(app.text(/^Dozara is taking longer than usual/)).toBeVisible();
    await app.text('Retry').click();
  };
  await app.open();
  await app.signInAfter(async () => {
    await app.page.getByRole('button', { name: 'Log In' }).click();
    await tryAgain();
  }, MAYA);
  await tryAgain();
  await expect(app.text('Select a Company')).toBeVisible();
});
