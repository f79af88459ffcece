import { lazy, tabs } from 'app/session/navigation/screens';
import { SwapMarketHistory } from '../lists/screens';
import { SwapMarketTabBar } from './SwapMarketTabBar';

export const SwapMarketHome = tabs(
  {
    SwapMarketAvailableShifts: lazy(
      () => import('./SwapMarketAvailableShifts'),
      'SwapMarketAvailableShifts',
    ),
    SwapMarketActionNeeded: lazy(
      () => import('./SwapMarketActionNeeded'),
      'SwapMarketActionNeeded',
    ),
    SwapMarketHistory,
  },
  { tabBar: SwapMarketTabBar },
);
