import type { Service } from '../service/server.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { GRACE, NORTHFIELD, NORTHGATE, PRIYA } from './support/names.ts';
import { button, seen } from './support/visible.ts';

const TODAY = '2026-06-10';
const HIDES_DATA_IN_PLACE = 517;

const CASE = { path: 'daily/getEncounterDetails' };
const ROOM = { path: 'daily/getDefaultRoomAssignment' };
const PERSON = { path: 'daily/fetchEncounterStaffMemberDetails' };

const entry = (app: App, staff: string, room: string) =>
  seen(app, `Schedule:Select:${staff}:${room}:${TODAY}`);
const goBack = (app: App) => seen(app, 'Navigation:Back').click();

/** Priya's two of today, in her own schedule. */
async function openOperations(app: App, service: Service['steer']) {
  await app.open();
  await app.signIn(PRIYA);
  return service.cases(NORTHFIELD, TODAY, PRIYA).filter(({ room }) => room === 'OR 1');
}

test('a surgeon walks through the cases of a day, and calls a colleague', async ({
  app,
  service,
}) => {
  const [first, second] = await openOperations(app, service);
  await entry(app, 'PNAI', 'OR 1').first().click();
  await expect(app.text(first?.patient ?? '')).toBeVisible();
  await expect(app.text('7a-3:30p')).toBeVisible();
  await expect(button(app, 'Previous')).toBeDisabled();
  await app.takePicture('case');

  await button(app, 'Next').dblclick();
  await expect(app.text('10p-6a')).toBeVisible();
  await expect(app.text(second?.patient ?? '')).toBeVisible();
  await app.page.waitForTimeout(500);
  await button(app, 'Next').click();
  await expect(app.text(/^No\s*Cases$/)).toBeVisible();
  await expect(button(app, 'Next')).toBeDisabled();
  expect(service.calls(CASE).map(({ query }) => query.encounterKey)).toEqual([
    first?.encounterKey,
    second?.encounterKey,
  ]);
  expect(service.calls(ROOM)).toHaveLength(1);
  await app.page.waitForTimeout(500);
  await button(app, 'Previous').click();

  // The first person's numbers take longer than it takes to look up the next one's.
  service.delay(PERSON, 2000);
  await button(app, /MBRO/).click();
  await expect.poll(() => service.calls(PERSON)).toHaveLength(1);
  await goBack(app);
  await button(app, /OPRA/).click();
  await expect(app.text('OPRA')).toBeVisible();
  await app.page.waitForTimeout(2500);
  await expect(app.text('MBRO')).toHaveCount(0);
  await app.takePicture('colleague');
  // Not for the kinds of numbers that the company excludes.
  await expect(button(app, /^Text /)).toHaveCount(2);
  const number = await button(app, /^Call \(555\) 012/).textContent();
  await button(app, /^Call \(555\) 012/).click();
  await expect
    .poll(() => app.deviceCalls('outside'))
    .toMatchObject([{ detail: `tel:${number?.replace(/\D/g, '')}` }]);
  expect(service.calls(PERSON).at(-1)?.query).toMatchObject({ encounterKey: second?.encounterKey });

  await goBack(app);
  service.answer(PERSON, 200, { Abbreviation: '', PhoneNumbers: [], CompatibilityRules: [] });
  await button(app, /OPRA/).click();
  await expect(app.text('Owen Pratt')).toBeVisible();
});

test('no case shows under another, however late it comes, and what can’t be had leads back', async ({
  app,
  service,
}) => {
  const [first, second] = await openOperations(app, service);
  const cases = entry(app, 'PNAI', 'OR 1');
  service.delay({ ...CASE, query: { encounterKey: first?.encounterKey ?? '' } }, 2000);
  await cases.first().click();
  await expect.poll(() => service.calls(CASE)).toHaveLength(1);
  await goBack(app);
  await cases.last().click();
  await expect(app.text(second?.patient ?? '')).toBeVisible();
  await app.page.waitForTimeout(2500);
  await expect(app.text(second?.patient ?? '')).toBeVisible();
  await expect(app.text(first?.patient ?? '')).toHaveCount(0);

  async function expectToBeLedBack(reason: string) {
    await expect(app.text(reason)).toBeVisible();
    await seen(app, 'Alert:Ok').click();
    await expect(cases.first()).toBeVisible();
  }
  service.answer(CASE, 409, { Message: 'Case is locked' });
  await button(app, 'Previous').click();
  await expectToBeLedBack('Case is locked');

  service.answer(CASE, 500);
  await cases.first().click();
  await expectToBeLedBack('An Error has occured');

  const anyCase = `**/${CASE.path}*`;
  await app.page.route(anyCase, (route) => route.abort());
  await cases.first().click();
  await expectToBeLedBack('An Error has occured');
  await app.page.unroute(anyCase);

  service.changeCase(NORTHFIELD, first?.encounterKey ?? '', { isCancelled: true });
  await cases.first().click();
  await expectToBeLedBack('This case is no longer available.');

  service.answer(ROOM, 200, null);
  await entry(app, 'PNAI', 'PREP').click();
  await expectToBeLedBack('Room Assignment does not exist');
});

test('a phone that is put down covers the patient, and the PIN unlocks just the case on view', async ({
  app,
  service,
}) => {
  service.setSwitch(HIDES_DATA_IN_PLACE, true);
  service.removeCases(NORTHGATE, TODAY);
  const add = (start: string, end: string, patient: string) =>
    service.addCase(NORTHGATE, { date: TODAY, start, end, patient, team: { surgeon: GRACE } });
  const first = add('10:00', '11:00', 'Ida Moss');
  const second = add('12:00', '13:00', 'Karl Fenn');
  const asked = () =>
    service.calls(CASE).map(({ query, headers }) => [query.encounterKey, headers.phienabled]);

  await app.open();
  await app.signIn(GRACE);
  await app.text(NORTHGATE).click();
  await app.page
    .getByTestId(/^Schedule:Select:GHOL:OR/)
    .first()
    .click();
  await expect(app.text('Ida Moss')).toBeVisible();
  await button(app, 'Next').click();
  await expect(app.text('Karl Fenn')).toBeVisible();

  service.delay(CASE, 1000);
  await app.toBackground();
  await expect(app.page.getByText('Karl Fenn')).toHaveCount(0);
  await app.toForeground();
  await expect(app.text('12p-1p')).toBeVisible();
  await expect(app.page.getByText('Karl Fenn')).toHaveCount(0);
  await app.takePicture('masked');

  await button(app, /^Patient/).click();
  await button(app, 'PIN').click();
  await app.page.getByRole('textbox', { name: '4 Digit PIN' }).fill('1234');
  service.hold(CASE);
  await app.text('Submit').click();
  // The rest can be read meanwhile, from where the person was.
  await expect(app.text('12p-1p')).toBeVisible();
  await expect(app.page.getByText('Karl Fenn')).toHaveCount(0);
  service.release();
  await expect(app.text('Karl Fenn')).toBeVisible();
  expect(asked()).toEqual([
    [first, 'true'],
    [second, 'true'],
    [second, 'false'],
    [second, 'true'],
  ]);

  // Whoever has read a case isn't led away from it by a connection that was lost in their pocket.
  service.answer(CASE, 503);
  await app.toBackground();
  await app.toForeground();
  await button(app, 'Retry').click();
  await expect(app.text('12p-1p')).toBeVisible();
  await expect(app.page.getByText('Karl Fenn')).toHaveCount(0);
});

test('where a company doesn’t protect its patients’ data, nobody can unlock it', async ({
  app,
  service,
}) => {
  service.setSwitch(HIDES_DATA_IN_PLACE, true);
  await openOperations(app, service);
  await entry(app, 'PNAI', 'OR 1').first().click();
  await button(app, /^Patient/).click();
  await expect(app.text(/^Please reach out to your administrator/)).toBeVisible();
  await expect(app.text('7a-3:30p')).toBeVisible();
  expect(service.calls(CASE).map(({ headers }) => headers.phienabled)).toEqual(['false']);
});
