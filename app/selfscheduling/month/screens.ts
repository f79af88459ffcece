import { lazy } from 'app/session/navigation/screens';

/** The month of a period, where shifts are claimed. */
export const SelfSchedulingCalendar = lazy(
  () => import('./SelfSchedulingCalendarPage'),
  'SelfSchedulingCalendarPage',
);
