import { lazy } from 'app/session/navigation/screens';

export const SwapMarketHistory = lazy(() => import('./SwapMarketHistory'), 'SwapMarketHistory');
export const SwapMarketCondensed = lazy(
  () => import('./SwapMarketCondensed'),
  'SwapMarketCondensed',
);
export const SwapMarketSelectStaff = lazy(
  () => import('./SwapMarketSelectStaff'),
  'SwapMarketSelectStaff',
);
