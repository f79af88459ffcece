import { lazy } from 'app/session/navigation/screens';
import { SelfSchedulingCalendarTabBar, SelfSchedulingTabBar } from './tabBars';

const loadLists = () => import('./SelfSchedulingPage');
export const periodListTabs = {
  OpenSelfSchedulingPeriods: lazy(loadLists, 'SelfSchedulingPage'),
  UpcomingSelfSchedulingPeriods: lazy(loadLists, 'SelfSchedulingUpcomingPeriods'),
};
export const periodListBar = { tabBar: SelfSchedulingTabBar };

export const SelfSchedulingCalendarTargets = lazy(
  () => import('../targets/SelfSchedulingCalendarTargets'),
  'SelfSchedulingCalendarTargets',
);
export const periodBar = { tabBar: SelfSchedulingCalendarTabBar };

export const periodScreens = {
  SelfSchedulingInfoPage: lazy(() => import('./SelfSchedulingInfoPage'), 'SelfSchedulingInfoPage'),
  SelectAssignmentPage: lazy(() => import('../day/SelectAssignmentPage'), 'SelectAssignmentPage'),
};
