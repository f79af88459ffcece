import { lazy } from 'app/session/navigation/screens';

export const SwapDetails = lazy(() => import('./SwapDetails'), 'SwapDetails');
export const SwapCartDetails = lazy(() => import('./SwapCartDetails'), 'SwapCartDetails');
