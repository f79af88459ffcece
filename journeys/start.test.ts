import type { Service } from '../service/server.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { GRACE, NORTHFIELD, OWEN } from './support/names.ts';

const logIn = ({ page }: App) => page.getByRole('button', { name: 'Log In' });

test('the first start leads to the sign-in', async ({ app, service }) => {
  await app.open();
  await expect(logIn(app)).toBeVisible();

  const [features] = service.calls({ path: 'features' });
  expect(features?.query).toEqual({ buildNumber: '0', mobileOS: 'android' });
  expect(features?.headers).not.toHaveProperty('authorization');
  await expect.poll(() => service.calls({ path: 'appInfo/version' })).toHaveLength(1);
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

test('a start that met a failing service goes on by itself once that is well, and hardly asks until then', async ({
  app,
  service,
}) => {
  const asked = () => service.calls({ path: 'features' }).length;
  service.answer({ path: 'features' }, 200, {}, 'always');
  await app.open();
  await expect(app.text('Dozara Is Not Available')).toBeVisible();
  for (let seconds = 0; seconds < 180; seconds += 10) {
    await app.page.clock.runFor(10_000);
    await app.page.waitForTimeout(50);
  }
  expect(asked()).toBeGreaterThan(1);
  expect(asked()).toBeLessThan(8);
  service.answerNormally();
  await expect(async function waitForIt() {
    await app.page.clock.runFor(10_000);
    await expect(logIn(app)).toBeVisible({ timeout: 500 });
  }).toPass({ timeout: 20_000 });
});

test('a press on "Retry" leaves a busy service twice the time until the next', async ({
  app,
  service,
}) => {
  const retry = app.page.getByRole('button', { name: 'Retry' });
  const notice = app.text(/^Dozara is taking longer than usual/);
  service.hold({ path: 'features' }, 'always');
  await app.open();
  await expect.poll(() => service.calls({ path: 'features' })).toHaveLength(1);
  await app.page.clock.runFor(5000);
  await retry.click();
  await expect(notice).toBeHidden();

  await expect.poll(() => service.calls({ path: 'features' })).toHaveLength(2);
  await app.page.clock.runFor(7000);
  await expect(notice).toBeVisible();
  await app.takePicture('still waiting');
  await expect(retry).toBeHidden();
  service.release();
  await expect(logIn(app)).toBeVisible();
  expect(service.calls({ path: 'features' })).toHaveLength(2);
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

const shift = (app: App) => app.page.getByTestId(/^Schedule:Select/).first();
const WAY_TO_SHIFTS = ['navigation', 'schedule', 'user/getMobileUserInfo', 'user/staff'];

for (const { name, email, asked, seenFirst } of [
  {
    name: 'the second start asks at once for all that leads to the shifts, and shows none too soon',
    email: OWEN,
    asked: WAY_TO_SHIFTS,
    seenFirst: shift,
  },
  {
    name: 'where a PIN is due, a start asks for nothing ahead',
    email: GRACE,
    asked: [],
    seenFirst: (app: App) => app.text('Enter PIN'),
  },
]) {
  test(name, async ({ app, service }) => {
    await app.open();
    await app.signIn(email);
    if (email === GRACE) await app.text(NORTHFIELD).click();
    await expect(shift(app)).toBeVisible();

    service.clearCalls();
    service.hold({ path: 'features' });
    await app.open();
    const paths = () => service.calls().map(({ path }) => path);
    await expect.poll(paths).toEqual(expect.arrayContaining(['features', ...asked]));
    await app.page.waitForTimeout(300);
    expect(WAY_TO_SHIFTS.filter((path) => paths().includes(path))).toEqual(asked);
    await expect(shift(app)).toBeHidden();

    service.release();
    await expect(seenFirst(app)).toBeVisible();
  });
}

/** Up to Home, whose questions the next start asks ahead. Only the drawn Home asks for schedule views. */
async function startOnce(app: App, service: Service['steer']) {
  await app.open();
  await app.signIn(OWEN);
  await expect.poll(() => service.calls({ path: 'schedule/scheduleViews' })).toHaveLength(1);
  service.clearCalls();
}

test('the shifts of Home are on their way before it is drawn, and asked for once', async ({
  app,
  service,
}) => {
  await startOnce(app, service);
  const paths = () => service.calls().map(({ path }) => path);
  await app.open();
  await expect(shift(app)).toBeVisible();
  await expect.poll(paths).toContain('schedule/scheduleViews');
  const asked = paths();
  expect(asked.filter((path) => path === 'schedule')).toHaveLength(1);
  expect(asked.indexOf('schedule')).toBeLessThan(asked.indexOf('schedule/scheduleViews'));
});

test('whoever presses "Retry" whenever it is offered gets in all the same, at a service that takes eight seconds', async ({
  app,
  service,
}) => {
  await startOnce(app, service);
  const asked = (path: string) => service.calls({ path }).length;
  service.hold({}, 'always');
  await app.open();
  await expect.poll(() => asked('features')).toBe(1);
  const retry = app.page.getByRole('button', { name: 'Retry' });
  const press = () => retry.evaluateAll(([button]) => (button as HTMLElement | undefined)?.click());
  // A browser sends six questions at once: the others wait for an answer to those.
  for (let batch = 0; batch < 5 && !(await shift(app).isVisible()); batch++) {
    for (let second = 0; second < 8; second++) {
      await app.page.clock.runFor(1000);
      await press();
    }
    service.release();
    await app.page.waitForTimeout(300);
  }
  await expect(shift(app)).toBeVisible();
  expect(asked('features')).toBeLessThan(3);
  expect(asked('schedule')).toBe(1);
});

test('a start whose answers take twelve seconds asks for everything once', async ({
  app,
  service,
}) => {
  await startOnce(app, service);
  const paths = () => service.calls().map(({ path }) => path);
  service.hold({}, 'always');
  await app.open();
  let asked = 0;
  while (!(await shift(app).isVisible())) {
    await expect.poll(() => paths().length).toBeGreaterThan(asked);
    // Until nothing more comes: a browser sends only so many at once.
    await app.page.waitForTimeout(300);
    asked = paths().length;
    await app.page.clock.runFor(12_000);
    service.release();
    await app.page.waitForTimeout(300);
  }
  expect(paths()).toEqual([...new Set(paths())]);
});
