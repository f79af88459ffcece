import { comingDetails, lazy } from 'app/session/navigation/screens';

export const SwapMarketHistory = comingDetails('Available Shifts');
export const SwapMarketCondensed = comingDetails('Available Shifts');
export const SwapMarketSelectStaff = lazy(
  () => import('./SwapMarketSelectStaff'),
  'SwapMarketSelectStaff',
);
