import type { App } from './support/app.ts';
import { type Change, DAY } from './support/changes.ts';
import { TRANSFER } from './support/clockChanges.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, RIVERSIDE } from './support/names.ts';
import { keepOnItsWay } from './support/onItsWay.ts';
import { REQUEST_CHANGES } from './support/requestChanges.ts';
import { SHIFT_CHANGES } from './support/shiftChanges.ts';
import { seen } from './support/visible.ts';
import { changeCompany } from './support/ways.ts';

test.beforeEach(({ service }) => service.removeShifts(MAYA, NORTHFIELD, DAY));

/** It reaches the service only once the returned function is called. */
async function pressAndLeave(app: App, { path, open, press }: Change): Promise<() => void> {
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  await open(app);
  const arrive = await keepOnItsWay(app, path);
  await press(app);
  await seen(app, 'Tab:Messages').click();
  return arrive;
}

for (const change of [...SHIFT_CHANGES, ...REQUEST_CHANGES, TRANSFER]) {
  const { name, prepare, done, refused, record = '', tab, beginning } = change;
  const call = { path: `${change.path}*` };

  test(`${name}: who has left hears that it is done, and finds none of it open`, async ({
    app,
    service,
  }) => {
    prepare?.(service);
    const arrive = await pressAndLeave(app, change);
    arrive();
    expect(await app.hears(done)).toContain(record);
    await expect(seen(app, 'Header:Messages')).toBeVisible();
    // What has to be read lies over the tabs.
    const close = app.text('Close');
    if (await close.isVisible()) await close.click();
    await seen(app, `Tab:${tab}`).click();
    await expect(seen(app, beginning)).toBeVisible();
  });

  test(`${name}: sent to its own company alone, and its refusal told in the next one`, async ({
    app,
    service,
  }) => {
    prepare?.(service);
    const arrive = await pressAndLeave(app, change);
    const companies = (asked: { path: string }) =>
      service.calls(asked).map(({ headers }) => headers['x-dozara-companykey']);
    const [northfield] = companies({ path: 'navigation' });
    await changeCompany(app, RIVERSIDE);
    await expect(seen(app, 'Header:Home')).toBeVisible();

    // It goes out once more, with a new token.
    service.answer(call, 401);
    service.answer(call, 400, {});
    arrive();
    await expect.poll(() => companies(call)).toHaveLength(2);
    expect(companies(call)).toEqual([northfield, northfield]);
    const told = await app.hears(refused);
    for (const one of [record, NORTHFIELD]) expect(told).toContain(one);
  });
}
