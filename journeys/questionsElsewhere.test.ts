import { keyOf } from '../service/hospital/keys.ts';
import type { App } from './support/app.ts';
import { DAY } from './support/changes.ts';
import { expect, test } from './support/journey.ts';
import { chooseDays, chooseTask } from './support/makeRequest.ts';
import { MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { cartSent } from './support/shiftChanges.ts';
import { button, seen } from './support/visible.ts';

const RIVERSIDE_KEY = keyOf('company', 2);

for (const { name, path, yes, ask } of [
  {
    name: 'whether to wait for a full day',
    path: 'request',
    yes: 'OK',
    async ask(app: App) {
      await seen(app, 'Tab:Requests').click();
      await button(app, 'Create Request').click();
      await chooseTask(app, 'VAC');
      await chooseDays(app, 'Start Date', 'June 12', 'June 12');
      await button(app, 'Submit').click();
      await expect(app.text(/is full on/)).toBeVisible();
    },
  },
  {
    name: 'whether an administrator may be asked about swaps',
    path: cartSent.path,
    yes: 'Submit',
    async ask(app: App) {
      await cartSent.open(app);
      await cartSent.press(app);
      await expect(app.text(/require admin approval/)).toBeVisible();
    },
  },
]) {
  test(`asked ${name}, they answer for no other company, and are told so`, async ({
    app,
    service,
  }) => {
    for (const email of [MAYA, OWEN]) service.removeShifts(email, NORTHFIELD, DAY);
    service.addShift(MAYA, NORTHFIELD, { date: DAY, task: 'ED D' });
    service.addShift(OWEN, NORTHFIELD, { date: DAY, task: 'ICU D' });
    await app.open();
    await app.signIn(MAYA);
    await app.text(NORTHFIELD).click();
    await ask(app);
    await app.openLink(`/UniversalLinks/Company/${RIVERSIDE_KEY}/Requests`);
    await expect(app.text(/^No Requests Pending/)).toBeVisible();

    // The question may have been closed with its company.
    const answer = app.text(new RegExp(`^${yes}$`)).last();
    if (await answer.isVisible()) await answer.click();
    await app.hears(NORTHFIELD);
    const sentTo = service.calls({ path }).map(({ headers }) => headers['x-dozara-companykey']);
    expect(sentTo).not.toContain(RIVERSIDE_KEY);
  });
}
