import { useAppSelector } from 'app/foundation/state';
import type { NavigableTabBarTopProps } from 'app/kit';
import { getMessagingBadgeCount, getNotificationsBadgeCount } from 'app/session/badges';
import { isMessagingEnabled } from 'app/session/navItems';
import { ScreenTabBar } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';

type TabsState = Omit<NavigableTabBarTopProps['state'], 'routes'> & {
  routes: { key: string; name: string }[];
};

export function NotificationCenterTabBar({ state }: { state: TabsState }) {
  const hasMessages = useAppSelector((store) => {
    const inFront = navigationSelectors.getCurrentNavRoute(store)?.key;
    // Without its tab the page moves on to the next one, which would close whatever is open above it.
    return isMessagingEnabled(store) || !state.routes.some(({ key }) => key === inFront);
  });
  const messages = useAppSelector(getMessagingBadgeCount);
  const notifications = useAppSelector(getNotificationsBadgeCount);
  return (
    <ScreenTabBar
      state={state}
      tabs={[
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
      ]}
    />
  );
}
