import type { App } from '../../support/app.ts';
import { type Change, DAY } from '../../support/changes.ts';
import { MAYA, NORTHFIELD, OWEN } from '../../support/names.ts';
import { cartSent } from '../../support/shiftChanges.ts';
import { buttonWith, seen, shifts } from '../../support/visible.ts';
import { changeNamed, type Duo, isOf, type Side } from './side.ts';

const countSwaps =
  (...wanted: string[]): Change['count'] =>
  ({ swaps }) =>
    swaps.filter(({ status, parts: [part] }) => part?.shift.date === DAY && wanted.includes(status))
      .length;

const agree: Side = {
  ...changeNamed('a swap that is agreed to'),
  who: MAYA,
  name: 'agreeing to a swap',
  record: 'Emergency Day on June 11, 2026',
  count: countSwaps('approved'),
  invitation: (app) => buttonWith(app, /-Way Swap, .*Emergency Day on June 11/),
  isOpen: (records) => countSwaps('waitsForStaff')(records) > 0,
};

const takeBack: Side = {
  ...agree,
  who: OWEN,
  name: 'taking it back',
  path: 'swap/cancel',
  count: countSwaps('canceled'),
  async open(app) {
    await seen(app, 'Tab:Swaps').click();
    await seen(app, 'NavTab:SwapPendingOthers').click();
    await agree.invitation?.(app).click();
  },
  async press(app) {
    await buttonWith(app, 'Remove').click();
    await app.text('Proceed').click();
  },
  done: 'Swap Cancelled',
  refused: 'Swap Not',
};

const openOwn = async (app: App, name: string | RegExp) => {
  await shifts(app, DAY).click();
  await buttonWith(app, name).click();
};

const split: Side = {
  ...changeNamed('a shift that is split'),
  who: OWEN,
  name: 'splitting a shift',
  count: ({ shifts: all }) => all.filter(isOf(OWEN)).length,
  async open(app) {
    await openOwn(app, 'Split Shift');
    await buttonWith(app, 'Add a Split Time').click();
    await app.page.getByRole('combobox', { name: 'Hour' }).selectOption('11');
    await buttonWith(app, 'Set Start Time').click();
    await buttonWith(app, /^Keep/).click();
    await buttonWith(app, /^Send to Available Shifts/).click();
  },
  toldThere: 'can no longer be split',
};

const giveAway: Side = {
  ...cartSent,
  who: OWEN,
  name: 'giving it away on another phone',
  count: countSwaps('waitsForStaff', 'waitsForAdmin', 'approved'),
  async open(app) {
    await openOwn(app, /^Swap$/);
    await buttonWith(app, /^Swap 1-Way/).click();
    await seen(app, 'Swaps:SelectStaff:MBRO').click();
  },
};

export const SWAP_DUOS: Duo[] = [
  {
    name: 'a swap is agreed to and taken back',
    prepare(service) {
      const key = service.addShift(OWEN, NORTHFIELD, { date: DAY, task: 'ED D' });
      service.addSwap(NORTHFIELD, { to: MAYA, shift: { key, date: DAY } });
    },
    sides: [agree, takeBack],
  },
  {
    name: 'a shift is split and given away',
    prepare: (service) => void service.addShift(OWEN, NORTHFIELD, { date: DAY, task: 'ED D' }),
    sides: [split, giveAway],
  },
];
