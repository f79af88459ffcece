import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { GRACE, NORTHFIELD, NORTHGATE, OWEN } from './support/names.ts';
import { seen } from './support/visible.ts';
import { openMessages } from './support/ways.ts';

const TELLS_OF_NEWS = 1153;
const CHANGES = { method: 'POST', path: 'messaging/*' };

const row = ({ page }: App, name: string | RegExp) => page.getByRole('button', { name });

test('what was archived can be had back, and the archive shows all there is', async ({
  app,
  service,
}) => {
  for (const subject of ['Alpha', 'Beta']) {
    service.addMessage('Ada Abbott', NORTHFIELD, { to: [OWEN], subject, content: 'Hi' });
  }
  await openMessages(app, OWEN);
  const archive = async (subject: string) => {
    await expect(row(app, subject)).toBeVisible();
    await app.letFingerRest();
    await seen(app, 'Header:More').click();
    await app.text('Select To Archive').click();
    await app.page.getByRole('checkbox', { name: subject }).click();
    await app.page.getByRole('button', { name: 'Archive Selected' }).dblclick();
    await expect(app.text('1 Archived').last()).toBeVisible();
    await expect(row(app, subject)).toHaveCount(0);
  };

  await archive('Alpha');
  await app.text('UNDO').click();
  await expect(row(app, 'Alpha')).toBeVisible();
  await app.page.clock.runFor(6000);
  expect(service.calls(CHANGES)).toEqual([]);

  await archive('Alpha');
  service.answer(CHANGES, 400);
  await archive('Beta');
  // The first one has left by now, and was refused.
  await expect(row(app, 'Alpha')).toBeVisible();
  expect(await app.hears('Not Archived')).toContain('Alpha');
  // The banner goes by itself: a picture in between would show half of it.
  await app.page.clock.runFor(10_000);
  await app.takePicture('threads');

  await seen(app, 'NavTab:NotificationCenterArchive').click();
  await seen(app, 'Header:More').click();
  await app.text('Archived Messages').click();
  await expect(row(app, 'Beta')).toBeVisible();
  // They are on the last page of all.
  await expect(row(app, 'Ben Berger')).toBeVisible();
  await app.takePicture('archive');
});

/** To the left, over most of a conversation. */
async function swipe({ page: { mouse } }: App, y: number, meanwhile = async () => {}) {
  await mouse.move(360, y);
  await mouse.down();
  await mouse.move(250, y, { steps: 10 });
  await meanwhile();
  await mouse.move(40, y, { steps: 10 });
  await mouse.up();
}

const placeOf = async (app: App, subject: string) =>
  ((await row(app, subject).boundingBox())?.y ?? 0) + 20;

test('a swipe archives without opening, and so does the page of details', async ({
  app,
  service,
}) => {
  service.setSwitch(TELLS_OF_NEWS, true);
  await openMessages(app, OWEN);
  await swipe(app, await placeOf(app, 'Bed 4'));
  await expect(app.text('1 Archived')).toBeVisible();
  await expect(row(app, 'Bed 4')).toHaveCount(0);
  await app.text('UNDO').click();

  service.addMessage('Ada Abbott', NORTHFIELD, { to: [OWEN], subject: 'Alpha', content: 'Hi' });
  await expect(row(app, 'Alpha')).toBeInViewport();
  await row(app, 'Bed 4').click();
  await seen(app, 'Navigation:Back').click();
  await expect(row(app, 'Alpha')).toBeInViewport();

  await row(app, 'Bed 4').click();
  await seen(app, 'Messages:Details').click();
  await expect(app.text('Owen Pratt (You)')).toBeVisible();
  await app.takePicture('details');
  await app.text('Archive').dblclick();
  await expect(row(app, 'Flu shots')).toBeVisible();
  await expect(row(app, 'Bed 4')).toHaveCount(0);
  expect(service.calls({ method: 'POST', path: 'messaging/*' })).toHaveLength(1);
});

test('a swipe never archives a message that has come under the finger', async ({
  app,
  phoneOf,
  service,
}) => {
  service.setSwitch(TELLS_OF_NEWS, true);
  await openMessages(app, OWEN);
  const tablet = await phoneOf(OWEN);
  await seen(tablet, 'Tab:Messages').click();
  const y = await placeOf(app, 'Bed 4');

  await swipe(app, y, async function archiveElsewhere() {
    await swipe(tablet, await placeOf(tablet, 'Bed 4'));
    await expect(tablet.text('1 Archived')).toBeVisible();
    await tablet.page.clock.runFor(10_000);
    await expect.poll(() => service.calls(CHANGES)).toHaveLength(1);
    service.addMessage('Ada Abbott', NORTHFIELD, { to: [OWEN], subject: 'Alpha', content: 'Hi' });
    await expect(row(app, 'Bed 4')).toHaveCount(0);
  });
  await app.page.clock.runFor(10_000);
  await expect(row(app, 'Alpha')).toBeInViewport();
  expect(service.calls(CHANGES)).toHaveLength(1);
});

test('whoever comes back from a message finds the list as they left it', async ({
  app,
  service,
}) => {
  for (let number = 10; number < 50; number++) {
    const message = { to: [OWEN], subject: `Bed ${number}`, content: 'Free' };
    service.addMessage('Ada Abbott', NORTHFIELD, message);
  }
  await openMessages(app, OWEN);
  // Before that there is nothing to scroll.
  await expect(row(app, 'Bed 49')).toBeVisible();
  await app.page.mouse.move(200, 400);
  await app.page.mouse.wheel(0, 1130);
  await expect(row(app, 'Bed 34')).toBeInViewport();
  const place = await placeOf(app, 'Bed 34');

  await row(app, 'Bed 34').click();
  await seen(app, 'Navigation:Back').click();
  await expect.poll(() => placeOf(app, 'Bed 34')).toBe(place);
});

test('hidden messages can be read after the PIN, and are hidden again', async ({
  app,
  service,
}) => {
  service.setSwitch(517, true);
  service.addMessage('Ada Abbott', NORTHGATE, {
    to: [GRACE],
    subject: 'Beds',
    content: 'Two left',
  });
  await app.open();
  await app.signIn(GRACE);
  await app.text(NORTHGATE).click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await app.toBackground();
  await app.toForeground();
  await seen(app, 'Tab:Messages').click();
  await expect(row(app, 'Beds')).toContainText('******');
  await app.takePicture('hidden');

  await row(app, 'Beds').click();
  await app.text('PIN').click();
  await app.page.getByRole('textbox', { name: '4 Digit PIN' }).fill('1234');
  await app.text('Submit').click();
  await expect(app.text('Reveal Hidden Data')).toHaveCount(0);
  await app.page.goBack();
  await expect(row(app, 'Beds')).toContainText('Two left');

  await app.toBackground();
  await app.toForeground();
  await expect(row(app, 'Beds')).toContainText('******');
});

test('a company without messages begins with what it has to tell', async ({ app, service }) => {
  service.changeRights(OWEN, NORTHFIELD, { isSecureMessagingEnabled: false });
  await openMessages(app, OWEN);
  await expect(seen(app, 'NavTab:NotificationCenterNotifications')).toHaveAttribute(
    'aria-selected',
    'true',
  );
  await expect(seen(app, /^Notice:/).first()).toBeVisible();
});
