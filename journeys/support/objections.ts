import { expect, type Page } from '@playwright/test';
import axe from 'axe-core';

declare global {
  interface Window {
    axe: typeof axe;
  }
}

/** What axe objects to, and we have a reason for. */
const EXCEPTIONS = {
  // What is spoken writes out what the screen abbreviates: "7:00 PM to 7:00 AM" for "7:00p 7:00a".
  'label-content-name-mismatch': { enabled: false },
  // Browsers let keys scroll what holds nothing to press.
  'scrollable-region-focusable': { enabled: false },
};

const OPTIONS: axe.RunOptions = {
  rules: EXCEPTIONS,
  // Pages of the web site are not ours.
  iframes: false,
  resultTypes: ['violations', 'incomplete'],
};

/** Serious faults for whoever doesn't see the screen well, or not at all; each with the element and the reason. */
async function findObjections(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  return page.evaluate(async (options) => {
    const findPlaces = () =>
      Array.from(document.querySelectorAll('[dir]'), (text) => {
        const { x, y } = text.getBoundingClientRect();
        return `${Math.round(x)} ${Math.round(y)}`;
      }).join();
    const places = findPlaces();

    const { getClientRects } = Element.prototype;
    // For axe, whatever lies over a text hides its colours, also what draws nothing and only holds toasts and dialogs.
    Element.prototype.getClientRects = function rectsOfWhatIsDrawn(this: Element) {
      const { backgroundColor, opacity } = getComputedStyle(this);
      const isDrawn = backgroundColor !== 'rgba(0, 0, 0, 0)' || opacity !== '1';
      const isPlain = this instanceof HTMLDivElement && !this.dir;
      return isPlain && !isDrawn ? ([] as unknown as DOMRectList) : getClientRects.call(this);
    };
    const { violations, incomplete } = await window.axe.run(document, options).finally(() => {
      Element.prototype.getClientRects = getClientRects;
    });
    if (findPlaces() !== places) return ['Something still moves.'];

    const isSerious = ({ impact }: axe.Result) => impact === 'serious' || impact === 'critical';
    // Screen readers leave out the name of what has no role.
    const unspoken = incomplete.filter(({ id }) => id === 'aria-prohibited-attr');
    // For axe, letters in the colour of their ground may be hidden on purpose. Only those of a PIN are.
    const unseen = incomplete
      .filter(({ id }) => id === 'color-contrast')
      .map((result) => ({
        ...result,
        nodes: result.nodes.filter(
          ({ any, html }) =>
            !html.includes('type="password"') &&
            any.some(({ data }) => data?.messageKey === 'equalRatio'),
        ),
      }));
    return [...violations.filter(isSerious), ...unspoken, ...unseen].flatMap(({ id, nodes }) =>
      nodes.map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
    );
  }, OPTIONS);
}

/** Safari on iPhones zooms into fields with smaller letters, and the page stays as it is then. */
const LEGIBLE_PX = 16;

const findSmallFields = (page: Page): Promise<string[]> =>
  page.evaluate((legible) => {
    const fields = document.querySelectorAll(
      'input:not([type=checkbox], [type=radio], [type=file]), textarea, select',
    );
    return Array.from(fields)
      .filter((field) => Number.parseFloat(getComputedStyle(field).fontSize) < legible)
      .map(({ outerHTML }) => `Letters below ${legible} pixels: ${outerHTML}`);
  }, LEGIBLE_PX);

/** What comes or goes is given the time to: a banner goes by itself after some seconds. */
export const refuseObjections = (page: Page) =>
  expect
    .poll(async () => [...(await findObjections(page)), ...(await findSmallFields(page))], {
      message: 'nothing serious is found',
    })
    .toEqual([]);
