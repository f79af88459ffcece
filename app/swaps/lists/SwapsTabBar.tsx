import type { NavigableTabBarTopProps } from 'app/kit';
import { ScreenTabBar } from 'app/session/navigation';

const TABS = [
  { title: 'Action Needed', routeName: 'SwapActionNeeded' },
  { title: 'Pending Others', routeName: 'SwapPendingOthers' },
  { title: 'History', routeName: 'SwapHistory' },
] as const;

export function SwapsTabBar({ state }: Pick<NavigableTabBarTopProps, 'state'>) {
  return <ScreenTabBar state={state} tabs={TABS} />;
}
