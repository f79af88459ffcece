import type { BrowserContext, Page } from '@playwright/test';
import type { Figure } from './figure.mts';
import { openSlowPage, press, timeToNextFrame } from './phone.mts';
import { measureLateFrames } from './scrolling.mts';

/** What a shift can be traded for among 1,000 colleagues: thousands of assignments. */
export async function measureTrades(phone: BrowserContext, app: string): Promise<Figure[]> {
  const { page, devTools } = await openSlowPage(phone);
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name }).filter({ visible: true });
  await page.goto(app);
  await openShiftThatCanBeSwapped(page);
  await page.getByTestId('ScheduleEntryDetails:SwapButton').click();
  await button(/Swap 2-Way/).click();
  await page
    .getByTestId(/^Swaps:SelectTwoWaySwapAssignment/)
    .first()
    .waitFor();
  await page.waitForTimeout(2000);
  const scrolled = await measureLateFrames('what a shift can be traded for', page, devTools);

  await button('Filter').click();
  await page.getByTestId('DropDown:Task').click();
  await page.getByRole('checkbox').nth(1).click();
  await page.getByText('Apply', { exact: true }).click();
  const filtering = await timeToNextFrame(page, 'click', () =>
    press(page.getByText('Apply Filters')),
  );
  await page.close();

  return [
    scrolled,
    {
      what: 'From "Apply Filters" to the list of what is left',
      value: filtering,
      unit: 'ms',
      aim: 120,
      details: 'thousands of assignments of 1,000 colleagues',
    },
  ];
}

/** Some are part of a swap already. */
async function openShiftThatCanBeSwapped(page: Page, index = 1): Promise<void> {
  await page
    .getByTestId(/^Schedule:Select/)
    .nth(index)
    .click();
  await page.getByRole('button', { name: 'Request To Remove' }).waitFor();
  // What has only just come takes no tap.
  await page.waitForTimeout(1000);
  if (await page.getByTestId('ScheduleEntryDetails:SwapButton').isVisible()) return;
  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
  await page.waitForTimeout(1000);
  await openShiftThatCanBeSwapped(page, index + 1);
}
