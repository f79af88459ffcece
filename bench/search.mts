import type { Browser, Page } from '@playwright/test';
import { compare, type Figure, median } from './figure.mts';
import { newPhone, openSlowPage, timeToNextFrame } from './phone.mts';

const KEYS = 'day day day ';

declare global {
  /** Of pages/schedule.tsx. */
  var openSearch: () => void;
}

/** From a key to the answer on screen, in a large schedule and in a small one. */
export async function measureSearch(browser: Browser, pages: string): Promise<Figure> {
  const large = await type(browser, `${pages}/?5000`);
  const small = await type(browser, `${pages}/?100`);
  return compare(
    'A key pressed in the search with 5,000 shifts, against 100',
    large,
    small,
    'ms',
    2,
  );
}

async function type(browser: Browser, address: string): Promise<number> {
  const phone = await newPhone(browser);
  const { page } = await openSlowPage(phone);
  await page.goto(address);
  await page
    .getByTestId(/^Schedule:Select/)
    .first()
    .waitFor();
  await page.evaluate(() => globalThis.openSearch());
  const time = await typeInSearch(page);
  await phone.close();
  return time;
}

/** In milliseconds, from a key to what it found; the search is open already. */
export async function typeInSearch(page: Page): Promise<number> {
  await page.getByPlaceholder('Search...').focus();
  await page.waitForTimeout(1000);

  const times: number[] = [];
  for (const key of KEYS) {
    times.push(await timeToNextFrame(page, 'keydown', () => page.keyboard.press(key)));
    await page.waitForTimeout(300);
  }
  return median(times);
}
