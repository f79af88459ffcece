import type { CDPSession } from '@playwright/test';
import type { Service } from '../../service/server.ts';
import type { App } from '../support/app.ts';

/** Cached answers that no page shows are forgotten by then. */
const TIME_TO_FORGET_S = 90;

export type Weight = Record<'calls' | 'elements' | 'listeners' | 'stored' | 'heap', number>;

/** Gives what weighs the app each time that a round of its day is over. */
export async function createScales(app: App, service: Service['steer']) {
  const browser = await app.page.context().newCDPSession(app.page);
  await browser.send('Performance.enable');

  return async function weigh(): Promise<Weight> {
    await pass(app, service, TIME_TO_FORGET_S);
    const stored = await app.page.evaluate(() => JSON.stringify(localStorage).length);
    const calls = service.calls({}).length;
    service.clearCalls();
    return { calls, stored, ...(await readMemory(browser)) };
  };
}

export async function pass(app: App, service: Service['steer'], seconds: number) {
  service.passTime(seconds * 1000);
  await app.page.clock.fastForward(seconds * 1000);
  await app.page.waitForTimeout(300);
}

async function readMemory(browser: CDPSession) {
  // The first leaves behind what only the second finds unused.
  for (let i = 0; i < 2; i += 1) await browser.send('HeapProfiler.collectGarbage');
  const { metrics } = await browser.send('Performance.getMetrics');
  const read = (metric: string) => metrics.find(({ name }) => name === metric)?.value ?? 0;
  return {
    elements: read('Nodes'),
    listeners: read('JSEventListeners'),
    heap: read('JSHeapUsedSize'),
  };
}
