import { PASSWORD } from '../service/accounts.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { openTab } from './support/openTab.ts';
import { button, seen, shifts } from './support/visible.ts';
import { openFromMenu } from './support/ways.ts';

test('whoever signs out leaves nothing in another tab, and the next person is nobody else', async ({
  app,
}) => {
  await app.open();
  await app.signIn(OWEN);
  await expect(shifts(app).first()).toBeVisible();
  const old = await openTab(app);
  await expect(shifts(old).first()).toBeVisible();

  await openFromMenu(app, 'SignOut');
  await expect(button(old, 'Log In')).toBeVisible();
  await expect(shifts(old)).toHaveCount(0);

  await app.signIn();
  await app.text(NORTHFIELD).click();
  await expect(shifts(app).first()).toBeVisible();
  for (const tab of [old, app]) {
    await tab.open();
    await expect(tab.text(NORTHFIELD)).toBeVisible();
  }
});

test('two tabs whose token has expired renew it once, and nobody is signed out', async ({
  app,
  service,
}) => {
  await app.open();
  await app.signIn(OWEN);
  await expect(shifts(app).first()).toBeVisible();
  const other = await openTab(app);
  await expect(shifts(other).first()).toBeVisible();

  const renewals = () =>
    service
      .calls({ path: 'identity/token' })
      .filter(({ body }) => (body as { grant_type: string }).grant_type === 'refresh_token');
  service.expireAccessTokens();
  service.hold({ path: 'identity/token' });
  await Promise.all([app, other].map((tab) => seen(tab, 'Tab:Requests').click()));
  await expect.poll(renewals).toHaveLength(1);
  await app.page.waitForTimeout(500);
  service.release();
  for (const tab of [app, other]) await expect(tab.text(/^No Requests Pending/)).toBeVisible();
  expect(renewals()).toHaveLength(1);
});

test('two tabs may have a sign-in window each: it lets in whoever signs in there, and closes', async ({
  app,
}) => {
  async function openWindow(tab: App) {
    const opening = tab.page.waitForEvent('popup');
    await button(tab, 'Log In').click();
    const signIn = await opening;
    // A tab that is loaded anew before takes its window along.
    await expect(signIn.getByLabel('E-mail address')).toBeVisible();
    return async function signInThere(email: string) {
      await signIn.getByLabel('E-mail address').fill(email);
      await signIn.getByLabel('Password').fill(PASSWORD);
      const closing = signIn.waitForEvent('close');
      await signIn.getByRole('button', { name: 'Sign In' }).click();
      await closing;
    };
  }
  await app.open();
  const [other, forgetful] = [await openTab(app), await openTab(app)];
  const signIn = await openWindow(app);
  const signInInOther = await openWindow(other);
  const signInForNobody = await openWindow(forgetful);
  await forgetful.open();

  await signInInOther(OWEN);
  await expect(shifts(other).first()).toBeVisible();
  await signIn(MAYA);
  await expect(app.text(NORTHFIELD)).toBeVisible();
  await expect(other.text(NORTHFIELD)).toBeVisible();
  await signInForNobody(OWEN);
  await expect(app.text(NORTHFIELD)).toBeVisible();
});
