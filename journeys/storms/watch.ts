import { setTimeout as sleep } from 'node:timers/promises';
import type { Service } from '../../service/server.ts';
import type { App } from '../support/app.ts';
import { DAY } from '../support/changes.ts';
import { NORTHFIELD, RIVERSIDE } from '../support/names.ts';
import { seen } from '../support/visible.ts';
import type { Gust } from './forecast.ts';
import { closeDialog, hear } from './reading.ts';
import type { End } from './verdict.ts';

const STEP_S = 2;
const TIME_TO_ARRIVE_MS = 30;

/** Lets time pass for the phone and the service, and notes what both make of it. */
export function watch(app: App, service: Service['steer'], gusts: readonly Gust[]) {
  let messages: string[] = [];
  let screens: string[] = [];
  const count = () => {
    const records = service.records(NORTHFIELD, DAY);
    return gusts.map(({ change }) => change.count(records));
  };
  const readRiverside = () => JSON.stringify(service.records(RIVERSIDE, DAY));
  const [before, riverside] = [count(), readRiverside()];

  async function live(seconds: number) {
    await app.page.clock.fastForward(seconds * 1000);
    await sleep(TIME_TO_ARRIVE_MS);
    messages.push(...(await hear(app)));
    screens.push(await app.page.locator('body').innerText());
    await closeDialog(app);
  }

  return {
    /** On the phone alone. */
    live,
    async pass(seconds: number, step = STEP_S) {
      for (let passed = 0; passed < seconds; passed += step) {
        service.passTime(step * 1000);
        await live(step);
      }
    },
    /** Of each change, with what was told since the last time. */
    async findEnds(): Promise<End[]> {
      const told = { messages, screens };
      [messages, screens] = [[], []];
      const madeElsewhere = readRiverside() !== riverside;
      const made = count().map((number, index) => number - (before[index] ?? 0));
      const hasClosed = await Promise.all(
        gusts.map(({ change }) => seen(app, change.beginning).first().isVisible()),
      );
      return gusts.map((gust, index) => ({
        ...{ gust, madeElsewhere, ...told },
        made: made[index] ?? 0,
        hasClosed: hasClosed[index] ?? false,
      }));
    },
  };
}
