import { lazy } from 'app/session/navigation/screens';

export const SwapMarketDetails = lazy(() => import('./SwapMarketDetails'), 'SwapMarketDetails');
