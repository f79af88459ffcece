import type { BrowserContext, Locator, Page } from '@playwright/test';

declare global {
  var lastTap: { x: number; y: number; at: number } | undefined;
}

/** Longer than a double tap takes, and wider than a finger trembles. */
const LOOK_MS = 400;
const SAME_PLACE = 25;

const lookingFirst = new WeakSet<object>();

/**
 * A person looks before they tap something else in the same place, and a robot doesn't: its tap would be taken for
 * the second half of a double tap. With this it does, but between the taps of a `dblclick`, and with the mouse.
 */
export async function lookBeforeTapping(context: BrowserContext, page: Page) {
  await context.addInitScript(() => {
    const note = ({ clientX: x, clientY: y }: MouseEvent) => {
      globalThis.lastTap = { x, y, at: performance.now() };
    };
    addEventListener('click', note, true);
  });

  const locator: Locator = Object.getPrototypeOf(page.locator('body'));
  if (lookingFirst.has(locator)) return;
  lookingFirst.add(locator);
  const { click } = locator;
  for (const name of ['click', 'dblclick'] as const) {
    const tap = locator[name];
    locator[name] = async function tapAfterLook(options) {
      const owner = this.page();
      if (await owner.evaluate(wasJustTapped)) {
        // Pages slide in: only what stands still has its place.
        await click.call(this, { ...options, trial: true });
        if (await this.evaluate(isInSamePlace, SAME_PLACE)) await owner.clock.runFor(LOOK_MS);
      }
      return tap.call(this, options);
    };
  }
}

/** What a tap does may take a while to be drawn, and counts from then on. */
const wasJustTapped = () =>
  globalThis.lastTap !== undefined && performance.now() - globalThis.lastTap.at < 1500;

function isInSamePlace(element: Element, samePlace: number): boolean {
  const { x, y } = globalThis.lastTap ?? { x: 0, y: 0 };
  const box = element.getBoundingClientRect();
  return Math.hypot(box.x + box.width / 2 - x, box.y + box.height / 2 - y) < samePlace;
}
