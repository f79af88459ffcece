import type { BrowserContext } from '@playwright/test';
import { type Figure, median } from './figure.mts';
import { openSlowPage, press, timeUntilSeen } from './phone.mts';

const ROUNDS = 9;
/** Somebody looks at a month for that long before they turn to the next. */
const SETTLED_MS = 2000;
const SHOWN = ':not([aria-hidden="true"]) > [role="grid"]';
const WITH_ALL_DAYS = ':not(:has([aria-label$=", loading"], [aria-label$=", not loaded"]))';

/** Back and forth between this month and the next, which both have shifts. */
export async function measureMonth(phone: BrowserContext, app: string): Promise<Figure> {
  const { page } = await openSlowPage(phone);
  await page.goto(app);
  await page.getByText('Month', { exact: true }).click();
  const nextMonth = page.getByRole('button', { name: 'Next month' });
  await nextMonth.waitFor();
  const name = await page.locator(SHOWN).getAttribute('aria-label');
  const next = `${SHOWN}:not([aria-label="${name}"])${WITH_ALL_DAYS}`;

  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    if (round > 0) await page.getByRole('button', { name: 'Previous month' }).click();
    await page.waitForTimeout(SETTLED_MS);
    times.push(await timeUntilSeen(page, next, () => press(nextMonth)));
  }
  await page.close();
  return {
    what: 'From the press on "next month" to the month with all its days',
    value: median(times),
    unit: 'ms',
    aim: 50,
    details: `${Math.round(Math.min(...times))} to ${Math.round(Math.max(...times))} ms; calendar components that people know take 150 to 270 ms`,
  };
}
