import { expect, test } from './support/journey.ts';
import { MAYA, OWEN } from './support/names.ts';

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
