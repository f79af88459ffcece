import { useAppSelector } from 'app/foundation/state';
import { getNavItemsInfo } from 'app/session/navItems';
import { TimeClock } from './clock/TimeClock';

/** What stands below a schedule. */
export function ScheduleBars({ isHome }: { isHome: boolean }) {
  const navItems = useAppSelector(getNavItemsInfo);
  return isHome && navItems?.IsClockInClockOutEnabled ? <TimeClock /> : null;
}
