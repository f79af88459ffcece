import { lazy } from 'app/session/navigation/screens';

export const SelectSwapTwoWay = lazy(() => import('./SelectSwapTwoWay'), 'SelectSwapTwoWay');
export const ReviewSwapOffers = lazy(() => import('./ReviewSwapOffers'), 'ReviewSwapOffers');
export const SwapOfferCart = lazy(() => import('./SwapOfferCart'), 'SwapOfferCart');
