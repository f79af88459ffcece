import { comingDetails, lazy, neverCaptured } from 'app/session/navigation/screens';

export { NotificationCenterTabBar } from './NotificationCenterTabBar';

/** Tabs of the notification center, which also has the messages and the tracker. */
export const notificationListScreens = {
  NotificationCenterNotifications: lazy(
    () => import('./list/NotificationCenterNotifications'),
    'NotificationCenterNotifications',
  ),
  NotificationCenterArchive: neverCaptured(
    lazy(() => import('./list/NotificationCenterArchive'), 'NotificationCenterArchive'),
  ),
};

/** What a notification opens. */
export const notificationScreens = {
  NotificationCenterPreferences: comingDetails('Settings'),
  NotificationCenterSchedulerNotificationDetails: comingDetails('Notification'),
  NotificationCenterScheduleChangesNotificationDetails: comingDetails('Notification'),
  NotificationCenterRequestSubmissionRangesNotificationDetails: comingDetails('Notification'),
  SignOffWindowNotification: comingDetails('Notification'),
  SelfSchedulingNotification: comingDetails('Notification'),
  AutoClockOutNotification: comingDetails('Notification'),
};
