import { lazy } from 'app/session/navigation/screens';

export const SwapSchedule = lazy(() => import('./SwapSchedule'), 'SwapSchedule');
export const SwapSelectType = lazy(() => import('./SwapSelectType'), 'SwapSelectType');
export const SwapSelectStaff = lazy(() => import('./SwapSelectStaff'), 'SwapSelectStaff');
