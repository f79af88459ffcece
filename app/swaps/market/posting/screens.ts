import { lazy } from 'app/session/navigation/screens';

export const SwapAvailableShift = lazy(() => import('./SwapAvailableShift'), 'SwapAvailableShift');
export const SwapAvailableShiftTypeSelect = lazy(
  () => import('./SwapAvailableShiftTypeSelect'),
  'SwapAvailableShiftTypeSelect',
);
