import { keyOf } from '../service/hospital/keys.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { chooseDays, chooseTask } from './support/makeRequest.ts';
import { MAYA, NORTHFIELD, OWEN, RIVERSIDE } from './support/names.ts';
import { field } from './support/requestForm.ts';
import { button, buttonWith, seen, shifts } from './support/visible.ts';
import { changeCompany, openMenu } from './support/ways.ts';

const RIVERSIDE_KEY = keyOf('company', 2);
const TOKYO_KEY = keyOf('company', 5);
const TOMORROW = '2026-06-11';

async function openNorthfield(app: App) {
  await app.open();
  await app.signIn();
  await app.text(NORTHFIELD).click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
}

test('a link into another company opens its page there', async ({ app, service }) => {
  await openNorthfield(app);
  service.clearCalls();
  await app.openLink(`/UniversalLinks/Company/${RIVERSIDE_KEY}/Requests`);

  await expect(seen(app, 'Header:Requests')).toBeVisible();
  await expect(app.text(`You are now in ${RIVERSIDE}`)).toBeVisible();
  await app.takePicture('other company');
  expect(service.calls({ path: 'user/staff' })).toMatchObject([
    { query: { CompanyKey: RIVERSIDE_KEY } },
  ]);
  await openMenu(app);
  await expect(app.page.getByRole('menuitem', { name: 'RCC' })).toBeVisible();
  await app.takePicture('riverside');
});

test('what was half written is there again after a link into another company', async ({
  app,
  service,
}) => {
  service.removeShifts(MAYA, NORTHFIELD, TOMORROW);
  service.addShift(MAYA, NORTHFIELD, { date: TOMORROW, task: 'ED D' });
  await openNorthfield(app);
  const openRemoval = async () => {
    await shifts(app, TOMORROW).click();
    await buttonWith(app, 'Request To Remove').click();
  };
  await openRemoval();
  await field(app, 'Request Notes').fill('My son is ill');
  await seen(app, 'Tab:Requests').click();
  await button(app, 'Create Request').click();
  await chooseTask(app, 'FML');
  await chooseDays(app, 'Start Date', 'June 18', 'June 19');
  await button(app, 'Next').click();
  await field(app, 'Reason').fill('My father is ill');

  await app.openLink(`/UniversalLinks/Company/${RIVERSIDE_KEY}/Requests`);
  await app.hears(`You are now in ${RIVERSIDE}`);
  await button(app, 'Create Request').click();
  await expect(app.text('FML')).toHaveCount(0);
  await changeCompany(app, NORTHFIELD);
  await openRemoval();
  await expect(field(app, 'Request Notes')).toHaveValue('My son is ill');
  await seen(app, 'Tab:Requests').click();
  await button(app, 'Create Request').click();
  await button(app, 'Next').click();
  await expect(field(app, 'Reason')).toHaveValue('My father is ill');
});

test('a link into somebody else’s company leads to one’s own', async ({ app, service }) => {
  await openNorthfield(app);
  service.clearCalls();
  await app.openLink(`/UniversalLinks/Company/${TOKYO_KEY}/Requests`);

  await expect(app.text(/you can’t open here/)).toBeVisible();
  await app.takePicture('not yours');
  await app.text('OK').click();
  await app.text(NORTHFIELD).click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  const companyKeys = service.calls().map(({ headers }) => headers['x-dozara-companykey']);
  expect(companyKeys).not.toContain(TOKYO_KEY);
});

test('a link that opens the app is followed after the sign-in, and only once', async ({
  app,
  service,
}) => {
  await app.page.goto(`/UniversalLinks/Company/${RIVERSIDE_KEY}/Swaps`);
  await app.signIn();
  await expect(seen(app, 'Header:Swaps')).toBeVisible();

  await seen(app, 'Tab:Home').click();
  await app.toBackground();
  service.clearCalls();
  await app.toForeground();
  await expect.poll(() => service.calls({ path: 'features' })).toHaveLength(1);
  await expect(seen(app, 'Header:Home')).toBeVisible();
});

test('after a start on another page, Home shows the shifts of the moment it is opened', async ({
  app,
  service,
}) => {
  await app.open();
  await app.signIn(OWEN);
  await expect(shifts(app, TOMORROW).first()).toBeVisible();

  await app.page.goto(`/UniversalLinks/Company/${keyOf('company', 1)}/Swaps`);
  await expect(seen(app, 'Header:Swaps')).toBeVisible();
  service.removeShifts(OWEN, NORTHFIELD, TOMORROW);
  await seen(app, 'Tab:Home').click();
  await expect(shifts(app).first()).toBeVisible();
  await expect(shifts(app, TOMORROW)).toHaveCount(0);
});
