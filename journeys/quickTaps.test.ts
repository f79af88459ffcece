import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NOAH, NORTHFIELD, OWEN } from './support/names.ts';
import { button, buttonWith, seen } from './support/visible.ts';
import { openMessages } from './support/ways.ts';

/** As fingers do it: what the first tap changes is there before the second. */
const DOUBLE_TAP = { delay: 60 };

const contact = ({ page }: App, name: string) => page.getByRole('checkbox', { name, exact: true });

test('whoever is searched and tapped twice is chosen, and nobody who stands there afterwards', async ({
  app,
}) => {
  await openMessages(app, OWEN);
  await button(app, 'Compose Message').click();
  await app.page.getByRole('textbox', { name: 'Search contacts' }).fill('grace');
  await expect(contact(app, 'Ben Berger')).toHaveCount(0);
  await contact(app, 'Grace Holm').dblclick(DOUBLE_TAP);
  await expect(contact(app, 'Ben Berger')).toBeVisible();
  await expect(app.page.getByRole('checkbox', { checked: true })).toHaveCount(1);

  // Several are chosen as quickly as one can tap.
  for (const name of ['Ben Berger', 'Clara Castillo']) await contact(app, name).click();
  await expect(button(app, 'Recipients (3)')).toBeVisible();
});

test('"Archive" pressed twice archives one conversation, and opens none', async ({ app }) => {
  await openMessages(app, OWEN);
  const bed4 = app.page.getByRole('button', { name: 'Bed 4' });
  const { y = 0 } = (await bed4.boundingBox()) ?? {};
  const { mouse, clock } = app.page;
  await mouse.move(360, y + 20);
  await mouse.down();
  await mouse.move(280, y + 20, { steps: 10 });
  await mouse.up();
  await clock.runFor(300);
  await mouse.dblclick(360, y + 20, DOUBLE_TAP);
  await expect(bed4).toHaveCount(0);
  await app.text('UNDO').click();
  await expect(bed4).toBeVisible();
});

test('what opens to be written in takes the keys, also after two taps', async ({
  app,
  service,
}) => {
  service.changeRights(NOAH, NORTHFIELD, { isRequestBundlingAndWorkflowsEnabled: false });
  await app.open();
  await app.signIn(NOAH);
  await button(app, 'Search').dblclick(DOUBLE_TAP);
  await app.page.keyboard.type('OR');
  await expect(seen(app, 'TextSearch:SearchField')).toHaveValue('OR');

  await seen(app, 'Tab:Requests').click();
  await buttonWith(app, /Ben Berger, pending/).click();
  await button(app, 'Add Notes').dblclick(DOUBLE_TAP);
  await expect(seen(app, 'Alert:Ok')).toBeVisible();
  await app.page.keyboard.type('Cover found');
  await expect(app.page.getByRole('textbox', { name: 'Add Note' })).toHaveValue('Cover found');
});
