import type { BrowserContext, Page } from '@playwright/test';
import { compare, type Figure, median } from './figure.mts';
import { openSlowPage, press, timeUntilSeen } from './phone.mts';
import { scrollList } from './scrolling.mts';
import { typeInSearch } from './search.mts';

const ROUNDS = 3;
export const HOSPITAL = 'Schedule By Staff';
const WARD = 'ICU';
/** A shift, or what somebody does on an operating day. */
const ROW = '[data-testid^="Schedule:Select"], [data-testid="Daily:Select"]';

/** The schedule of 1,000 staff in the app itself, held against that of one of their wards. */
export async function measureHospital(phone: BrowserContext, app: string): Promise<Figure[]> {
  const hospital = await use(phone, app, HOSPITAL);
  const ward = await use(phone, app, WARD);
  const toWard = (what: string, of: keyof typeof ward, unit: 'ms' | '%', aim: number) =>
    compare(`${what}, against one ward’s`, hospital[of], ward[of], unit, aim);
  const answer = Math.round(hospital.answer);
  return [
    {
      ...toWard('The schedule of 1,000 staff opened', 'opening', 'ms', 2),
      inTheWay: `the answer with four weeks of shifts takes ${answer} ms to arrive.`,
    },
    toWard('The schedule of 1,000 staff scrolled by', 'busy', '%', 1),
    toWard('A key pressed in the search of 1,000 staff', 'key', 'ms', 2),
  ];
}

async function use(phone: BrowserContext, app: string, schedule: string) {
  const { page, ...seen } = await openAndScroll(phone, app, schedule);
  await page.getByTestId('Header:More').filter({ visible: true }).click();
  await page.getByText('Search', { exact: true }).click();
  const key = await typeInSearch(page);
  await page.close();
  return { ...seen, key };
}

/** Leaves the page open. */
export async function openAndScroll(phone: BrowserContext, app: string, schedule: string) {
  const { page, devTools } = await openSlowPage(phone);
  await page.goto(app);
  await page.getByTestId('Tab:Schedules').click();

  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    if (round > 0) await page.getByTestId('Navigation:Back').click();
    times.push(await timeToFirstRow(page, schedule));
  }
  await page.waitForTimeout(2000);
  const answer = await page.evaluate(timeOfLastCall);
  const { busy } = await scrollList(page, devTools);
  return { page, opening: median(times), answer, busy };
}

/** Runs in the page. */
function timeOfLastCall(): number {
  const calls = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  return calls.findLast(({ name }) => /\/schedule/.test(name))?.duration ?? 0;
}

/** In milliseconds, from the press on a schedule's name. */
async function timeToFirstRow(page: Page, schedule: string): Promise<number> {
  const row = page.getByRole('button', { name: schedule, exact: true }).first();
  await row.waitFor();
  return timeUntilSeen(page, ROW, () => press(row));
}
