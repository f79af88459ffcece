import { lazy } from 'app/session/navigation/screens';

export const DailyAssignmentNotificationTracker = lazy(
  () => import('./DailyAssignmentNotificationTracker'),
  'DailyAssignmentNotificationTracker',
);
