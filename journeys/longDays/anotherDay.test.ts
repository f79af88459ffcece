import type { App } from '../support/app.ts';
import { expect, test } from '../support/journey.ts';
import { NOAH } from '../support/names.ts';
import { button, seen } from '../support/visible.ts';
import { openFromMenu } from '../support/ways.ts';
import { pass } from './weigh.ts';

test.use({ now: '2026-12-28T21:00:00-05:00', trace: 'off' });
test.skip(!process.env.ROUNDS, 'They take minutes: ROUNDS=20 npm run journeys -- longDays');

const HOUR_S = 3600;

/** The item of the menu, and what is pressed there. */
const PAGES = [
  ['Home'],
  ['Home', 'Switch to Month'],
  ['Request'],
  ['Request', 'Create Request'],
  ['Swap', 'Add Swap'],
  ['NotificationCenter', 'Tracker'],
  ['Schedule', 'Schedule By Staff'],
  ['Schedule', 'Year at a Glance'],
  ['Schedule', 'Daily Schedule'],
  ['Schedule', 'Available Shifts'],
  ['Schedule', 'Available Shifts With My Schedule'],
  ['Schedule', 'ICU'],
  ['Schedule', 'Everyone on Duty'],
  ['Daily'],
  ['NewDaily'],
  ['TimeClock'],
];

for (const [item = '', press] of PAGES) {
  const name = press ?? item;
  test(`${name} is after a week in the pocket as if it were just opened`, async ({
    app,
    service,
  }) => {
    await app.open();
    await app.signIn(NOAH);
    await openPage(app, item, press);
    await app.toBackground();
    await pass(app, service, 6 * 24 * HOUR_S);
    await app.toForeground();
    const lived = await readWhenStill(app);

    await app.page.reload();
    await openPage(app, item, press);
    expect(lived).toEqual(await readWhenStill(app));
  });
}

async function openPage(app: App, item: string, press?: string) {
  await expect(seen(app, 'Tab:Home')).toBeVisible();
  await openFromMenu(app, item);
  if (press)
    await button(app, press)
      .or(app.page.getByRole('tab', { name: press }))
      .first()
      .click();
  await readWhenStill(app);
}

/** What is in sight, once nothing has changed for a second. */
async function readWhenStill(app: App): Promise<string[]> {
  let before: string[] = [];
  let now: string[] = [];
  do {
    await app.page.waitForTimeout(1000);
    [before, now] = [now, await readScreen(app)];
  } while (now.length === 0 || before.join() !== now.join());
  return now;
}

const readScreen = (app: App) =>
  app.page.evaluate(() => {
    const isInSight = (element: Element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      const top = document.elementFromPoint(x + width / 2, y + height / 2);
      return top !== null && (element.contains(top) || top.contains(element));
    };
    const texts = [...document.querySelectorAll('[dir="auto"]')].filter(isInSight);
    return texts.map((text) => text.textContent ?? '');
  });
