import { dailyNotificationScreens, trackerScreens } from 'app/daily/screens';
import { NavigationOptions } from 'app/kit';
import { composeScreens, notifiedThreadScreens, threadListScreens } from 'app/messaging/screens';
import {
  NotificationCenterTabBar,
  notificationListScreens,
  notificationScreens,
} from 'app/notifications/screens';
import { requestBundleScreens, requestFormScreens, requestScreens } from 'app/requests/screens';
import { locationScreens, scheduleViewsScreens } from 'app/schedule/screens';
import { selfSchedulingScreens } from 'app/selfscheduling/screens';
import { prefixed, stack, tabs } from 'app/session/navigation/screens';
import { revealScreens } from 'app/settings/screens';
import { notifiedSwapScreens, postedShiftFlowScreens } from 'app/swaps/screens';
import { editTimePunchScreens, timePunchScreens } from 'app/time/screens';

const { NotificationCenterNotifications, NotificationCenterArchive } = notificationListScreens;

const NotificationCenterHome = tabs(
  {
    ...threadListScreens,
    NotificationCenterNotifications,
    ...trackerScreens,
    NotificationCenterArchive,
  },
  { tabBar: NotificationCenterTabBar },
);

export const NotificationCenter = {
  screen: stack({
    MessagingCardDefault: stack({
      NotificationCenterHome,
      ...notifiedThreadScreens,
      ...notificationScreens,
      ...dailyNotificationScreens,
      ...trackerScreens,
      ...prefixed('NotificationCenter', {
        ...requestScreens,
        ...requestBundleScreens,
        ...prefixed('RequestBundle', { ...requestScreens, ...requestFormScreens }),
        ...notifiedSwapScreens,
        ...timePunchScreens,
        ...locationScreens,
        ...revealScreens,
      }),
      ...editTimePunchScreens,
      ...scheduleViewsScreens,
      ...postedShiftFlowScreens,
      ...selfSchedulingScreens,
    }),
    MessagingComposeModal: {
      // Whoever unlocks patient data while they write comes back to their message.
      screen: stack({ ...composeScreens, ...prefixed('NotificationCenter', revealScreens) }),
      options: { animation: 'slide_from_bottom' },
    },
  }),
  options: NavigationOptions('Notification Center', 'comments'),
};
