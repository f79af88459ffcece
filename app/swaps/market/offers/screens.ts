import { comingDetails } from 'app/session/navigation/screens';

export const SelectSwapTwoWay = comingDetails('Select Swap (2-Way)');
export const ReviewSwapOffers = comingDetails('Review Swap Offers');
export const SwapOfferCart = comingDetails('Swap Offer');
