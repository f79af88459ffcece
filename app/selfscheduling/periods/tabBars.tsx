import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { NavigableTabBarTop, type NavigableTabBarTopProps } from 'app/kit';
import { isSelfSchedulingEnabled } from 'app/session/navItems';
import { navigate, type RouteName } from 'app/session/navigation';

type BarProps = Pick<NavigableTabBarTopProps, 'state'>;

export function SelfSchedulingTabBar({ state }: BarProps) {
  const isOn = useAppSelector(isSelfSchedulingEnabled);
  return isOn ? <TabBar state={state} tabs={PERIOD_LISTS} /> : null;
}

export const SelfSchedulingCalendarTabBar = ({ state }: BarProps) => (
  <TabBar state={state} tabs={OF_PERIOD} />
);

const PERIOD_LISTS = [
  { title: 'Open', routeName: 'OpenSelfSchedulingPeriods' },
  { title: 'Upcoming', routeName: 'UpcomingSelfSchedulingPeriods' },
];
const OF_PERIOD = [
  { title: 'Select', routeName: 'SelfSchedulingCalendar' },
  { title: 'Targets', routeName: 'SelfSchedulingCalendarTargets' },
];

function TabBar(props: Pick<NavigableTabBarTopProps, 'state' | 'tabs'>) {
  const dispatch = useThunkDispatch();
  return (
    <NavigableTabBarTop
      {...props}
      onChangeTab={({ routeName }) => dispatch(navigate(routeName as RouteName))}
    />
  );
}
