import { lazy } from 'app/session/navigation/screens';

export const SwapTwoWay = lazy(() => import('./SwapTwoWay'), 'SwapTwoWay');
