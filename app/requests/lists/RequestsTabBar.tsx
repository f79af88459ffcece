import { useAppSelector } from 'app/foundation/state';
import type { NavigableTabBarTopProps } from 'app/kit';
import { getNavItemsInfo } from 'app/session/navItems';
import { ScreenTabBar } from 'app/session/navigation';

export function RequestsTabBar({ state }: Pick<NavigableTabBarTopProps, 'state'>) {
  const hasLimits = useAppSelector((store) => getNavItemsInfo(store)?.IsRequestLimitsEnabled);
  return (
    <ScreenTabBar
      state={state}
      tabs={[
        { title: 'Action Needed', routeName: 'RequestActionNeeded' },
        { title: 'History', routeName: 'RequestHistory' },
        { title: 'Limits', routeName: 'RequestLimits', isDisabled: !hasLimits },
      ]}
    />
  );
}
