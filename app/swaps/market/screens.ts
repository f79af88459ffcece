import { comingDetails, noBarYet, tabs } from 'app/session/navigation/screens';
import { FilterPage } from '../filters/pages/screens';

export const SwapAvailableShift = comingDetails('Available Shifts');
export const SwapAvailableShiftTypeSelect = comingDetails('Available Shifts');
export const SwapMarketDetails = comingDetails('Shift Details');
export const SelectSwapTwoWay = comingDetails('Select Swap (2-Way)');

/** For the stacks with Schedules. */
export const marketScreens = {
  ScheduleSwapMarketHome: tabs(
    {
      SwapMarketAvailableShifts: comingDetails('Available Shifts'),
      SwapMarketActionNeeded: comingDetails('Available Shifts'),
      SwapMarketHistory: comingDetails('Available Shifts'),
    },
    noBarYet,
  ),
  ScheduleSwapMarketCondensed: comingDetails('Available Shifts'),
  ScheduleSwapMarketDetails: SwapMarketDetails,
  ScheduleSwapMarketSelectStaff: comingDetails('Select Staff'),
  ScheduleReviewSwapOffers: comingDetails('Review Swap Offers'),
  ScheduleSwapOfferCart: comingDetails('Swap Offers'),
  SwapMarketFilter: FilterPage,
  SelectSwapTwoWay,
  SelectSwapTwoWayFilter: FilterPage,
};
