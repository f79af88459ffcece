import type { BrowserContext, Page } from '@playwright/test';
import { compare, type Figure, median } from './figure.mts';
import { openSlowPage, timeUntilSeen } from './phone.mts';

const ROUNDS = 7;

/** The month in which people schedule themselves, held against that of their schedule. */
export async function measurePeriod(phone: BrowserContext, app: string): Promise<Figure> {
  const { page } = await openSlowPage(phone);
  await page.goto(app);
  const schedule = await openAgain(
    page,
    '[data-testid^="day-"]',
    () => press(page, 'Month'),
    () => press(page, 'List'),
  );

  await page.getByTestId('Tab:Messages').click();
  await page.getByTestId('NavTab:NotificationCenterNotifications').click();
  await page.getByRole('button', { name: 'Self Scheduling Opened' }).first().click();
  const period = await openAgain(
    page,
    '[data-testid^="SelfScheduling:Calendar:"][role="gridcell"]',
    () => page.getByRole('button', { name: 'Select Assignments' }).click(),
    async () => {
      await page.getByTestId('SelfSchedulingCalendar:Back').click();
      await page.getByTestId('Tab:Messages').click();
    },
  );
  await page.close();
  const what = 'The month of self-scheduling opened, against that of the schedule';
  return compare(what, period, schedule, 'ms', 1);
}

const press = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).first().click();

async function openAgain(
  page: Page,
  selector: string,
  open: () => Promise<void>,
  close: () => Promise<void>,
): Promise<number> {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    if (round > 0) await close();
    await page.waitForTimeout(1500);
    times.push(await timeUntilSeen(page, selector, open));
  }
  return median(times);
}
