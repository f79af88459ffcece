import { readdirSync, readFileSync } from 'node:fs';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test as journey } from './support/journey.ts';
import { NORTHFIELD, PRIYA } from './support/names.ts';
import { button, seen } from './support/visible.ts';
import { openFromMenu, openMessages } from './support/ways.ts';

/** A browser that keeps on the disk what browsers do. The others of these journeys keep nothing. */
const test = journey.extend<{ profile: string }>({
  profile: async ({ browserName: _ }, use) => {
    const folder = await mkdtemp(join(tmpdir(), 'dozara-profile-'));
    await use(folder);
    await rm(folder, { recursive: true });
  },
  context: async ({ playwright, profile, launchOptions, baseURL, viewport }, use) => {
    const options = { ...launchOptions, baseURL, viewport };
    const context = await playwright.chromium.launchPersistentContext(profile, options);
    await use(context);
    await context.close();
  },
});

const UNSENT = 'She may come at 7';

/** What is typed is kept in letters of two bytes. */
const WAYS_TO_WRITE = ['utf8', 'utf16le'] as const;
/** From then on a browser has put down what would bring its page back. */
const UNTIL_KEPT_MS = 6000;

const filesWith = (folder: string, text: string) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => join(parentPath, name))
    .filter((file) => {
      const content = readFileSync(file);
      return WAYS_TO_WRITE.some((way) => content.includes(Buffer.from(text, way)));
    });

test('after the sign-out nothing of patients and messages is left on the disk', async ({
  app,
  profile,
  service,
}) => {
  const [first] = service
    .cases(NORTHFIELD, '2026-06-10', PRIYA)
    .filter(({ room }) => room === 'OR 1');
  const patient = first?.patient ?? '';
  const message = { subject: 'Bed 4', content: 'Wants to see her daughter' };
  service.addMessage('Ada Abbott', NORTHFIELD, { to: [PRIYA], ...message });

  await openMessages(app, PRIYA);
  await app.text(message.subject).click();
  await expect(app.text(message.content)).toBeVisible();
  await seen(app, 'messageInput').fill(UNSENT);
  await app.page.waitForTimeout(UNTIL_KEPT_MS);
  await seen(app, 'Navigation:Back').click();
  await seen(app, 'Tab:Home').click();
  await seen(app, 'Schedule:Select:PNAI:OR 1:2026-06-10').first().click();
  await expect(app.text(patient)).toBeVisible();
  await seen(app, 'Navigation:Back').click();
  await openFromMenu(app, 'SignOut');
  await button(app, 'Sign Out').click();
  await expect(button(app, 'Log In')).toBeVisible();
  await app.page.context().close();

  // Shows that what is kept can be read here at all.
  expect(filesWith(profile, 'appinfo/ping')).not.toEqual([]);
  for (const text of [patient, message.subject, message.content, UNSENT]) {
    expect(filesWith(profile, text)).toEqual([]);
  }
});
