import type { BrowserContext } from '@playwright/test';
import { compare, type Figure } from './figure.mts';
import { HOSPITAL, openAndScroll } from './hospital.mts';

/** Who works in which room, with 1,000 people, held against the schedule of as many. */
export async function measureOperatingDay(phone: BrowserContext, app: string): Promise<Figure[]> {
  const day = await openAndScroll(phone, app, 'Daily Schedule');
  await day.page.close();
  const shifts = await openAndScroll(phone, app, HOSPITAL);
  await shifts.page.close();
  const toSchedule = (what: string, of: 'opening' | 'busy', unit: 'ms' | '%') =>
    compare(`${what}, against the schedule of as many`, day[of], shifts[of], unit, 1);
  return [
    toSchedule('An operating day of 1,000 people opened', 'opening', 'ms'),
    toSchedule('An operating day of 1,000 people scrolled by', 'busy', '%'),
  ];
}
