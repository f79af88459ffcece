import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { GRACE, NOAH, NORTHGATE } from './support/names.ts';
import { seen } from './support/visible.ts';
import { openFromMenu } from './support/ways.ts';

const HIDES_DATA_IN_PLACE = 517;

const siteOf = (app: App, testId: string) => seen(app, testId).frameLocator('iframe');

test('both pages of the day open signed in, and end the session once the site asks for a sign-in', async ({
  app,
  service,
}) => {
  await app.open();
  await app.signIn(NOAH);
  await expect(seen(app, 'Header:Home')).toBeVisible();

  await openFromMenu(app, 'Daily');
  const daily = siteOf(app, 'dailyWebview').getByText('Signed in as Noah Finch');
  await expect(daily).toBeVisible();
  await expect(siteOf(app, 'dailyWebview').getByText('Menu of the site')).toBeHidden();
  await app.takePicture('Daily');

  service.answer({ path: 'site/NewDaily*' }, 503);
  await openFromMenu(app, 'NewDaily');
  await expect(app.text('Something went wrong at Dozara.')).toBeVisible();
  await app.text('Retry').click();
  await expect(siteOf(app, 'newDailyWebview').getByText('Signed in as Noah Finch')).toBeVisible();
  await app.takePicture('Capacity');

  // Its own page, and no other.
  await seen(app, 'NewDaily:Refresh').click();
  await expect.poll(() => service.calls({ path: 'site/NewDaily*' }).length).toBe(3);
  expect(service.calls({ path: 'site/Daily*' })).toHaveLength(1);

  // A token that can be renewed ends nothing.
  await openFromMenu(app, 'Daily');
  service.expireAccessTokens();
  await seen(app, 'Daily:Refresh').click();
  await expect.poll(() => service.calls({ path: 'site/Daily*' }).length).toBe(3);
  await expect(daily).toBeVisible();

  await app.page.route('**/site/Daily/*', (route) =>
    route.continue({ headers: { ...route.request().headers(), authorization: 'Bearer refused' } }),
  );
  await app.letFingerRest();
  await seen(app, 'Daily:Refresh').click();
  await expect(app.text('Session Expired')).toBeVisible();
});

test('a page with patients waits for the PIN once the app was left', async ({ app, service }) => {
  service.setSwitch(HIDES_DATA_IN_PLACE, true);
  service.changeRights(GRACE, NORTHGATE, { isDailyEnabled: true });
  await app.open();
  await app.signIn(GRACE);
  await app.text(NORTHGATE).click();
  await openFromMenu(app, 'Daily');
  const site = siteOf(app, 'dailyWebview').getByText('Signed in as Grace Holm');
  await expect(site).toBeVisible();

  await app.toBackground();
  await app.toForeground();
  await app.page.getByRole('button', { name: 'PIN', exact: true }).click();
  await expect(site).toBeHidden();
  expect(service.calls({ path: 'site/Daily*' })).toHaveLength(1);
  await app.takePicture('locked');
  await app.page.getByRole('textbox', { name: '4 Digit PIN' }).fill('1234');
  await app.text('Submit').click();
  await expect(site).toBeVisible();
});
