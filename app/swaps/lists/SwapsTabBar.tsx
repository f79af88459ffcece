import { useThunkDispatch } from 'app/foundation/state';
import { NavigableTabBarTop, type NavigableTabBarTopProps } from 'app/kit';
import { navigate, type RouteName } from 'app/session/navigation';

const TABS = [
  { title: 'Action Needed', routeName: 'SwapActionNeeded' },
  { title: 'Pending Others', routeName: 'SwapPendingOthers' },
  { title: 'History', routeName: 'SwapHistory' },
];

export function SwapsTabBar({ state }: Pick<NavigableTabBarTopProps, 'state'>) {
  const dispatch = useThunkDispatch();
  return (
    <NavigableTabBarTop
      onChangeTab={({ routeName }) => dispatch(navigate(routeName as RouteName))}
      state={state}
      tabs={TABS}
    />
  );
}
