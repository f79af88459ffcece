import { useThunkDispatch } from 'app/foundation/state';
import { NavigableTabBarTop, type NavigableTabBarTopProps } from 'app/kit';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import { navigate, type RouteName } from 'app/session/navigation';
import { useMarketName } from '../marketName';

export function SwapMarketTabBar({ state }: Pick<NavigableTabBarTopProps, 'state'>) {
  const dispatch = useThunkDispatch();
  const { CanViewSwapMarketActionNeededTab, IsScheduledUser } = useNavItemsInfoOrThrow();
  const tabs = [
    { title: useMarketName(), routeName: 'SwapMarketAvailableShifts' },
    {
      title: 'Action Needed',
      routeName: 'SwapMarketActionNeeded',
      isDisabled: !CanViewSwapMarketActionNeededTab && !IsScheduledUser,
    },
    { title: 'History', routeName: 'SwapMarketHistory' },
  ];
  return (
    <NavigableTabBarTop
      onChangeTab={({ routeName }) => dispatch(navigate(routeName as RouteName))}
      state={state}
      tabs={tabs}
    />
  );
}
