import type { Service } from '../service/server.ts';
import type { App, Push } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { GRACE, NORTHFIELD, NORTHGATE, OWEN, SAMUEL } from './support/names.ts';
import { pinPad } from './support/pin.ts';
import { seen } from './support/visible.ts';
import { openMenu } from './support/ways.ts';

const CONSOLIDATED = 983;

/** What the phone gets once a request for this day has been decided. */
function decide(service: Service['steer'], email: string, date: string): Push {
  service.notices(email, NORTHFIELD);
  const key = service.addRequest(NORTHFIELD, { email, date });
  service.changeRequest(NORTHFIELD, key, { status: 2 });
  service.notices(email, NORTHFIELD);
  return { id: `push ${date}`, data: service.pushes(email).at(-1) ?? {} };
}

async function backToList(app: App) {
  await seen(app, 'RequestDetails:Back').click();
  await expect(seen(app, 'NavTab:NotificationCenterNotifications')).toBeVisible();
}

async function signOut(app: App) {
  await openMenu(app);
  await app.text('Sign Out').click();
  await expect(app.page.getByRole('button', { name: 'Log In' })).toBeVisible();
}

test('a press opens its notice once, with the app open, asleep or closed', async ({
  app,
  service,
}) => {
  await app.open();
  await app.signIn(OWEN);
  await expect(seen(app, 'Header:Home')).toBeVisible();
  service.clearCalls();

  const whileOpen = decide(service, OWEN, '2026-07-01');
  await app.push({ arrival: whileOpen });
  await app.push({ press: whileOpen });
  await app.push({ press: whileOpen });
  await expect(app.text('Wednesday, July 1, 2026')).toBeVisible();
  await backToList(app);

  const whileAsleep = decide(service, OWEN, '2026-07-02');
  await app.toBackground();
  await app.push({ press: whileAsleep });
  await app.toForeground();
  await app.push({ press: whileAsleep });
  await expect(app.text('Thursday, July 2, 2026')).toBeVisible();
  await backToList(app);

  const whileClosed = decide(service, OWEN, '2026-07-03');
  await app.deviceAnswers('pushNotifications', { opening: whileClosed });
  await app.open();
  await app.push({ press: whileClosed });
  await expect(app.text('Friday, July 3, 2026')).toBeVisible();
  await backToList(app);
  expect(service.calls({ path: 'notification/read' })).toHaveLength(3);

  await app.push({ arrival: decide(service, OWEN, '2026-07-06') });
  await expect(app.text('Vacation on Mon, Jul 6')).toBeVisible();
});

test('what a notification tells stands in the list as well, however young that is', async ({
  app,
  service,
}) => {
  service.notices(OWEN, NORTHFIELD);
  const key = service.addRequest(NORTHFIELD, { email: OWEN, date: '2026-07-01' });
  await app.open();
  await app.signIn(OWEN);
  await seen(app, 'Tab:Requests').click();
  await seen(app, 'NavTab:RequestHistory').click();
  const request = seen(app, /^Requests:History:2026-07-01/);
  await expect(request).toHaveAccessibleName(/pending$/);
  await seen(app, 'Tab:Home').click();

  service.changeRequest(NORTHFIELD, key, { status: 2 });
  service.notices(OWEN, NORTHFIELD);
  await app.push({ arrival: { id: 'decided', data: service.pushes(OWEN).at(-1) ?? {} } });
  await seen(app, 'Tab:Requests').click();
  await expect(request).toHaveAccessibleName(/approved$/);
});

test('a press behind the lock waits for the PIN of whoever it is for', async ({ app, service }) => {
  const press = decide(service, GRACE, '2026-07-01');
  await app.open();
  await app.signIn(GRACE);
  await app.text(NORTHGATE).click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  const lock = async () => {
    await app.toBackground();
    await app.toForeground();
    await expect(pinPad(app)).toBeFocused();
  };
  await lock();
  await app.push({ press });
  expect(service.calls({ path: 'notification' })).toEqual([]);
  await app.page.keyboard.type('1234');
  await expect(app.text('Wednesday, July 1, 2026')).toBeVisible();
  await backToList(app);

  await lock();
  await app.push({ press: { ...press, id: 'for Grace' } });
  await app.page
    .getByRole('button', { name: /back|log out|sign out/i })
    .filter({ visible: true })
    .click();
  await app.signIn(SAMUEL);
  await expect(app.text('Schedule By Staff')).toBeVisible();
  expect(service.calls({ path: 'notification' })).toHaveLength(1);

  service.clearCalls();
  service.hold({ path: 'device' });
  await openMenu(app);
  await app.text('Sign Out').click();
  await expect.poll(() => service.calls({ path: 'device' })).toHaveLength(1);
  await app.push({ press: { ...press, id: 'while signing out' } });
  service.release();
  await expect(app.page.getByRole('button', { name: 'Log In' })).toBeVisible();
  expect(service.calls({ path: 'company' })).toEqual([]);
});

for (const isConsolidated of [false, true]) {
  test(`a phone belongs to whoever uses it, ${isConsolidated ? 'subscribed' : 'registered'}`, async ({
    app,
    service,
  }) => {
    service.setSwitch(CONSOLIDATED, isConsolidated);
    const tokens = (email: string) => service.devices(email).map(({ pushToken }) => pushToken);
    await app.open();
    await app.signIn(OWEN);
    await expect.poll(() => tokens(OWEN)).toHaveLength(1);
    const [first] = tokens(OWEN);
    await expect(seen(app, 'Header:Home')).toBeVisible();
    await signOut(app);
    expect(tokens(OWEN)).toEqual([]);

    await app.signIn(OWEN);
    await expect.poll(() => tokens(OWEN)).toHaveLength(1);
    expect(tokens(OWEN)).not.toEqual([first]);
    await expect(seen(app, 'Header:Home')).toBeVisible();
    await signOut(app);

    await app.signIn(SAMUEL);
    await expect.poll(() => tokens(SAMUEL)).toHaveLength(1);
    expect(tokens(OWEN)).toEqual([]);
  });
}
