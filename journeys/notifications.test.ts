import { keyOf } from '../service/hospital/keys.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { GRACE, MAYA, NORTHFIELD, NORTHGATE, OWEN, SAMUEL } from './support/names.ts';
import { pinPad } from './support/pin.ts';
import { seen } from './support/visible.ts';
import { openNotifications } from './support/ways.ts';

const ARCHIVE = { path: 'notification/archiveBulk' };

/** Without those of the other tab, which lies behind this one. */
const row = ({ page }: App, name: string) => page.getByRole('button', { name });

test('a notice leads to the decided request and back, and counts as read', async ({
  app,
  phoneOf,
  service,
}) => {
  service.addRequest(NORTHFIELD, { email: OWEN, date: '2026-07-01' });
  service.changeRights(SAMUEL, NORTHFIELD, { isRequestBundlingAndWorkflowsEnabled: false });
  const approver = await phoneOf(SAMUEL);
  await openNotifications(approver);
  await approver.text('Owen Pratt: Vacation on Wed, Jul 1').click();
  await seen(approver, 'RequestDetails:Approve').click();
  await expect(seen(approver, 'Header:Messages')).toBeVisible();

  await app.open();
  await app.signIn(OWEN);
  await expect(seen(app, 'Tab:Messages')).toContainText('2');
  await openNotifications(app);
  service.clearCalls();
  // The service takes its time, and the person taps again.
  service.delay({ path: 'notification' }, 1000);
  await app.text('Vacation on Wed, Jul 1').dblclick();
  await expect(app.text('Wednesday, July 1, 2026')).toBeVisible();
  expect(service.calls({ path: 'notification/read' })).toHaveLength(1);

  await seen(app, 'RequestDetails:Back').click();
  await expect(seen(app, 'NavTab:NotificationCenterNotifications')).toHaveText('Notifications1');
  await expect(seen(app, 'Tab:Messages')).toContainText('1');
  await app.takePicture('notices');
});

test('what is archived can be had back, until it is sent once', async ({ app, service }) => {
  for (const title of ['Alpha', 'Beta', 'Gamma']) {
    service.addNotice(OWEN, NORTHFIELD, { type: 50, title });
  }
  await app.open();
  await app.signIn(OWEN);
  await openNotifications(app);
  const archive = async (...titles: string[]) => {
    await expect(row(app, titles[0] as string)).toBeVisible();
    await seen(app, 'Header:More').click();
    await app.text('Select To Archive').click();
    for (const name of titles) await app.page.getByRole('checkbox', { name }).click();
    await app.page.getByRole('button', { name: 'Archive Selected' }).dblclick();
    await expect(app.text(`${titles.length} Archived`)).toBeVisible();
    await expect(row(app, titles[0] as string)).toHaveCount(0);
  };

  await archive('Alpha', 'Beta');
  await app.text('UNDO').dblclick();
  await expect(row(app, 'Alpha')).toBeVisible();
  await app.page.clock.runFor(6000);
  expect(service.calls(ARCHIVE)).toEqual([]);

  service.drop(ARCHIVE);
  await archive('Beta');
  await seen(app, 'NavTab:NotificationCenterArchive').click();
  await expect(row(app, 'Beta')).toBeVisible();
  await seen(app, 'NavTab:NotificationCenterNotifications').click();
  await expect(row(app, 'Gamma')).toBeVisible();
  await expect(row(app, 'Beta')).toHaveCount(0);
});

test('a link into another company opens its notice behind the lock, above the list', async ({
  app,
  service,
}) => {
  const requestKey = service.addRequest(NORTHFIELD, { email: GRACE, date: '2026-07-01' });
  service.changeRequest(NORTHFIELD, requestKey, { status: 2 });
  const key = service.notices(GRACE, NORTHFIELD).at(-1)?.key;
  const link = `/UniversalLinks/Company/${keyOf('company', 1)}/NotificationCenterItems/${key}`;
  await app.open();
  await app.signIn(GRACE);
  await app.text(NORTHGATE).click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await app.toBackground();
  await app.toForeground();
  await expect(pinPad(app)).toBeFocused();
  await app.openLink(link);
  expect(service.calls({ path: 'notification' })).toEqual([]);
  await app.page.keyboard.type('1234');

  await expect(app.text('Wednesday, July 1, 2026')).toBeVisible();
  await seen(app, 'RequestDetails:Back').click();
  await expect(app.text('Vacation on Wed, Jul 1')).toBeVisible();

  service.removeNotice(NORTHFIELD, key as number);
  await app.openLink(link);
  await expect(app.text('This notification no longer exists')).toBeVisible();
  await app.text('OK').click();
  await expect(app.text('Vacation on Wed, Jul 1')).toHaveCount(0);
});

test('what was archived stays so, also when a link leads into another company at once', async ({
  app,
  service,
}) => {
  const key = service.addNotice(MAYA, NORTHFIELD, { type: 50, title: 'Alpha' });
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  await openNotifications(app);
  await expect(row(app, 'Alpha')).toBeVisible();
  await seen(app, 'Header:More').click();
  await app.text('Select To Archive').click();
  await app.page.getByRole('checkbox', { name: 'Alpha' }).click();
  await app.page.getByRole('button', { name: 'Archive Selected' }).click();
  await expect(app.text('1 Archived')).toBeVisible();
  await app.openLink(`/UniversalLinks/Company/${keyOf('company', 2)}/Requests`);
  await expect
    .poll(() => service.notices(MAYA, NORTHFIELD).find((notice) => notice.key === key)?.isArchived)
    .toBe(true);
});

test('whoever puts the phone down right after a tap finds the notice open, or hears that it is gone', async ({
  app,
  service,
}) => {
  await app.open();
  await app.signIn(GRACE);
  await app.text(NORTHFIELD).click();
  await openNotifications(app);

  const tapAndLock = async () => {
    await expect(app.text('Flu shots in the staff room')).toBeVisible();
    service.hold({ path: 'notification' });
    await app.text('Flu shots in the staff room').click();
    await expect.poll(() => service.calls({ path: 'notification' })).toHaveLength(1);
    await app.toBackground();
    await app.toForeground();
    await expect(pinPad(app)).toBeFocused();
    service.release();
    service.clearCalls();
    await app.page.keyboard.type('1234');
  };
  await tapAndLock();
  await expect(app.text('Every morning this week, from 7 to 9.')).toBeVisible();
  await seen(app, 'Navigation:Back').click();
  // What was read is asked for again, and must not find the next one gone.
  await expect
    .poll(() => service.calls({ path: 'notification/list' }))
    .toContainEqual(expect.objectContaining({ status: 200 }));

  service.removeNotice(NORTHFIELD, service.notices(GRACE, NORTHFIELD)[0]?.key as number);
  await tapAndLock();
  await expect(app.text('This notification no longer exists')).toBeVisible();
});
