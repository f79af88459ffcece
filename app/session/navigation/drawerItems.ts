/** The drawer item that the main screen opens on: Home for who has a schedule, else Schedules. */
export function firstDrawerItem(offered: string[], isSwapMarketEnabled: boolean | undefined) {
  // Before the company's answer nobody knows; the main screen shows none of them until then.
  if (offered.length === 0) return 'Home';
  const hasHome = offered.some((name) => name.includes('Home'));
  if (isSwapMarketEnabled) return hasHome ? 'Home' : 'Schedule';
  return hasHome ? 'HomeNoSwapMarket' : 'ScheduleNoSwapMarket';
}
