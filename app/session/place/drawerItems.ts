/**
 * The drawer opens on Home for who has a schedule, else on Schedules, and either has a smaller form
 * for companies without a swap market.
 */
export const FIRST_DRAWER_ITEMS = [
  'Home',
  'HomeNoSwapMarket',
  'Schedule',
  'ScheduleNoSwapMarket',
] as const;

type FirstDrawerItem = (typeof FIRST_DRAWER_ITEMS)[number];

/** Without a list the company hasn't answered yet; the main screen waits for it. */
export function firstDrawerItem(
  offered: string[] | null,
  isSwapMarketEnabled = false,
): FirstDrawerItem {
  if (!offered) return 'Home';
  const hasHome = offered.some((name) => name.includes('Home'));
  if (isSwapMarketEnabled) return hasHome ? 'Home' : 'Schedule';
  return hasHome ? 'HomeNoSwapMarket' : 'ScheduleNoSwapMarket';
}
