import { keyOf } from '../service/hospital/keys.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { seen } from './support/visible.ts';
import { openNotifications } from './support/ways.ts';

test('the hub hears of a phone only while its owner looks at it', async ({ app, service }) => {
  service.setSwitch(1153, true);
  const connections = () => service.hubConnections(MAYA).length;
  await app.open();
  await app.signIn();
  await expect.poll(connections).toBe(1);

  await app.toBackground();
  await expect.poll(connections).toBe(0);
  await app.toForeground();
  await expect.poll(connections).toBe(1);

  // Lost on the way, it is made again.
  service.clearCalls();
  service.dropHubConnections();
  await expect.poll(() => service.calls({ path: 'signalr-core' })).toHaveLength(1);
  await expect.poll(connections).toBe(1);
});

test('a hub that tells of each reading is not answered with ever more questions', async ({
  app,
  service,
}) => {
  service.setSwitch(1153, true);
  service.letHubTalk();
  const key = service.addMessage(MAYA, NORTHFIELD, { to: [OWEN], content: 'Is bed 4 free?' });
  await app.open();
  await app.signIn(OWEN);
  await expect.poll(() => service.hubConnections(OWEN)).toHaveLength(1);
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await app.openLink(`/UniversalLinks/Company/${keyOf('company', 1)}/Messages/${key}`);
  await expect(app.text('Is bed 4 free?')).toBeVisible();

  await app.page.waitForTimeout(3000);
  const questions = service.calls({
    method: 'GET',
    path: `messaging/*/messageThreads/${key}/messages`,
  });
  expect(questions.length).toBeGreaterThan(1);
  expect(questions.length).toBeLessThan(6);
  // What nobody was told of by a notification comes all the same.
  service.addMessage(MAYA, NORTHFIELD, { threadKey: key, content: 'Maybe bed 5?' });
  await expect(app.text('Maybe bed 5?')).toBeVisible({ timeout: 11_000 });
});

test('whoever allows no notifications sees a notice come all the same', async ({
  app,
  service,
}) => {
  service.setSwitch(1153, true);
  await app.open();
  await app.signIn(OWEN);
  await openNotifications(app);
  await expect.poll(() => service.hubConnections(OWEN)).toHaveLength(1);
  const asked = () => service.calls({ path: 'notification/list' }).length;
  await expect.poll(asked).toBe(1);
  service.addNotice(OWEN, NORTHFIELD, { type: 50, title: 'Your shift has moved' });
  await expect(app.text('Your shift has moved')).toBeVisible();
  expect(asked()).toBe(2);
});

test('a hub that soon loses its phones sees them less and less', async ({ app, service }) => {
  app.expectError(/WebSocket/);
  service.setSwitch(1153, true);
  service.loseHubConnectionsAfter(50);
  await app.open();
  await app.signIn(OWEN);
  const connections = () => service.calls({ path: 'signalr-core' }).length;
  await expect.poll(connections).toBe(1);
  for (let seconds = 0; seconds < 120; seconds += 2) {
    await app.page.clock.runFor(2000);
    await app.page.waitForTimeout(80);
  }
  expect(connections()).toBeGreaterThan(2);
  expect(connections()).toBeLessThan(10);
});

test('developers see the hub’s events arrive', async ({ app, service }) => {
  service.setSwitch(1153, true);
  service.setSwitch(983, true);
  await app.open();
  await app.signIn(OWEN);
  await app.page.getByRole('button', { name: 'Menu' }).click();
  await app.page.getByRole('menuitem', { name: 'Developer Options' }).click();
  // The hub's connection, and push notifications.
  await expect(app.page.getByRole('img', { name: 'Working', exact: true })).toHaveCount(2);
  await app.takePicture('options');

  await app.text('SignalR Connection State').click();
  await app.text('Send Update').click();
  await expect(app.text('Received')).toHaveCount(2);
  await app.takePicture('diagnostics');
  await app.page.clock.runFor(3000);
  await expect(app.text('Received')).toHaveCount(0);
  await app.page.getByTestId('Alert:Ok').click();

  await app.text('Push Notification State').click();
  await expect(app.text('Subscribed')).toBeVisible();
  await app.text('Send Test Notification').click();
  await expect
    .poll(() => service.calls({ path: 'PushNotification/TestMessage' }))
    .toMatchObject([{ body: { title: 'Hello' } }]);
  await app.takePicture('push');
});
