import { lazy } from 'app/session/navigation/screens';

export const ScheduleDailySchedule = lazy(() => import('./DailySchedulePage'), 'DailySchedulePage');
export const ScheduleDailyScheduleLegacy = lazy(
  () => import('./DailyScheduleLegacy'),
  'DailyScheduleLegacy',
);
