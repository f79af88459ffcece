import { useThunkDispatch } from 'app/foundation/state';
import { NavigableTabBarTop, type NavigableTabBarTopProps, type TopTab } from 'app/kit';
import type { RouteName } from '../destinations';
import { navigate } from '../thunks';

type ScreenTabBarProps = Pick<NavigableTabBarTopProps, 'state'> & {
  tabs: readonly (TopTab & { routeName: RouteName })[];
};

/** Tabs that are screens: a press opens the one that it names. */
export function ScreenTabBar({ state, tabs }: ScreenTabBarProps) {
  const dispatch = useThunkDispatch();
  return (
    <NavigableTabBarTop
      onChangeTab={({ routeName }) => dispatch(navigate(routeName as RouteName))}
      state={state}
      tabs={tabs}
    />
  );
}
