import { type Browser, type BrowserContext, chromium, type Page } from '@playwright/test';
import { findChromium } from '../scripts/chromium.mjs';

/** About as much slower as the phones of ordinary people are than a developer's machine. */
const SLOWER = 4;

export function startBrowser(): Promise<Browser> {
  const args = process.getuid?.() === 0 ? ['--no-sandbox'] : [];
  return chromium.launch({ executablePath: findChromium(), args });
}

export const newPhone = (browser: Browser) =>
  browser.newContext({ viewport: { width: 390, height: 844 } });

export async function openSlowPage(phone: BrowserContext) {
  const page = await phone.newPage();
  const devTools = await phone.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  return { page, devTools };
}

/** In milliseconds, from a press to the moment when the screen has been drawn anew. */
export async function timeToNextFrame(
  page: Page,
  event: 'click' | 'keydown',
  press: () => Promise<void>,
): Promise<number> {
  const frame = page.evaluate(
    (name) =>
      new Promise<number>((resolve) => {
        const measure = ({ timeStamp }: Event) =>
          requestAnimationFrame(() => {
            const { port1, port2 } = new MessageChannel();
            port1.onmessage = () => resolve(performance.now() - timeStamp);
            port2.postMessage(undefined);
          });
        window.addEventListener(name, measure, { capture: true, once: true });
      }),
    event,
  );
  await page.evaluate(() => {});
  await press();
  return frame;
}

/** In milliseconds, from a press to the first frame in which an element of this kind is seen. */
export async function timeUntilSeen(
  page: Page,
  selector: string,
  press: () => Promise<void>,
): Promise<number> {
  const time = page.evaluate(
    (kind) =>
      new Promise<number>((resolve) => {
        const wait = ({ timeStamp }: Event) =>
          requestAnimationFrame(function look(now) {
            const isSeen = [...document.querySelectorAll(kind)].some((one) =>
              one.checkVisibility(),
            );
            if (isSeen) resolve(now - timeStamp);
            else requestAnimationFrame(look);
          });
        window.addEventListener('click', wait, { capture: true, once: true });
      }),
    selector,
  );
  await page.evaluate(() => {});
  await press();
  return time;
}
