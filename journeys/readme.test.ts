/*
 * Fills the service with Owen's shifts, a message thread and a self-scheduling period, then walks
 * through the app once and stops for a picture at the home page, the thread and the calendar. The
 * data goes in before the app opens. The way a picture is taken is settled once at the start, and
 * the three stops share it.
 */
import { join } from 'node:path';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { day, MARCH, openMarch } from './support/selfScheduling.ts';
import { button, buttonWith, seen, shifts } from './support/visible.ts';

const DAY = '2026-02-10';

test.use({ now: `${DAY}T06:55:00-05:00`, deviceScaleFactor: 2 });

/** The README shows them; with `--update-snapshots` they are taken anew. */
test('the first pages that somebody sees', async ({ app, service }, { config }) => {
  // Playwright's other modes, `missing` and `none`, leave the files under `docs/pictures` alone
  // and go through `app.takePicture`.
  const isRenewing = ['all', 'changed'].includes(config.updateSnapshots);
  const takePicture = (name: string) =>
    isRenewing
      ? app.page.screenshot({ path: join(import.meta.dirname, `../docs/pictures/${name}.png`) })
      : app.takePicture(name);

  // Clears the first day, so that the shift added by the loop is Owen's only one there.
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  for (const date of [DAY, '2026-02-11', '2026-02-12']) {
    service.addShift(OWEN, NORTHFIELD, { date, start: '07:00', end: '19:00' });
  }
  const threadKey = service.addMessage('Ada Abbott', NORTHFIELD, {
    to: [OWEN],
    subject: 'Thursday night',
    content: 'Could you take my night on Thursday? I can do your Saturday.',
  });
  const answers = ['Saturday suits me', 'I have just asked for the swap, you only need to agree.'];
  service.addMessage(OWEN, NORTHFIELD, { threadKey, content: answers });
  service.addPeriod(NORTHFIELD, MARCH);
  await app.open();
  await app.signIn(OWEN);
  await expect(shifts(app).first()).toBeVisible();
  await seen(app, 'Toast:Close').click();
  await button(app, 'Clock In').click();
  await app.hears('Successfully Clocked In');
  // The message must have left before the picture, or its presence there would depend on timing.
  await expect(app.text('Successfully Clocked In')).toHaveCount(0);
  await takePicture('home');

  await seen(app, 'Tab:Messages').click();
  await buttonWith(app, 'Thursday night').click();
  await expect(app.text(/^I have just asked/)).toBeVisible();
  await takePicture('messages');

  await seen(app, 'Navigation:Back').click();
  await openMarch(app);
  await expect(day(app, '20:NoOpens')).toBeVisible();
  await seen(app, 'Toast:Close').click();
  await expect(seen(app, 'Toast:Close')).toHaveCount(0);
  await takePicture('selfScheduling');
});
