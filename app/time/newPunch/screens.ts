import { lazy } from 'app/session/navigation/screens';

export const clockInScreens = {
  ClockInPage: lazy(() => import('./ClockInPage'), 'ClockInPage'),
  ClockInTimeTasks: lazy(() => import('./ClockInTimeTasks'), 'ClockInPageTimeTasksPage'),
  ClockInAssignments: lazy(() => import('./ClockInAssignments'), 'ClockInPageAssignments'),
};

/** Also chosen for a punch that is put right, and so in every stack with one. */
export const ClockInLocations = lazy(() => import('./ClockInLocations'), 'ClockInLocations');
