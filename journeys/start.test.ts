import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';

const logIn = ({ page }: App) => page.getByRole('button', { name: 'Log In' });

test('the first start leads to the sign-in', async ({ app, service }) => {
  await app.open();
  await expect(logIn(app)).toBeVisible();

  const [features] = service.calls({ path: 'features' });
  expect(features?.query).toEqual({ buildNumber: '0', mobileOS: 'android' });
  expect(features?.headers).not.toHaveProperty('authorization');
  expect(service.calls({ path: 'appInfo/version' })).toHaveLength(1);
});

test('a start without the service says so, and goes on by itself', async ({ app, service }) => {
  service.cutOff();
  await app.open();
  await expect(app.text('No Connection')).toBeVisible();
  await app.takePicture('no connection');
  await expect(logIn(app)).toBeHidden();

  service.cutOff(false);
  await app.page.clock.fastForward('00:30');
  await expect(logIn(app)).toBeVisible();
  await expect(app.text('No Connection')).toBeHidden();
});

test('"Try again" starts at once', async ({ app, service }) => {
  service.answer({ path: 'features' }, 503, {}, 'always');
  await app.open();
  const tryAgain = app.page.getByRole('button', { name: 'Retry' });
  await expect(tryAgain).toBeVisible();

  service.answerNormally();
  await tryAgain.click();
  await expect(logIn(app)).toBeVisible();
});

test('switches turned while the app was away count on return', async ({ app, service }) => {
  await app.open();
  await expect(logIn(app)).toBeVisible();

  service.clearCalls();
  await app.toBackground();
  await app.toForeground();
  await expect.poll(() => service.calls({ path: 'features' })).toHaveLength(1);
});

test('nobody can read a signed-in person from the storage', async ({ app }) => {
  await app.open();
  await app.signIn();
  await expect(app.text('Select a Company')).toBeVisible();
  const stored = await app.page.evaluate(() => JSON.stringify({ ...localStorage }));
  expect(stored).not.toMatch(/maya\.brooks@|refreshToken|eyJhbGciOi/i);
});

test('the shifts of Home are on their way before it is drawn, and asked for once', async ({
  app,
  service,
}) => {
  await app.open();
  await app.signIn('owen.pratt@example.org');
  await expect(app.page.getByTestId(/^Schedule:Select/).first()).toBeVisible();

  service.clearCalls();
  await app.open();
  await expect(app.page.getByTestId(/^Schedule:Select/).first()).toBeVisible();
  const paths = service.calls().map(({ path }) => path);
  expect(paths.filter((path) => path === 'schedule')).toHaveLength(1);
  // Only the drawn Home asks for these.
  expect(paths.indexOf('schedule')).toBeLessThan(paths.indexOf('schedule/scheduleViews'));
});
