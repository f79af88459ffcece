import type { NavigableTabBarTopProps } from 'app/kit';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import { ScreenTabBar } from 'app/session/navigation';
import { useMarketName } from '../marketName';

export function SwapMarketTabBar({ state }: Pick<NavigableTabBarTopProps, 'state'>) {
  const { CanViewSwapMarketActionNeededTab, IsScheduledUser } = useNavItemsInfoOrThrow();
  return (
    <ScreenTabBar
      state={state}
      tabs={[
        { title: useMarketName(), routeName: 'SwapMarketAvailableShifts' },
        {
          title: 'Action Needed',
          routeName: 'SwapMarketActionNeeded',
          isDisabled: !CanViewSwapMarketActionNeededTab && !IsScheduledUser,
        },
        { title: 'History', routeName: 'SwapMarketHistory' },
      ]}
    />
  );
}
