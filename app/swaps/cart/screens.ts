import { lazy } from 'app/session/navigation/screens';
import { SwapCartDetails } from '../details/screens';

/** Wherever a swap can be put together. */
export const swapCartScreens = {
  SwapCart: lazy(() => import('./SwapCart'), 'SwapCart'),
  SwapCartDetails,
};
