import type { App } from '../support/app.ts';

declare global {
  var touched: { x: number; y: number; button: Element; looks: string } | undefined;
  /** Its text, and whether it's ticked. */
  var looksOf: (button: Element) => string;
}

/** The next button that is pressed can be pressed again, wherever it is. */
export const noteNextPress = ({ page }: App) =>
  page.evaluate(() => {
    globalThis.touched = undefined;
    globalThis.looksOf = (button) =>
      `${button.textContent} ${button.ariaChecked ?? ''} ${button.matches(':checked')}`;
    function note({ target, clientX: x, clientY: y }: PointerEvent) {
      const pressed = target as Element;
      const button = pressed.closest('[role=button],[role=checkbox]') ?? pressed;
      globalThis.touched = { x, y, button, looks: looksOf(button) };
    }
    document.addEventListener('pointerdown', note, { capture: true, once: true });
  });

export const hasPressed = ({ page }: App) => page.evaluate(() => globalThis.touched !== undefined);

/** At the same place, as nervous fingers do, whatever is there by now. */
export async function pressAgain({ page }: App) {
  const place = await page.evaluate(() => globalThis.touched);
  if (place) await page.mouse.click(place.x, place.y);
}

/** Whether somebody who reads the screen would press it again. */
export const isStillThere = ({ page }: App) =>
  page.evaluate(() => {
    if (!globalThis.touched) return false;
    const { x, y, button, looks } = globalThis.touched;
    return button.contains(document.elementFromPoint(x, y)) && looksOf(button) === looks;
  });
