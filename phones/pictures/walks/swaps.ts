import { MAYA, NORTHFIELD, OWEN, PRIYA, SAMUEL } from '../../../journeys/support/names.ts';
import { DAY, giveNight, giveShift, OWN_SHIFT, type Walk } from './support.ts';

export const swaps: Record<string, Walk> = {
  async swaps(owen, service) {
    for (const task of ['ED D', 'ED N']) {
      const date = '2026-06-18';
      const key = service.addShift(PRIYA, NORTHFIELD, { date, task });
      service.addSwap(NORTHFIELD, { to: OWEN, shift: { key, date } });
    }
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Swaps');
    await owen.takesPicture('swaps');
    await owen.taps(/^SwapsCard:|-Way Swap, /);
    await owen.takesPicture('swap');
  },
  async split(owen, service) {
    giveNight(service);
    await owen.signsIn(OWEN);
    await owen.taps(OWN_SHIFT);
    await owen.taps('Split Shift');
    await owen.takesPicture('split');
    await owen.taps('Add a Split Time');
    await owen.takesPicture('split time');
  },
  async startSwap(owen, service) {
    giveNight(service);
    await owen.signsIn(OWEN);
    await owen.taps(OWN_SHIFT);
    await owen.taps('ScheduleEntryDetails:SwapButton');
    await owen.takesPicture('kinds');
    await owen.taps(/^Swap 1-Way/);
    await owen.takesPicture('colleagues');
    await owen.taps('Swaps:SelectStaff:MBRO');
    await owen.sees('Header:Swapping Cart');
    await owen.takesPicture('cart');
  },
  async market(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Schedules');
    await owen.taps('Available Shifts');
    await owen.takesPicture('market');
  },
  async swapNote(owen, service) {
    const date = '2026-06-18';
    const key = service.addShift(PRIYA, NORTHFIELD, { date, task: 'ED D' });
    service.addSwap(NORTHFIELD, { to: OWEN, shift: { key, date } });
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Swaps');
    await owen.taps(/1-Way Swap, .*June 18/);
    await owen.taps('Add Note');
    await owen.takesPicture('note');
  },
  async busyCart(owen, service) {
    giveNight(service);
    await owen.signsIn(OWEN);
    await owen.taps(OWN_SHIFT);
    await owen.taps('ScheduleEntryDetails:SwapButton');
    await owen.taps(/^Swap 1-Way/);
    await owen.taps('Swaps:SelectStaff:MBRO');
    await owen.sees('Header:Swapping Cart');
    service.hold({ path: 'swap/submitSwapCart' });
    await owen.taps('SwappingCart:Submit');
    await owen.takesPicture('submitting');
  },
  async posting(owen, service) {
    giveShift(service);
    await owen.signsIn(OWEN);
    await owen.taps(OWN_SHIFT);
    await owen.taps('ScheduleEntryDetails:SwapButton');
    await owen.taps(/^Send 1-Way/);
    await owen.takesPicture('posting');
  },
  async trade(owen, service) {
    giveShift(service);
    await owen.signsIn(OWEN);
    await owen.taps(OWN_SHIFT);
    await owen.taps('ScheduleEntryDetails:SwapButton');
    await owen.taps(/^Swap 2-Way/);
    await owen.takesPicture('trades');
    await owen.taps('Swaps:Filter');
    await owen.takesPicture('filters');
  },
  async posted(owen, service) {
    const date = '2026-06-17';
    for (const email of [MAYA, OWEN]) service.removeShifts(email, NORTHFIELD, date);
    const key = service.addShift(MAYA, NORTHFIELD, { date, task: 'ED D' });
    service.postShift(NORTHFIELD, { key, date }, { swapType: 1 });
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Schedules');
    await owen.taps('Available Shifts');
    await owen.taps('Month');
    await owen.takesPicture('month');
    await owen.taps(/June 17/);
    await owen.sees('MBRO');
    await owen.takesPicture('list from that day on');
    await owen.taps('MBRO');
    await owen.takesPicture('posted shift');
  },
  async giving(samuel, service) {
    const key = service.addShift(MAYA, NORTHFIELD, { date: DAY, task: 'ICU D' });
    service.postShift(NORTHFIELD, { key, date: DAY });
    await samuel.signsIn(SAMUEL);
    await samuel.taps('Available Shifts With My Schedule');
    await samuel.takesPicture('market');
    await samuel.taps('NavTab:SwapMarketActionNeeded');
    await samuel.takesPicture('decisions');
  },
  async noSwaps(samuel) {
    await samuel.signsIn(SAMUEL);
    await samuel.taps('Tab:Swaps');
    await samuel.takesPicture('swaps');
  },
};
