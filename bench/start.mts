import type { BrowserContext, Page } from '@playwright/test';
import type { Steering } from '../service/steering/steering.ts';
import { type Figure, lowerQuartile } from './figure.mts';
import { openSlowPage } from './phone.mts';

/** Equal builds differ by 100 ms in the median of seven. */
const ROUNDS = 12;
const LATE_MS = 200;

/** From opening the app, signed in, to the first shift, against a page that only draws this shift. */
export async function measureStart(
  phone: BrowserContext,
  app: string,
  oneShift: string,
): Promise<Figure> {
  const [ours, least] = await inTurns([() => open(phone, app), () => open(phone, oneShift)]);
  return {
    what: 'From opening the app to the first shift on screen, against a page that draws one shift',
    value: time(ours, 'shift') / time(least, 'shift'),
    unit: 'times as long',
    aim: 4,
    details: `${seconds(time(ours, 'shift'))} against ${seconds(time(least, 'shift'))}`,
    inTheWay: `the program runs after ${seconds(time(ours, 'firstCall'))} (the small page's after ${seconds(time(least, 'firstCall'))}), then ${time(ours, 'calls')} calls lead to the last answer at ${seconds(time(ours, 'answer'))}.`,
  };
}

/** As phones do, which load compiled code. */
export async function measureCompiledStart(phone: BrowserContext, app: string): Promise<Figure> {
  const [starts] = await inTurns([() => open(phone, app)]);
  return {
    what: 'The same where the browser keeps what it has compiled',
    value: time(starts, 'shift'),
    unit: 'ms',
    aim: 650,
    details: `the program runs after ${seconds(time(starts, 'firstCall'))}`,
  };
}

/** As in a hospital's cellar. */
export async function measureLateAnswers(
  phone: BrowserContext,
  app: string,
  steer: Pick<Steering, 'delay' | 'answerNormally'>,
): Promise<Figure> {
  const [atOnce, late] = await inTurns([
    () => open(phone, app),
    async () => {
      steer.delay({}, LATE_MS, 'always');
      const start = await open(phone, app);
      steer.answerNormally();
      return start;
    },
  ]);
  return {
    what: `What it takes longer when each answer comes ${LATE_MS} ms late`,
    value: time(late, 'shift') - time(atOnce, 'shift'),
    unit: 'ms',
    aim: 100,
    details: `${seconds(time(late, 'shift'))} against ${seconds(time(atOnce, 'shift'))}`,
    inTheWay: 'browsers send six questions at once, and the start has nine.',
  };
}

/** In turns, since a machine may be slower a minute later. */
async function inTurns<const Ways extends readonly (() => Promise<Start>)[]>(ways: Ways) {
  const starts = ways.map((): Start[] => []);
  for (let round = 0; round < ROUNDS; round++) {
    for (const [index, way] of ways.entries()) starts[index]?.push(await way());
  }
  return starts as { [Index in keyof Ways]: Start[] };
}

const time = (starts: Start[], of: keyof Start) => lowerQuartile(starts.map((start) => start[of]));
const seconds = (ms: number) => `${(ms / 1000).toFixed(1)} s`;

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
