import { keyOf } from '../service/hospital/keys.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { begin, chooseDays, chooseTask } from './support/makeRequest.ts';
import { MAYA, NORTHFIELD, OWEN, RIVERSIDE } from './support/names.ts';
import { button, seen } from './support/visible.ts';
import { changeCompany, openMessages } from './support/ways.ts';
import { chooseRecipients, field, writeNewMessage } from './support/writeMessage.ts';

const MESSAGING = `messaging/${keyOf('company', 1)}`;
const SUBMIT = { path: 'mobileRequest/addRequest' };

const isAboutBed = ({ Subject }: { Subject: string | null }) => Subject === 'Bed 12';

test('a new message whose answer was lost is known again after a colleague has replied', async ({
  app,
  service,
}) => {
  const conversations = () => service.messageThreads(OWEN, NORTHFIELD).filter(isAboutBed);
  await openMessages(app, OWEN);
  await writeNewMessage(app, 'Ada Abbott', 'Is it free?');
  await field(app, 'Subject').fill('Bed 12');
  service.lose({ method: 'POST', path: `${MESSAGING}/messages/create` });
  service.answer({ method: 'GET', path: `${MESSAGING}/*` }, 503, {}, 'always');
  await button(app, 'Send').click();
  await expect(app.text(/^No Answer$/)).toBeVisible();
  // Also for whoever looks once that has gone.
  await expect(app.text(/^Maybe not sent/)).toBeVisible();

  const threadKey = conversations()[0]?.MessageThreadKey;
  service.addMessage('Ada Abbott', NORTHFIELD, { threadKey, content: 'From 7' });
  service.answerNormally();
  await button(app, 'Send').click();
  await expect(field(app, 'Message')).toHaveCount(0);
  expect(conversations()).toHaveLength(1);
});

for (const { what, leave } of [
  {
    what: 'a notification was pressed',
    async leave(app: App, data: Record<string, unknown>) {
      await app.push({ press: { id: 'list', data } });
      await expect(app.text('Who has the list?')).toBeVisible();
      await seen(app, 'Navigation:Back').click();
    },
  },
  {
    what: 'another company was opened',
    async leave(app: App) {
      await seen(app, 'Tab:Home').click();
      for (const company of [RIVERSIDE, NORTHFIELD]) {
        await changeCompany(app, company);
        await expect(seen(app, 'Header:Home')).toBeVisible();
      }
      await seen(app, 'Tab:Messages').click();
    },
  },
]) {
  test(`who was chosen before ${what} doesn’t get the next message`, async ({ app, service }) => {
    await app.open();
    await app.signIn(MAYA);
    await app.text(NORTHFIELD).click();
    await seen(app, 'Tab:Messages').click();
    await chooseRecipients(app, 'Ada Abbott', 'Ben Berger');
    service.addMessage(OWEN, NORTHFIELD, { to: [MAYA], content: 'Who has the list?' });
    await leave(app, service.pushes(MAYA).at(-1) ?? {});

    await writeNewMessage(app, 'Clara Castillo', 'Is it free?');
    await field(app, 'Subject').fill('Bed 12');
    await button(app, 'Send').click();
    await expect(field(app, 'Message')).toHaveCount(0);
    const sent = service.messageThreads(MAYA, NORTHFIELD).find(isAboutBed);
    expect(sent?.UserRecipients.map(({ Name }) => Name)).toEqual(['Maya Brooks', 'Clara Castillo']);
  });
}

for (const { end, day, shows } of [
  { end: 'runs into a conflict', day: 'March 17', shows: /ran into conflicts/ },
  { end: 'would split a shift', day: 'March 24', shows: /will result in a split/ },
]) {
  test.describe('while a request is on its way', () => {
    test.use({ now: '2026-03-02T05:00:00-05:00' });

    test(`whoever writes a message hears that it ${end}, and goes on writing`, async ({
      app,
      service,
    }) => {
      await begin(app);
      await chooseTask(app, 'VAC');
      await chooseDays(app, 'Start Date', day, day);
      service.hold(SUBMIT);
      await button(app, 'Submit').click();
      await seen(app, 'Tab:Messages').click();
      await writeNewMessage(app, 'Ada Abbott', 'Is bed 4 free?');

      const arrival = app.page.waitForResponse(`**/${SUBMIT.path}`);
      service.release();
      await arrival;
      await app.letFingerRest();
      await expect(field(app, 'Message')).toHaveValue('Is bed 4 free?');
      await app.hears(/request/i);
      await seen(app, 'Tab:Requests').click();
      await expect(app.text(shows)).toBeVisible();
    });
  });
}
