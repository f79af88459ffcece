import type { App } from './support/app.ts';
import { CLOCK_CHANGES } from './support/clockChanges.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, SAMUEL } from './support/names.ts';
import { keepOnItsWay } from './support/onItsWay.ts';
import { button, seen } from './support/visible.ts';
import { openNotifications } from './support/ways.ts';

const TODAY = '2026-06-10';

const punch = CLOCK_CHANGES.find(({ name }) => name === 'a missing punch');

const setStatus = async (app: App, name: string) => {
  await button(app, `Status of ${name}: Unconfirmed`).click();
  await app.text('Confirmed').last().click();
};

const flip = (app: App, kind: string) =>
  app.page.getByRole('switch', { name: `${kind}: E-mail`, exact: true }).click();

for (const { what, who = MAYA, path, open, press, goOn, named } of [
  {
    what: 'a punch, on another tab',
    path: 'manageTimePunches/modifyTimePunch',
    open: punch?.open,
    press: punch?.press,
    goOn: (app: App) => seen(app, 'Tab:Requests').click(),
    named: 'on June 10, 2026',
  },
  {
    what: 'what a colleague has confirmed, beside the next colleague',
    who: SAMUEL,
    path: 'tracker/SetConfirmationStatus',
    async open(app: App) {
      await seen(app, 'Tab:Messages').click();
      await seen(app, 'NavTab:DailyAssignmentNotificationTracker').click();
    },
    press: (app: App) => setStatus(app, 'PNAI'),
    goOn: (app: App) => expect(button(app, 'Status of PNAI: Unconfirmed')).toBeVisible(),
    named: 'PNAI, June 10, 2026',
  },
  {
    what: 'one kind of notices, beside the next kind',
    path: 'notification/userPreference',
    async open(app: App) {
      await openNotifications(app);
      await seen(app, 'Header:More').click();
      await app.text('Settings').click();
    },
    press: (app: App) => flip(app, 'Request Denied'),
    goOn: (app: App) => flip(app, 'Request Approved'),
    named: 'Request Denied',
  },
]) {
  test(`a slow refusal says whose it is: ${what}`, async ({ app, service }) => {
    service.removeShifts(MAYA, NORTHFIELD, TODAY);
    punch?.prepare?.(service);
    await app.open();
    await app.signIn(who);
    if (who === MAYA) await app.text(NORTHFIELD).click();
    await open?.(app);
    const arrive = await keepOnItsWay(app, path);
    app.expectError(/400/);
    service.answer({ method: 'POST', path }, 400);
    await press?.(app);
    await goOn(app);
    arrive();
    expect(await app.hears(/Not (Submitted|Changed|Saved)/)).toContain(named);
  });
}
