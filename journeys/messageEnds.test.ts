import { keyOf } from '../service/hospital/keys.ts';
import type { Service } from '../service/server.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, RIVERSIDE } from './support/names.ts';
import { keepOnItsWay } from './support/onItsWay.ts';
import { button, buttonWith, seen, shifts } from './support/visible.ts';
import { changeCompany } from './support/ways.ts';
import { field, writeNewMessage, writeReply } from './support/writeMessage.ts';

const DAY = '2026-06-10';
const FIRST = keyOf('company', 1);
const PAGE = 'sendPage/send';

type Steer = Service['steer'];

/** With a conversation, and a shift whose owner has a pager. */
async function openNorthfield(app: App, service: Steer) {
  const beds = { to: [MAYA], subject: 'Beds', content: 'Is bed 4 free?' };
  service.addMessage('Ada Abbott', NORTHFIELD, beds);
  service.removeShifts(MAYA, NORTHFIELD, DAY);
  service.addShift(MAYA, NORTHFIELD, { date: DAY, start: '07:00', end: '15:00' });
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
}

async function openRiverside(app: App) {
  await seen(app, 'Tab:Requests').click();
  await changeCompany(app, RIVERSIDE);
  await expect(seen(app, 'Header:Home')).toBeVisible();
}

async function writePage(app: App) {
  await shifts(app, DAY).click();
  await button(app, 'Page').click();
  await field(app, 'Call Back Number').fill('5550199');
}

const companiesAsked = (service: Steer, path: string) =>
  service.calls({ method: 'POST', path }).map(({ headers }) => headers['x-dozara-companykey']);

for (const { what, path, write } of [
  {
    what: 'a reply',
    path: `messaging/${FIRST}/messageThreads/*`,
    async write(app: App) {
      await seen(app, 'Tab:Messages').click();
      await writeReply(app, 'Beds', 'From 7');
    },
  },
  {
    what: 'a new message',
    path: `messaging/${FIRST}/messages/create`,
    async write(app: App) {
      await seen(app, 'Tab:Messages').click();
      await writeNewMessage(app, 'Ada Abbott', 'From 7');
    },
  },
  { what: 'a page', path: PAGE, write: writePage },
]) {
  test(`whoever has changed company is told where ${what} was refused`, async ({
    app,
    service,
  }) => {
    service.answer({ method: 'POST', path }, 400);
    await openNorthfield(app, service);
    await write(app);
    const letItArrive = await keepOnItsWay(app, path);
    await button(app, 'Send').click();
    await openRiverside(app);

    letItArrive();
    await expect(app.text(new RegExp(NORTHFIELD))).toBeVisible();
    expect(companiesAsked(service, path)).toEqual([FIRST]);
  });
}

test('“Retry” takes up a page after a change of company, and sends it where it was written', async ({
  app,
  service,
}) => {
  service.answer({ path: PAGE }, 400);
  await openNorthfield(app, service);
  await writePage(app);
  await button(app, 'Send').click();
  await expect(app.text('Retry')).toBeVisible();
  await openRiverside(app);

  // The company's own advice stands above it.
  await expect(app.text(/^Adjust the first day/)).toBeVisible();
  await app.text('Retry').click();
  await expect(field(app, 'Call Back Number')).toHaveValue('5550199');
  await button(app, 'Send').click();
  await expect.poll(() => companiesAsked(service, PAGE)).toEqual([FIRST, FIRST]);
});

test('a page that a failing service may have sent all the same is not called unsent', async ({
  app,
  service,
}) => {
  service.answer({ path: PAGE }, 503);
  await openNorthfield(app, service);
  await writePage(app);
  await button(app, 'Send').click();
  await expect(app.text(/the page may have been sent/)).toBeVisible();
});

for (const { name, tab, open } of [
  { name: 'Create Request', tab: 'Requests' },
  {
    name: 'Reject Swap',
    tab: 'Swaps',
    open: (app: App) =>
      buttonWith(app, /-Way Swap/)
        .first()
        .click(),
  },
]) {
  test(`what could not be sent doesn’t lie over “${name}”`, async ({ app, service }) => {
    service.answer({ path: PAGE }, 400);
    await openNorthfield(app, service);
    await writePage(app);
    const letItArrive = await keepOnItsWay(app, PAGE);
    await button(app, 'Send').click();
    await seen(app, `Tab:${tab}`).click();
    await open?.(app);
    await expect(button(app, name)).toBeVisible();
    letItArrive();
    await expect(app.text('Retry')).toBeVisible();
    // The message would go by itself.
    await button(app, name).click({ timeout: 5000 });
  });
}

test('a message is swiped out of the way, or closed by keys', async ({ app, service }) => {
  const { page } = app;
  service.answer({ path: PAGE }, 400);
  await openNorthfield(app, service);
  const advice = app.text(/^Adjust the first day/);
  await expect(advice).toBeVisible();
  await app.letFingerRest();
  const { x = 0, y = 0 } = (await advice.boundingBox()) ?? {};
  await page.mouse.move(x + 20, y + 10);
  await page.mouse.down();
  await page.mouse.move(x + 220, y + 10, { steps: 5 });
  await page.mouse.up();
  await expect(advice).toHaveCount(0);

  await writePage(app);
  const letItArrive = await keepOnItsWay(app, PAGE);
  await button(app, 'Send').click();
  await seen(app, 'Tab:Requests').click();
  letItArrive();
  await expect(app.text('Retry')).toBeVisible();
  await seen(app, 'Toast:Close').focus();
  await page.keyboard.press('Enter');
  await expect(app.text('Retry')).toHaveCount(0);
});
