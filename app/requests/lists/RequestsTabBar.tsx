import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { NavigableTabBarTop, type NavigableTabBarTopProps } from 'app/kit';
import { getNavItemsInfo } from 'app/session/navItems';
import { navigate, type RouteName } from 'app/session/navigation';

export function RequestsTabBar({ state }: Pick<NavigableTabBarTopProps, 'state'>) {
  const dispatch = useThunkDispatch();
  const hasLimits = useAppSelector((store) => getNavItemsInfo(store)?.IsRequestLimitsEnabled);
  return (
    <NavigableTabBarTop
      onChangeTab={({ routeName }) => dispatch(navigate(routeName as RouteName))}
      state={state}
      tabs={[
        { title: 'Action Needed', routeName: 'RequestActionNeeded' },
        { title: 'History', routeName: 'RequestHistory' },
        { title: 'Limits', routeName: 'RequestLimits', isDisabled: !hasLimits },
      ]}
    />
  );
}
