import {
  type Browser,
  type BrowserContext,
  chromium,
  type Locator,
  type Page,
} from '@playwright/test';
import { findChromium } from '../scripts/chromium.mjs';

/** About as much slower as the phones of ordinary people are than a developer's machine. */
const SLOWER = 4;

const browserOptions = () => ({
  executablePath: findChromium(),
  args: process.getuid?.() === 0 ? ['--no-sandbox'] : [],
});

export const startBrowser = () => chromium.launch(browserOptions());

const SCREEN = { viewport: { width: 390, height: 844 } };

export const newPhone = (browser: Browser) => browser.newContext(SCREEN);

/** With a disk, on which a browser keeps what it has compiled. */
export const newPhoneWithDisk = (folder: string) =>
  chromium.launchPersistentContext(folder, { ...browserOptions(), ...SCREEN });

export async function openSlowPage(phone: BrowserContext) {
  const page = await phone.newPage();
  const devTools = await phone.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  return { page, devTools };
}

/** As a finger does, which rests for a moment: what follows counts from when it leaves. */
export const press = (button: Locator) => button.click({ delay: 60 });

type Press = () => Promise<void>;

/** In milliseconds, from a press to the moment when the screen has been drawn anew. */
export const timeToNextFrame = (page: Page, event: 'click' | 'keydown', act: Press) =>
  timeFrame(page, event, act, 'body');

/** And to the moment when one has been drawn that shows an element of this kind. */
export const timeUntilSeen = (page: Page, selector: string, act: Press) =>
  timeFrame(page, 'click', act, selector);

/** And to the moment when a text can be read: the whole of it, not below the edge of a list. */
export const timeUntilReadable = (page: Page, text: string, act: Press) =>
  timeFrame(page, 'click', act, '[dir="auto"]', text);

async function timeFrame(
  page: Page,
  event: string,
  act: Press,
  selector: string,
  wantedText?: string,
) {
  const time = page.evaluate(
    ({ name, kind, text }) =>
      new Promise<number>((resolve) => {
        const wait = ({ timeStamp }: Event) =>
          requestAnimationFrame(function look() {
            const isSeen = [...document.querySelectorAll(kind)].some(
              (one) =>
                one.checkVisibility() &&
                (text === undefined || (one.textContent === text && isReadable(one))),
            );
            if (!isSeen) {
              requestAnimationFrame(look);
              return;
            }
            // What is posted now arrives after the frame.
            const { port1, port2 } = new MessageChannel();
            port1.onmessage = () => resolve(performance.now() - timeStamp);
            port2.postMessage(undefined);
          });
        window.addEventListener(name, wait, { capture: true, once: true });

        function isReadable(one: Element) {
          const { left, top, bottom } = one.getBoundingClientRect();
          return [top + 1, bottom - 1].every((y) => document.elementFromPoint(left + 1, y) === one);
        }
      }),
    { name: event, kind: selector, text: wantedText },
  );
  await page.evaluate(() => {});
  await act();
  return time;
}
