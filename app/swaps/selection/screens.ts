import { comingDetails, lazy } from 'app/session/navigation/screens';

export const SwapSchedule = comingDetails('Select Assignment');
export const SwapSelectType = lazy(() => import('./SwapSelectType'), 'SwapSelectType');
export const SwapSelectStaff = lazy(() => import('./SwapSelectStaff'), 'SwapSelectStaff');
