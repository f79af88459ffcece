import type { BrowserContext } from '@playwright/test';
import type { Figure } from './figure.mts';
import { HOSPITAL, openAndScroll } from './hospital.mts';

/** Who works in which room, with 1,000 people, held against the schedule of as many. */
export async function measureOperatingDay(phone: BrowserContext, app: string): Promise<Figure[]> {
  const day = await openAndScroll(phone, app, 'Daily Schedule');
  await day.page.close();
  const shifts = await openAndScroll(phone, app, HOSPITAL);
  await shifts.page.close();
  const compare = (what: string, of: 'opening' | 'busy', unit: string): Figure => ({
    what: `${what}, against the schedule of as many`,
    value: day[of] / shifts[of],
    unit: `times as ${unit}`,
    aim: 1,
    details: `${Math.round(day[of])} against ${Math.round(shifts[of])} ${unit === 'long' ? 'ms' : '%'}`,
  });
  return [
    compare('An operating day of 1,000 people opened', 'opening', 'long'),
    compare('An operating day of 1,000 people scrolled by', 'busy', 'busy'),
  ];
}
