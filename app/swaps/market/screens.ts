import { FilterPage } from '../filters/pages/screens';
import { SwapMarketDetails } from './items/screens';
import { SwapMarketCondensed, SwapMarketSelectStaff } from './lists/screens';
import { ReviewSwapOffers, SelectSwapTwoWay, SwapOfferCart } from './offers/screens';
import { SwapMarketHome } from './tabs/screens';

/** For the stacks with Schedules. */
export const marketScreens = {
  ScheduleSwapMarketHome: SwapMarketHome,
  ScheduleSwapMarketCondensed: SwapMarketCondensed,
  ScheduleSwapMarketDetails: SwapMarketDetails,
  ScheduleSwapMarketSelectStaff: SwapMarketSelectStaff,
  ScheduleReviewSwapOffers: ReviewSwapOffers,
  ScheduleSwapOfferCart: SwapOfferCart,
  SwapMarketFilter: FilterPage,
  SelectSwapTwoWay,
  SelectSwapTwoWayFilter: FilterPage,
};
