import type { Service } from '../service/server.ts';
import type { App } from './support/app.ts';
import { DAY } from './support/changes.ts';
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, OWEN } from './support/names.ts';
import { loseAnswer } from './support/onItsWay.ts';
import { buttonWith, seen, shifts } from './support/visible.ts';

interface LateChange {
  name: string;
  path: string;
  prepare: (service: Service['steer']) => void;
  /** The list on which the record stands. */
  openList: (app: App) => Promise<void>;
  press: (app: App) => Promise<void>;
  done: string;
}

const openSwaps = (list: string) => async (app: App) => {
  await seen(app, 'Tab:Swaps').click();
  await seen(app, list).click();
};

const swapOf = (from: string, to: string) => (service: Service['steer']) => {
  const key = service.addShift(from, NORTHFIELD, { date: DAY, task: 'ED D' });
  service.addSwap(NORTHFIELD, { to, shift: { key, date: DAY } });
};

const CHANGES: LateChange[] = [
  {
    name: 'A swap that is agreed to',
    path: 'swap/staffApprove',
    prepare: swapOf(MAYA, OWEN),
    openList: openSwaps('NavTab:SwapActionNeeded'),
    press: (app) => seen(app, 'Swaps:SwapDetails:Approve').click(),
    done: 'Your Approval Was Sent',
  },
  {
    name: 'A swap that is taken back',
    path: 'swap/cancel',
    prepare: swapOf(OWEN, MAYA),
    openList: openSwaps('NavTab:SwapPendingOthers'),
    async press(app) {
      await buttonWith(app, 'Remove').click();
      await app.text('Proceed').click();
    },
    done: 'Swap Cancelled',
  },
  {
    name: 'An application that is taken back',
    path: 'swapMarket/undo',
    prepare(service) {
      const key = service.addShift(MAYA, NORTHFIELD, { date: DAY, task: 'ED D' });
      service.postShift(NORTHFIELD, { key, date: DAY });
    },
    async openList(app) {
      await seen(app, 'Tab:Schedules').click();
      await app.text('Available Shifts With My Schedule').click();
      await shifts(app, DAY).filter({ hasText: 'MBRO' }).click();
      await buttonWith(app, 'Apply for Shift').click();
      await seen(app, 'SwappingCart:Submit').click();
    },
    press: (app) => buttonWith(app, 'Undo Application').click(),
    done: 'Application Withdrawn',
  },
];

for (const { name, path, prepare, openList, press, done } of CHANGES) {
  test(`${name}, after a lost answer, on a page opened anew: it’s done, and nothing failed`, async ({
    app,
    service,
  }) => {
    for (const email of [MAYA, OWEN]) service.removeShifts(email, NORTHFIELD, DAY);
    prepare(service);
    await app.open();
    await app.signIn(OWEN);
    await openList(app);
    const record = buttonWith(app, /Emergency Day on June 11|ED D/).first();
    await record.click();
    const arrive = await loseAnswer(app, path);
    await press(app);
    await expect(app.text(/^No answer came/)).toBeVisible();
    await seen(app, 'Alert:Ok').click();
    await seen(app, 'Navigation:Back').click();
    await record.click();
    await arrive();
    await press(app);
    await app.hears(done);
    expect(service.calls({ path: `${path}*` })).toHaveLength(1);
  });
}
