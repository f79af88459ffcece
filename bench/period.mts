import type { BrowserContext, Page } from '@playwright/test';
import { compare, type Figure, median } from './figure.mts';
import { openSlowPage, press, timeToNextFrame, timeUntilSeen } from './phone.mts';

/** Three months: one is open, and the others stand below it. */
export const PERIOD = { start: '2027-03-01', end: '2027-05-31' };
const WARD = 'ICU';
const THERE_AND_BACK = ['PageDown', 'PageDown', 'PageUp', 'PageUp', 'PageDown', 'PageUp'];
const ROUNDS = 7;
const SETTLED_MS = 1500;

/** The months in which people schedule themselves, held against those of their schedule. */
export async function measurePeriod(phone: BrowserContext, app: string): Promise<Figure[]> {
  const { page } = await openSlowPage(phone);
  await page.goto(app);
  await page.getByTestId('Tab:Schedules').click();
  const ward = page.getByRole('button', { name: WARD, exact: true }).first();
  // Schedules open in the mode that was chosen last.
  await ward.click();
  await page.getByText('Month', { exact: true }).click();
  await page.getByTestId('Navigation:Back').click();
  const schedule = await openAgain(
    page,
    '[data-testid^="day-"]',
    () => press(ward),
    () => page.getByTestId('Navigation:Back').click(),
  );
  const nextMonth = page.getByRole('button', { name: 'Next month' });
  const scheduleTurned = await turn(page, 'click', () => press(nextMonth));
  await page.getByText('List', { exact: true }).click();

  await page.getByTestId('Tab:Home').click();
  await page.getByText('Self Scheduling Period Open').click();
  const row = page.getByTestId(/^SelfScheduling:OpenPeriod.*Mar 1 - May 31/);
  await row.waitFor();
  const period = await openAgain(
    page,
    '[data-testid^="SelfScheduling:Calendar:"][role="gridcell"]',
    () => press(row),
    () => page.getByTestId('SelfSchedulingCalendar:Back').click(),
  );
  await page.locator(`[data-day="${PERIOD.start}"]`).filter({ visible: true }).focus();
  const periodTurned = await turn(page, 'keydown', (key) => page.keyboard.press(key));
  await page.close();

  const opened = 'The month of self-scheduling opened, against that of the schedule';
  return [
    compare(opened, period, schedule, 'ms', 1),
    compare('The next month of each', periodTurned, scheduleTurned, 'ms', 1),
  ];
}

async function openAgain(
  page: Page,
  selector: string,
  open: () => Promise<void>,
  close: () => Promise<void>,
): Promise<number> {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    if (round > 0) await close();
    await page.waitForTimeout(SETTLED_MS);
    times.push(await timeUntilSeen(page, selector, open));
  }
  return median(times);
}

async function turn(
  page: Page,
  event: 'click' | 'keydown',
  act: (key: string) => Promise<void>,
): Promise<number> {
  const times: number[] = [];
  for (const key of THERE_AND_BACK) {
    await page.waitForTimeout(SETTLED_MS);
    times.push(await timeToNextFrame(page, event, () => act(key)));
  }
  return median(times);
}
