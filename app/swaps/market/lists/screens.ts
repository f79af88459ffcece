import { lazy } from 'app/session/navigation/screens';

export const SwapMarketActionNeeded = lazy(
  () => import('./OwnMarketShifts'),
  'SwapMarketActionNeeded',
);
export const SwapMarketHistory = lazy(() => import('./OwnMarketShifts'), 'SwapMarketHistory');
export const SwapMarketCondensed = lazy(
  () => import('./SwapMarketCondensed'),
  'SwapMarketCondensed',
);
export const SwapMarketSelectStaff = lazy(
  () => import('./SwapMarketSelectStaff'),
  'SwapMarketSelectStaff',
);
