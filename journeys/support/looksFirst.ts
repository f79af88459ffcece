import type { BrowserContext, Locator, Page } from '@playwright/test';

declare global {
  var lastTap: { y: number; at: number } | undefined;
}

/** Longer than a double tap takes. */
const LOOK_MS = 400;

const lookingFirst = new WeakSet<object>();

/**
 * A person looks before they tap something else in the same place, and a robot doesn't: its tap would be taken for
 * the second half of a double tap. With this it does, but between the taps of a `dblclick`, and with the mouse.
 */
export async function lookBeforeTapping(context: BrowserContext, page: Page) {
  await context.addInitScript(() => {
    const note = ({ clientY: y }: MouseEvent) => {
      globalThis.lastTap = { y, at: performance.now() };
    };
    addEventListener('click', note, true);
  });

  const locator: Locator = Object.getPrototypeOf(page.locator('body'));
  if (lookingFirst.has(locator)) return;
  lookingFirst.add(locator);
  for (const name of ['click', 'dblclick'] as const) {
    const tap = locator[name];
    locator[name] = async function tapAfterLook(options) {
      if (await this.evaluate(wasJustTapped)) await this.page().waitForTimeout(LOOK_MS);
      return tap.call(this, options);
    };
  }
}

/** In the page. What a tap does may take a while to be drawn. */
function wasJustTapped(element: Element): boolean {
  const { lastTap } = globalThis;
  if (!lastTap || performance.now() - lastTap.at > 1500) return false;
  const { x, y, width, height } = element.getBoundingClientRect();
  const [middle, top] = [x + width / 2, y + height / 2];
  // A page still slides in from the side, and what is out of sight may be scrolled to the same place.
  const isInSight = element.contains(document.elementFromPoint(middle, top));
  return !isInSight || Math.abs(top - lastTap.y) < 25;
}
