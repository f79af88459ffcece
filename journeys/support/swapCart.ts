import type { Service } from '../../service/server.ts';
import type { App } from './app.ts';
import { expect } from './journey.ts';
import { MAYA, NORTHFIELD, OWEN } from './names.ts';
import { buttonWith, seen, shifts } from './visible.ts';

export const DAY = '2026-03-10';

export const shift = (app: App, task: string) => shifts(app, DAY).filter({ hasText: task });

export async function giveToMaya(app: App) {
  await buttonWith(app, /^Swap 1-Way/).click();
  await seen(app, 'Swaps:SelectStaff:MBRO').click();
  await expect(seen(app, 'Header:Swapping Cart')).toBeVisible();
}

/** Owen works twice that day, and has put one of the shifts into the cart, from Home. */
export async function openCart(app: App, service: Service['steer']) {
  for (const email of [OWEN, MAYA]) service.removeShifts(email, NORTHFIELD, DAY);
  for (const task of ['ED D', 'OR D']) service.addShift(OWEN, NORTHFIELD, { date: DAY, task });
  await app.open();
  await app.signIn(OWEN);
  await shift(app, 'ED D').click();
  await seen(app, 'ScheduleEntryDetails:SwapButton').click();
  await giveToMaya(app);
}
