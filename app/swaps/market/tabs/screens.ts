import { lazy, tabs } from 'app/session/navigation/screens';
import { SwapMarketActionNeeded, SwapMarketHistory } from '../lists/screens';
import { SwapMarketTabBar } from './SwapMarketTabBar';

export const SwapMarketHome = tabs(
  {
    SwapMarketAvailableShifts: lazy(
      () => import('./SwapMarketAvailableShifts'),
      'SwapMarketAvailableShifts',
    ),
    SwapMarketActionNeeded,
    SwapMarketHistory,
  },
  { tabBar: SwapMarketTabBar },
);
