import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { OWEN, PRIYA } from './support/names.ts';
import { buttonWith } from './support/visible.ts';
import { openMenu } from './support/ways.ts';

const ALICE = 'alice.carver@example.org';

const title = ({ page }: App, name: string) =>
  page.getByTestId(`Header:${name}`).filter({ visible: true });
const heading = ({ page }: App, name: string) => page.getByRole('heading', { name, exact: true });

test('who has one company never sees the list', async ({ app, service }) => {
  service.hold({ path: 'user/staff' });
  await app.open();
  await app.signIn(OWEN);

  await expect.poll(() => service.calls({ path: 'user/staff' })).toHaveLength(1);
  await expect(app.page.getByRole('progressbar').filter({ visible: true })).toBeVisible();
  await expect(heading(app, 'Select a Company')).toBeHidden();

  service.release();
  await expect(title(app, 'Home')).toBeVisible();
});

test('an outage of the badge counts keeps nobody out', async ({ app, service }) => {
  service.answer({ path: 'badgeCounts' }, 500, {}, 'always');
  await app.open();
  await app.signIn(OWEN);

  await expect(title(app, 'Home')).toBeVisible();
  await expect.poll(() => service.calls({ path: 'badgeCounts' })).not.toHaveLength(0);
});

test('a company that fails to open can be tried again at once', async ({ app, service }) => {
  service.answer({ path: 'user/profile/selected' }, 502);
  await app.open();
  await app.signIn(OWEN);

  await expect(app.text('Northfield General Hospital could not be opened.')).toBeVisible();
  await app.takePicture('company failed');
  await buttonWith(app, 'Retry').click();
  await expect(title(app, 'Home')).toBeVisible();
});

test('an administrator searches among all companies', async ({ app, service }) => {
  const search = app.page.getByPlaceholder('Search All Companies');
  await app.open();
  await app.signIn(ALICE);

  await search.fill('north');
  await search.press('Enter');
  await expect(app.page.getByTestId('CompanyPicker:List')).toHaveText(
    /My Companies.*Northfield.*Northgate.*All Companies.*North Harbour/s,
  );
  expect(service.calls({ path: 'company/search' }).map(({ query }) => query)).toEqual([
    { SearchText: 'north' },
  ]);

  await search.fill('nowhere');
  await search.press('Enter');
  await expect(app.text('No companies matched your search.')).toBeVisible();
  await expect(app.text('Please try again.')).toBeVisible();
});

test('another profile starts the app afresh; a refused one changes nothing', async ({
  app,
  service,
}) => {
  async function choose(profile: string, current: string) {
    await openMenu(app);
    await app.page.getByRole('menuitem', { name: current }).click();
    await expect(heading(app, 'Select a Profile')).toBeVisible();
    await app.takePicture('profiles');
    await buttonWith(app, profile).click();
  }
  await app.open();
  await app.signIn(PRIYA);

  service.answer({ path: 'user/profile/select' }, 400, {});
  await choose('Charge Nurse', 'Surgeon');
  await expect(app.text('Profile not available to switch. Please try again later.')).toBeVisible();
  await buttonWith(app, 'OK').click();
  await expect(title(app, 'Home')).toBeVisible();

  await choose('Scheduler', 'Surgeon');
  await expect(title(app, 'Schedules')).toBeVisible();
  await choose('Scheduler', 'Scheduler');
  expect(service.calls({ path: 'user/profile/select' })).toHaveLength(2);
});
