import type { IconName } from 'app/kit';
import type { RouteName } from 'app/session/navigation';

export interface Tab {
  title: string;
  icon: IconName;
  iconSize: number;
  route: RouteName;
  testId: string;
}

const ICON_SIZE = 20;
const HOME_ICON_SIZE = 24;

function tab(title: string, icon: IconName, route: RouteName, iconSize = ICON_SIZE): Tab {
  return { title, icon, iconSize, route, testId: `Tab:${title}` };
}

/** Of each pair of equal titles the drawer offers one at most. */
export const TABS: Tab[] = [
  tab('Home', 'home', 'Home', HOME_ICON_SIZE),
  tab('Home', 'home', 'HomeNoSwapMarket', HOME_ICON_SIZE),
  tab('Requests', 'calendar-plus-o', 'Request'),
  tab('Swaps', 'exchange', 'Swap'),
  tab('Messages', 'comments', 'NotificationCenter'),
  tab('Messages', 'comments', 'Messaging'),
  tab('Schedules', 'calendar', 'Schedule'),
  tab('Schedules', 'calendar', 'ScheduleNoSwapMarket'),
];
