import type { App } from './support/app.ts';
import type { Change } from './support/changes.ts';
import { CLOCK_CHANGES } from './support/clockChanges.ts';
import { expect, test } from './support/journey.ts';
import { MESSAGE_CHANGES } from './support/messageChanges.ts';
import { MAYA, NORTHFIELD } from './support/names.ts';
import { button, seen } from './support/visible.ts';

const TODAY = '2026-06-10';

/** How each says that nothing came of it, and what is pressed then. */
const OWN_WORDS: Record<string, { told: string; again?: (app: App) => Promise<void> }> = {
  'clocking in': { told: 'Clock In Error' },
  'clocking out': { told: 'Clock Out Error' },
  'a transfer': { told: 'Transfer Error' },
  'a reply': { told: 'Not sent.', again: (app) => button(app, 'Send Again').click() },
  'a new message': { told: 'Your message has not been sent.' },
};

const isOffered = ({ name }: Change) => name in OWN_WORDS;

for (const change of [...CLOCK_CHANGES, ...MESSAGE_CHANGES].filter(isOffered)) {
  const { name, path, count, prepare, open, press } = change;
  const { told, again = press } = OWN_WORDS[name] ?? {};

  test(`${name}: a service that has failed says so, and is asked again at once`, async ({
    app,
    service,
  }) => {
    service.removeShifts(MAYA, NORTHFIELD, TODAY);
    prepare?.(service);
    await app.open();
    await app.signIn(MAYA);
    await app.text(NORTHFIELD).click();
    await open(app);
    const before = count(service.records(NORTHFIELD, TODAY));
    app.expectError(/500/);
    service.answer({ method: 'POST', path }, 500);
    await press(app);
    const words = new RegExp(`${told}.*went wrong at Dozara`, 's');
    expect(await app.hears(words)).not.toContain('No answer');
    await app.takePicture(name);
    const ok = seen(app, 'Alert:Ok');
    if (await ok.isVisible()) await ok.click();

    await again(app);
    await expect.poll(() => count(service.records(NORTHFIELD, TODAY))).toBe(before + 1);
  });
}
