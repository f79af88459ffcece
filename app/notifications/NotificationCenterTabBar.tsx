import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { NavigableTabBarTop, type NavigableTabBarTopProps } from 'app/kit';
import { getMessagingBadgeCount, getNotificationsBadgeCount } from 'app/session/badges';
import { isMessagingEnabled } from 'app/session/navItems';
import { isRouteName, navigate, type RouteName } from 'app/session/navigation';

export function NotificationCenterTabBar({ state }: Pick<NavigableTabBarTopProps, 'state'>) {
  const dispatch = useThunkDispatch();
  const hasMessages = useAppSelector(isMessagingEnabled);
  const messages = useAppSelector(getMessagingBadgeCount);
  const notifications = useAppSelector(getNotificationsBadgeCount);
  const tabs = [
    {
      title: 'Messages',
      routeName: 'NotificationCenterMessageThreads',
      badgeCount: messages,
      isDisabled: !hasMessages,
    },
    {
      title: 'Notifications',
      routeName: 'NotificationCenterNotifications',
      badgeCount: notifications,
    },
    { title: 'Tracker', routeName: 'DailyAssignmentNotificationTracker' },
    { title: 'Archived', routeName: 'NotificationCenterArchive' },
  ];
  return (
    <NavigableTabBarTop
      onChangeTab={({ routeName }) => dispatch(navigate(routeName as RouteName))}
      state={state}
      tabs={tabs.filter(({ routeName }) => isRouteName(routeName))}
    />
  );
}
