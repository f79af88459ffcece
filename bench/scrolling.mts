import type { Browser, CDPSession, Page } from '@playwright/test';
import { type Figure, median } from './figure.mts';
import { newPhone, openSlowPage } from './phone.mts';

const ROUNDS = 3;
const SCREENS = 30;
const SCROLL_MS = 6000;
const LATE_MS = 25;

/** How busy the main thread is while the list of 5,000 shifts scrolls by. */
export async function measureScrolling(browser: Browser, pages: string): Promise<Figure> {
  const texts: Awaited<ReturnType<typeof scroll>>[] = [];
  const shifts: typeof texts = [];
  for (let round = 0; round < ROUNDS; round++) {
    texts.push(await scroll(browser, `${pages}/?texts`));
    shifts.push(await scroll(browser, `${pages}/?5000`));
  }

  const busy = (runs: typeof texts) => median(runs.map((run) => run.busy));
  const late = (runs: typeof texts) => median(runs.map((run) => run.late));
  const blank = median(shifts.map((run) => run.blank));
  return {
    what: `${SCREENS} screens of 5,000 shifts scrolled by in ${SCROLL_MS / 1000} s, against single texts`,
    value: busy(shifts) / busy(texts),
    unit: 'times as busy',
    aim: 1,
    details: `${busy(shifts)} % busy with ${late(shifts)} late frames and ${blank} blank ones against ${busy(texts)} % with ${late(texts)} late ones`,
    inTheWay: 'a row of a shift is a button with a time and two chips: four elements, not one.',
  };
}

async function scroll(browser: Browser, address: string) {
  const phone = await newPhone(browser);
  const { page, devTools } = await openSlowPage(phone);
  await page.goto(address);
  await page.waitForFunction(() => document.body.textContent?.match(/\w{3}/));
  await page.waitForTimeout(2000);
  const work = await scrollList(page, devTools);
  await phone.close();
  return work;
}

/** For a list of which there is no smaller one to hold it against: it's scrolled on and on. */
export async function measureLateFrames(
  what: string,
  page: Page,
  devTools: CDPSession,
  way?: 'down' | 'up',
): Promise<Figure> {
  const runs: Awaited<ReturnType<typeof scrollList>>[] = [];
  for (let round = 0; round < ROUNDS; round++) runs.push(await scrollList(page, devTools, way));
  return {
    what: `${SCREENS} screens of ${what} scrolled by in ${SCROLL_MS / 1000} s`,
    value: median(runs.map(({ late }) => late)),
    unit: 'late frames',
    aim: 0,
    details: `${median(runs.map(({ busy }) => busy))} % busy, ${median(runs.map(({ blank }) => blank))} blank frames`,
  };
}

/**
 * Scrolls through the list in view, and tells how busy that was in percent, how many frames came late, and in how many
 * there was no row yet at the edge where they come in.
 */
export async function scrollList(page: Page, devTools: CDPSession, way: 'down' | 'up' = 'down') {
  await devTools.send('Performance.enable');
  const start = await readClock();
  const { gaps, blank } = await page.evaluate(scrollBy, {
    screens: SCREENS,
    duration: SCROLL_MS,
    way,
  });
  const end = await readClock();
  const busy = Math.round((100 * (end.work - start.work)) / (end.time - start.time));
  return { busy, late: gaps.filter((gap) => gap > LATE_MS).length, blank };

  async function readClock() {
    const { metrics } = await devTools.send('Performance.getMetrics');
    const read = (name: string) => metrics.find((metric) => metric.name === name)?.value ?? 0;
    return { time: read('Timestamp'), work: read('TaskDuration') };
  }
}

/** Runs in the page; gives the time between its frames, and how many were blank. */
function scrollBy({ screens, duration, way }: { screens: number; duration: number; way: string }) {
  const areas = [...document.querySelectorAll('div')];
  const list = areas.find((area) => area.scrollHeight > area.clientHeight + 5000) as HTMLElement;
  const distance = screens * window.innerHeight;
  const from = list.scrollTop;
  const { left, top, bottom, height } = list.getBoundingClientRect();
  // Headings stay at the upper edge.
  const edge = way === 'up' ? top + 40 : bottom - 5;
  const gaps: number[] = [];
  let blank = 0;
  const start = performance.now();
  let last = start;
  return new Promise<{ gaps: number[]; blank: number }>((resolve) => {
    requestAnimationFrame(function step(now) {
      gaps.push(now - last);
      last = now;
      // Where there is no row, the list itself is met, or what holds all its rows.
      const met = document.elementFromPoint(left + 5, edge);
      if (met && met.clientHeight >= height) blank++;
      const moved = Math.min(1, (now - start) / duration) * distance;
      list.scrollTop = way === 'up' ? from - moved : from + moved;
      if (now - start < duration) requestAnimationFrame(step);
      else resolve({ gaps, blank });
    });
  });
}
