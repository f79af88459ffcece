import { lazy, tabs } from 'app/session/navigation/screens';
import { SwapsTabBar } from './SwapsTabBar';

export const SwapHome = tabs(
  {
    SwapActionNeeded: lazy(() => import('./SwapLists'), 'SwapActionNeeded'),
    SwapPendingOthers: lazy(() => import('./SwapLists'), 'SwapPendingOthers'),
    SwapHistory: lazy(() => import('./SwapLists'), 'SwapHistory'),
  },
  { tabBar: SwapsTabBar },
);
