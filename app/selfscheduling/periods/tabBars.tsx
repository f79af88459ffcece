import { useAppSelector } from 'app/foundation/state';
import type { NavigableTabBarTopProps } from 'app/kit';
import { isSelfSchedulingEnabled } from 'app/session/navItems';
import { ScreenTabBar } from 'app/session/navigation';

type BarProps = Pick<NavigableTabBarTopProps, 'state'>;

export function SelfSchedulingTabBar({ state }: BarProps) {
  const isOn = useAppSelector(isSelfSchedulingEnabled);
  return isOn ? <ScreenTabBar state={state} tabs={PERIOD_LISTS} /> : null;
}

export const SelfSchedulingCalendarTabBar = ({ state }: BarProps) => (
  <ScreenTabBar state={state} tabs={OF_PERIOD} />
);

const PERIOD_LISTS = [
  { title: 'Open', routeName: 'OpenSelfSchedulingPeriods' },
  { title: 'Upcoming', routeName: 'UpcomingSelfSchedulingPeriods' },
] as const;
const OF_PERIOD = [
  { title: 'Select', routeName: 'SelfSchedulingCalendar' },
  { title: 'Targets', routeName: 'SelfSchedulingCalendarTargets' },
] as const;
