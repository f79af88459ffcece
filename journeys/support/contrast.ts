import type { App } from './app.ts';

/** Less than this can't be read in a dark corridor, or in the sun. */
const LEAST_CONTRAST = 3.5;

/** What stands on the screen, but for disabled controls, in letters that hardly differ from what is behind them. */
export const hardToRead = ({ page }: App): Promise<string[]> =>
  page.evaluate((least) => {
    // Icons are letters, too, of no alphabet.
    const HAS_LETTERS = /[\p{L}\p{N}]/u;
    const texts = [...document.querySelectorAll<HTMLElement>('body [dir="auto"]')];
    return texts
      .filter(isInView)
      .filter(isFaint)
      .map(({ textContent }) => textContent);

    function isInView(text: HTMLElement) {
      const { left, top, width, height } = text.getBoundingClientRect();
      const inFront = document.elementFromPoint(left + width / 2, top + height / 2);
      return HAS_LETTERS.test(text.textContent) && text.contains(inFront);
    }
    function isFaint(text: HTMLElement) {
      if (text.closest('[aria-disabled=true]')) return false;
      const behind = colorBehind(text);
      const letters = luminance(lay(getComputedStyle(text).color, behind));
      const [dark = 0, light = 0] = [letters, luminance(behind)].sort((a, b) => a - b);
      return (light + 0.05) / (dark + 0.05) < least;
    }
    function colorBehind(element: Element | null): number[] {
      if (!element) return [255, 255, 255];
      const { backgroundColor } = getComputedStyle(element);
      const isOpaque = backgroundColor.startsWith('rgb(');
      return lay(backgroundColor, isOpaque ? [] : colorBehind(element.parentElement));
    }
    function lay(color: string, behind: number[]): number[] {
      const [red = 0, green = 0, blue = 0, alpha = 1] = (color.match(/[\d.]+/g) ?? []).map(Number);
      return [red, green, blue].map((part, i) => part * alpha + (behind[i] ?? 0) * (1 - alpha));
    }
    function luminance(color: number[]) {
      const [red = 0, green = 0, blue = 0] = color.map((part) => (part / 255) ** 2.2);
      return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
    }
  }, LEAST_CONTRAST);
