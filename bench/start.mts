import type { BrowserContext, Page } from '@playwright/test';
import { type Figure, median } from './figure.mts';
import { openSlowPage } from './phone.mts';

const ROUNDS = 5;

/** From opening the app, signed in, to the first shift, against a page that only draws this shift. */
export async function measureStart(
  phone: BrowserContext,
  app: string,
  oneShift: string,
): Promise<Figure> {
  const ours: Start[] = [];
  const least: Start[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    ours.push(await open(phone, app));
    least.push(await open(phone, oneShift));
  }

  const time = (of: keyof Start, starts = ours) => median(starts.map((start) => start[of]));
  const seconds = (ms: number) => `${(ms / 1000).toFixed(1)} s`;
  return {
    what: 'From opening the app to the first shift on screen, against a page that draws one shift',
    value: time('shift') / time('shift', least),
    unit: 'times as long',
    aim: 1.5,
    details: `${seconds(time('shift'))} against ${seconds(time('shift', least))}`,
    inTheWay: `the program runs after ${seconds(time('firstCall'))} (the small page's after ${seconds(time('firstCall', least))}), then ${time('calls')} calls lead to the schedule's answer at ${seconds(time('answer'))}.`,
  };
}

interface Start {
  firstCall: number;
  calls: number;
  answer: number;
  shift: number;
}

async function open(phone: BrowserContext, address: string): Promise<Start> {
  const { page } = await openSlowPage(phone);
  await page.goto(address, { waitUntil: 'commit' });
  const shift = await page.waitForFunction(
    () => document.querySelector('[data-testid^="Schedule:Select"]') && performance.now(),
    undefined,
    { polling: 'raf' },
  );
  const start = { ...(await readCalls(page)), shift: Number(await shift.jsonValue()) };
  await page.close();
  return start;
}

function readCalls(page: Page) {
  return page.evaluate(() => {
    const resources = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const calls = resources.filter(({ initiatorType }) => initiatorType === 'fetch');
    return {
      firstCall: calls[0]?.startTime ?? 0,
      calls: calls.length,
      answer: calls.at(-1)?.responseEnd ?? 0,
    };
  });
}
