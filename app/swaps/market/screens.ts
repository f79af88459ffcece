import { SwapMarketDetails } from './items/screens';
import { SwapMarketCondensed, SwapMarketSelectStaff } from './lists/screens';
import { ReviewSwapOffers, SelectSwapTwoWay, SwapOfferCart } from './offers/screens';
import { SwapMarketHome } from './tabs/screens';

/** What a person can do with a shift on offer, wherever the market shows. */
export const postedShiftScreens = {
  ScheduleSwapMarketDetails: SwapMarketDetails,
  ScheduleSwapMarketSelectStaff: SwapMarketSelectStaff,
  ScheduleReviewSwapOffers: ReviewSwapOffers,
  ScheduleSwapOfferCart: SwapOfferCart,
  SelectSwapTwoWay,
};

/** For the stacks with Schedules. */
export const marketScreens = {
  ScheduleSwapMarketHome: SwapMarketHome,
  ScheduleSwapMarketCondensed: SwapMarketCondensed,
  ...postedShiftScreens,
};
