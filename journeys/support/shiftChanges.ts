import { type Change, DAY, giveShift, inWords, openShift } from './changes.ts';
import { MAYA, NORTHFIELD, OWEN, PRIYA } from './names.ts';
import { buttonWith, seen, shifts } from './visible.ts';

export const cartSent: Change = {
  name: 'swaps of a cart',
  path: 'swap/submitSwapCart',
  count: ({ swaps }) => swaps.length,
  prepare: giveShift('ED D'),
  async open(app, day) {
    await openShift(app, /^Swap$/, day);
    await buttonWith(app, /^Swap 1-Way/).click();
    await seen(app, 'Swaps:SelectStaff:OPRA').click();
  },
  press: (app) => seen(app, 'SwappingCart:Submit').click(),
  done: 'Swapping Cart Submitted!',
  refused: 'Swaps Not Submitted',
  record: 'Emergency Day on June 11, 2026',
  hasOthers: true,
  tab: 'Home',
  beginning: 'Header:Home',
};

export const SHIFT_CHANGES: Change[] = [
  {
    name: 'a swap that is agreed to',
    path: 'swap/staffApprove',
    count: ({ swaps }) => swaps.filter(({ status }) => status !== 'waitsForStaff').length,
    prepare(service, date = DAY) {
      const key = service.addShift(PRIYA, NORTHFIELD, { date, task: 'ED D' });
      service.addSwap(NORTHFIELD, { to: MAYA, shift: { key, date } });
    },
    async open(app, day = DAY) {
      await seen(app, 'Tab:Swaps').click();
      const name = new RegExp(`-Way Swap, .*Emergency Day on ${inWords(day)}`);
      await buttonWith(app, name).click();
    },
    press: (app) => seen(app, 'Swaps:SwapDetails:Approve').click(),
    done: 'Your Approval Was Sent',
    refused: 'Swap Not Approved',
    record: 'Emergency Day on June 11, 2026, Priya Nair',
    hasOthers: true,
    tab: 'Swaps',
    beginning: 'Swaps:Add',
  },
  cartSent,
  {
    name: 'a shift that is split',
    path: 'swap/submitSplitShift',
    count: ({ shifts }) => shifts.length,
    prepare: giveShift('ED D'),
    async open(app, day) {
      await openShift(app, 'Split Shift', day);
      await buttonWith(app, 'Add a Split Time').click();
      await app.page.getByRole('combobox', { name: 'Hour' }).selectOption('11');
      await buttonWith(app, 'Set Start Time').click();
      await buttonWith(app, /^Keep/).click();
      await buttonWith(app, /^Send to Available Shifts/).click();
    },
    press: (app) => seen(app, 'Navigation:Submit').click(),
    done: 'Shift Split',
    refused: 'Shift Not Split',
    record: 'Emergency Day on June 11, 2026',
    hasOthers: true,
    tab: 'Home',
    beginning: 'Header:Home',
  },
  {
    name: 'a shift that is posted',
    path: 'swap/swapMarketCreate',
    count: ({ postings }) => postings.length,
    prepare: giveShift('ICU D'),
    async open(app, day) {
      await openShift(app, /^Send to Available Shifts/, day);
      await buttonWith(app, /^Send 1-Way/).click();
    },
    press: (app) => buttonWith(app, 'Submit').click(),
    done: 'Shift Posted',
    refused: 'Error',
    record: 'Intensive Care Day on June 11, 2026',
    hasOthers: true,
    tab: 'Home',
    beginning: 'Header:Home',
  },
  {
    name: 'a posted shift that is asked for',
    path: 'swap/swapMarket/staffApplyForShift',
    count: ({ postings }) => postings.flatMap(({ applications }) => applications).length,
    prepare(service, date = DAY) {
      const key = service.addShift(OWEN, NORTHFIELD, { date, task: 'ICU D' });
      service.postShift(NORTHFIELD, { key, date });
    },
    async open(app, day = DAY) {
      await seen(app, 'Tab:Schedules').click();
      await app.text('Available Shifts With My Schedule').click();
      await shifts(app, day).filter({ hasText: 'OPRA' }).click();
      await buttonWith(app, 'Apply for Shift').click();
    },
    press: (app) => seen(app, 'SwappingCart:Submit').click(),
    done: 'Application Submitted',
    refused: 'Error',
    record: 'Intensive Care Day on June 11, 2026',
    tab: 'Schedules',
    beginning: 'NavTab:SwapMarketHistory',
  },
  {
    name: 'a shift that is claimed',
    path: 'selfscheduling/claim',
    count: ({ shifts }) => shifts.length,
    prepare(service, date = DAY) {
      service.removePeriods(NORTHFIELD);
      service.addPeriod(NORTHFIELD, { start: '2026-06-01', end: '2026-06-30', unit: 'ICU' });
      service.setPlaces(NORTHFIELD, { date, task: 'ICU D' }, { free: 1 });
    },
    async open(app, day = DAY) {
      // The day stays open on its tab.
      await seen(app, 'Tab:Schedules').click();
      await app.text('Self Scheduling').click();
      await seen(app, /^SelfScheduling:OpenPeriod:ICU/).click();
      await seen(app, `SelfScheduling:Calendar:Jun:${Number(day.slice(-2))}`).click();
    },
    press: ({ page }) =>
      page.getByRole('checkbox', { name: 'Assignment Intensive Care Day' }).click(),
    done: 'Assignment Confirmed',
    refused: 'Assignment Unavailable',
    record: 'June 11, 2026',
    tab: 'Home',
    beginning: 'Header:Home',
  },
];
