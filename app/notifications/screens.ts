import { lazy, neverCaptured } from 'app/session/navigation/screens';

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
  NotificationCenterPreferences: lazy(
    () => import('./preferences/NotificationPreferenceCenter'),
    'NotificationPreferenceCenter',
  ),
  NotificationCenterSchedulerNotificationDetails: lazy(
    () => import('./pages/SchedulerNotification'),
    'SchedulerNotification',
  ),
  NotificationCenterScheduleChangesNotificationDetails: lazy(
    () => import('./pages/scheduleChanges/ScheduleChangesNotificationDetails'),
    'ScheduleChangesNotificationDetails',
  ),
  NotificationCenterRequestSubmissionRangesNotificationDetails: lazy(
    () => import('./pages/RequestSubmissionRanges'),
    'RequestSubmissionRanges',
  ),
  SignOffWindowNotification: lazy(
    () => import('./pages/SignOffWindowNotification'),
    'SignOffWindowNotification',
  ),
  SelfSchedulingNotification: lazy(
    () => import('./pages/SelfSchedulingNotification'),
    'SelfSchedulingNotification',
  ),
  AutoClockOutNotification: lazy(
    () => import('./pages/AutoClockOutNotification'),
    'AutoClockOutNotification',
  ),
};
