import { lazy } from 'app/session/navigation/screens';

export const SwapSplitShift = lazy(() => import('./SwapSplitShift'), 'SwapSplitShift');
