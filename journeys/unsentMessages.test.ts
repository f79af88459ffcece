import { keyOf } from '../service/hospital/keys.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { keepOnItsWay } from './support/onItsWay.ts';
import { button, seen } from './support/visible.ts';
import { openFromMenu, openMessages } from './support/ways.ts';
import { writeNewMessage, writeReply } from './support/writeMessage.ts';

const NOT_SENT = /not (been )?sent/i;
const MESSAGING = `messaging/${keyOf('company', 1)}`;
const BEDS = { to: [OWEN], subject: 'Beds', content: 'Is bed 4 free?' };

const pathOf = (threadKey: number) => `${MESSAGING}/messageThreads/${threadKey}/messages`;

async function reply(app: App) {
  await writeReply(app, 'Beds', 'From 7');
  await button(app, 'Send').click();
}

test('whoever has left the conversation is told that their reply was refused', async ({
  app,
  service,
}) => {
  const path = pathOf(service.addMessage('Ada Abbott', NORTHFIELD, BEDS));
  service.answer({ method: 'POST', path }, 400);
  await openMessages(app, OWEN);
  const letItArrive = await keepOnItsWay(app, path);
  await reply(app);
  await seen(app, 'Navigation:Back').click();
  await seen(app, 'Tab:Home').click();
  letItArrive();
  await expect(app.text(NOT_SENT)).toBeVisible();
  await expect(app.text(/^In “Beds/)).toBeVisible();
});

test('a refused reply is marked in the list until it has arrived, or was thrown away', async ({
  app,
  service,
}) => {
  const threadKey = service.addMessage('Ada Abbott', NORTHFIELD, BEDS);
  const conversation = seen(app, `MessageThread:${threadKey}`);
  await openMessages(app, OWEN);
  for (const endIt of [
    () => button(app, 'Send Again').click(),
    async function throwAway() {
      await button(app, 'Delete').click();
      await button(app, 'Delete').last().click();
    },
  ]) {
    service.answer({ method: 'POST', path: pathOf(threadKey) }, 400);
    await reply(app);
    await seen(app, 'Navigation:Back').click();
    await expect(conversation).toHaveAccessibleName(NOT_SENT);
    await conversation.click();
    await endIt();
    await expect(button(app, 'Send Again')).toHaveCount(0);
    await seen(app, 'Navigation:Back').click();
    await expect(conversation).not.toHaveAccessibleName(NOT_SENT);
  }
});

test('a reply that arrives after a gateway has given up on it is not called unsent', async ({
  app,
  service,
}) => {
  const threadKey = service.addMessage('Ada Abbott', NORTHFIELD, BEDS);
  const path = pathOf(threadKey);
  service.answer({ method: 'POST', path }, 504);
  await openMessages(app, OWEN);
  await reply(app);
  // Once to open the conversation, and once to look for the reply.
  await expect.poll(() => service.calls({ method: 'GET', path }).length).toBeGreaterThan(1);
  service.addMessage(OWEN, NORTHFIELD, { threadKey, content: 'From 7' });
  await app.page.clock.runFor(60_000);
  await expect(app.text('From 7')).toHaveCount(1);
  await expect(app.text(NOT_SENT)).toHaveCount(0);
});

for (const { what, write, again } of [
  {
    what: 'a reply',
    write: (app: App) => writeReply(app, 'Beds', 'From 7'),
    again: 'Send Again',
  },
  {
    what: 'a new message',
    write: (app: App) => writeNewMessage(app, 'Ada Abbott', 'From 7'),
    again: 'Send',
  },
]) {
  test(`signing out asks first while ${what} isn’t sent`, async ({ app, service }) => {
    service.addMessage('Ada Abbott', NORTHFIELD, BEDS);
    service.answer({ method: 'POST', path: `${MESSAGING}/*` }, 400);
    await openMessages(app, OWEN);
    await write(app);
    await button(app, 'Send').click();
    await expect(app.text(NOT_SENT)).toBeVisible();
    await seen(app, 'Tab:Home').click();
    await openFromMenu(app, 'SignOut');
    await button(app, 'Cancel').click();

    await seen(app, 'Tab:Messages').click();
    await button(app, again).click();
    const previews = () =>
      service.messageThreads(OWEN, NORTHFIELD).map(({ PreviewText }) => PreviewText);
    await expect.poll(previews).toContain('From 7');
  });
}
