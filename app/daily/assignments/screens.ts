import { lazy } from 'app/session/navigation/screens';

export const NotificationCenterDailyAssignmentNotificationDetails = lazy(
  () => import('./DailyAssignmentNotifications'),
  'DailyAssignmentNotifications',
);
