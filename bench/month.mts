import type { BrowserContext } from '@playwright/test';
import { type Figure, median } from './figure.mts';
import { openSlowPage, press, timeToNextFrame } from './phone.mts';

const MONTHS = 9;

export async function measureMonth(phone: BrowserContext, app: string): Promise<Figure> {
  const { page } = await openSlowPage(phone);
  await page.goto(app);
  await page.getByText('Month', { exact: true }).click();
  const nextMonth = page.getByRole('button', { name: 'Next month' });
  await nextMonth.waitFor();

  const times: number[] = [];
  for (let month = 0; month < MONTHS; month++) {
    await page.waitForTimeout(1500);
    times.push(await timeToNextFrame(page, 'click', () => press(nextMonth)));
  }
  await page.close();
  return {
    what: 'From the press on "next month" to the month drawn',
    value: median(times),
    unit: 'ms',
    aim: 120,
    details: `${Math.round(Math.min(...times))} to ${Math.round(Math.max(...times))} ms; calendar components that people know take 170 to 400 ms`,
  };
}
